/*
 * Shows one switch for all device notifications and, while that is on, a paged list with a switch
 * for each device. The main switch is saved through the callback of the page that opened this one,
 * whereas a device's switch is sent to the cloud from here. Both change on screen only after the
 * saving has succeeded. The chosen house is part of the list's question.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ItemPicture } from '../../components/art/ItemPicture';
import { ItemCard, ItemSkeleton } from '../../components/cards/ItemCard';
import { ListView } from '../../components/list/ListView';
import { readPage, useCloudList } from '../../components/list/useCloudList';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Rows, SwitchRow } from '../../components/form/Rows';
import { SwitchButton } from '../../components/SwitchButton';
import { useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { PushDevice } from '../../contract/message/pushSetting';
import { HouseFilter } from './HouseFilter';

/**
 * Floor and room are added only when both are known, as in "house  |  2F  |  bedroom"; with either
 * missing, the house stands alone.
 */
const placeOf = ({ houseName = '', floorText, roomName }: PushDevice) =>
  (floorText && roomName ? [houseName, floorText, roomName] : [houseName]).join('  |  ');

/** Which devices may notify the person, if any. */
export default function DeviceMessageManage() {
  const { jpushAlarm = 0, callBack } = useParams<'DeviceMessageManage'>();
  // The route's parameter is just the starting value; afterwards this state decides whether the
  // list is shown.
  const [areAllowed, setAllowed] = useState(jpushAlarm);
  const [houseId, setHouseId] = useState<Id | null>(null);
  // `deviceId` identifies a row, and `toggle` uses the same id to update it in the store.
  const list = useCloudList('relay1pList', (page) => ({ houseId, page }), {
    idOf: ({ deviceId }) => deviceId,
    read: readPage<PushDevice>,
  });

  // The callback does the saving and answers whether it worked. If it is missing or its answer is
  // falsy, the switch stays where it was.
  const toggleAll = async () => {
    const next = areAllowed ? 0 : 1;
    if (await callBack?.(next)) setAllowed(next);
  };
  const toggle = async ({ deviceId, jpushStatus: before }: PushDevice) => {
    // The status may come as a string, so "1" and 1 both turn into 0. Anything else, including a
    // missing status, turns into 1.
    const jpushStatus = Number(before) === 1 ? 0 : 1;
    const answer = await callCloud('deviceJpushStatus', { deviceId, jpushStatus }, { spinner: true });
    // Changes the one row in place, so the list needn't be loaded again and keeps its position.
    if (answer.ok) list.store.update(deviceId, (device) => ({ ...device, jpushStatus }));
  };
  return (
    <Page title="设备通知管理">
      <View style={styles.filter}>
        <HouseFilter question={{ type: 6 }} houseId={houseId} onChoose={setHouseId} />
      </View>
      <Rows>
        <SwitchRow label="允许通知" value={areAllowed} onPress={() => void toggleAll()} />
      </Rows>
      {areAllowed === 1 && (
        <ListView
          list={list}
          row={(device) => (
            <ItemCard
              columns={1}
              height={72}
              picture={<ItemPicture uri={[device.dayImg, device.nightImg]} size={44} />}
              name={device.deviceName ?? ''}
              place={placeOf(device)}
              control={
                <SwitchButton
                  label={device.deviceName}
                  value={Number(device.jpushStatus)}
                  onPress={() => void toggle(device)}
                  style={styles.switch}
                />
              }
            />
          )}
          skeleton={<ItemSkeleton columns={1} height={72} picture={44} />}
          empty={<ListNoContent picture="noDevice" text="暂无设备" />}
        />
      )}
    </Page>
  );
}

/**
 * The negative margin takes back one group's spacing, which draws the rows below closer to the
 * filter.
 */
const styles = StyleSheet.create({
  filter: { paddingHorizontal: space.page, marginBottom: -space.group },
  switch: { alignSelf: 'stretch', justifyContent: 'center' },
});
