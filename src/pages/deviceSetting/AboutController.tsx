/*
 * Shows the gateway of a device: its picture, a few facts and cards for the devices under it.
 * `AboutController` decides when to start afresh, and `Controller` asks the cloud and puts the
 * device list into a `RowStore`. The cards read their rows from that store by id, while the facts
 * come straight from the answer. Status events trigger a reload, except those which the cards
 * themselves emit for a change of favourites.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { DeviceCard } from '../../components/cards/DeviceCard';
import { ItemPicture } from '../../components/art/ItemPicture';
import { useLiveDevices } from '../../components/cards/mergeDeviceStatus';
import { RowStore, useRow, useRowIds } from '../../components/list/rowStore';
import { Page } from '../../components/page/Page';
import { Rows, RowView } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import type { Id } from '../../contract/call';
import type { DeviceRecord } from '../../contract/device/device';
import { useTheme } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';

/** Starts at the top each time it is opened, also when the screen is reused for another device. */
export default function AboutController() {
  const { deviceData } = useParams<'Setting_AboutController'>();
  // Counts the openings; the count serves as the key of `Controller`.
  const [opened, setOpened] = useState({ deviceData, times: 1 });
  // Setting state during render makes React render again at once, before the children. The
  // comparison is by reference, so a new object for the same device counts as opened again. After
  // the update both are equal, which ends the loop.
  if (opened.deviceData !== deviceData) setOpened({ deviceData, times: opened.times + 1 });
  // A new key, say 2 after 1, discards the old `Controller` with its store and its revealed serial
  // number.
  return <Controller key={opened.times} id={deviceData?.id ?? ''} />;
}

/** The gateway that a device belongs to, with all that is under it. */
function Controller({ id }: { id: Id }) {
  const { tones } = useTheme();
  // Made in the initialiser of `useState`, so one store lasts as long as the component. Rows are
  // known by `deviceId`, not by `id`.
  const [store] = useState(() => new RowStore<DeviceRecord>(({ deviceId }) => deviceId));
  const ids = useRowIds(store) ?? [];
  const [isNumberShown, setNumberShown] = useState(false);
  // `onAnswer` replaces the rows with each list that arrives; an answer without one empties them,
  // and the section of devices disappears.
  const { status, reason, result, reload } = useAnswer(
    'controllerDetail',
    { id },
    { onAsk: (isAsking) => store.ask(isAsking), onAnswer: (details) => store.set(details?.deviceList ?? []) },
  );
  useLiveDevices({ store });
  // An event without details reloads too. Only a set `isCollectChanged` is skipped, as the
  // gateway's details need not be asked for again because of it.
  useEvent(NotificationKeys.kDeviceStatusNotification, (change) => {
    if (!change?.isCollectChanged) reload();
  });

  // Before there is a result every one of these is undefined, and the filter below then leaves no
  // facts.
  const { name, icon, serialNumber, deviceOrder, functionParameters, electricalParameters } = result ?? {};
  // The serial number is `false` until a long press on the picture, so the filter drops its row
  // like that of any empty value.
  const facts = [
    { label: '网关名称:', value: name },
    { label: '序列号:', value: isNumberShown && serialNumber },
    { label: '功能参数:', value: functionParameters },
    { label: '电气参数:', value: electricalParameters },
  ].filter(({ value }) => value);
  return (
    <Page title="所属网关" scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <View style={styles.top}>
          <Touchable label="网关图片" activeOpacity={1} onLongPress={() => setNumberShown(true)}>
            <ItemPicture uri={icon} size={112} />
          </Touchable>
          {deviceOrder != null && <Text color={tones.second}>设备序号: {deviceOrder}</Text>}
        </View>
        <Rows>
          {facts.map(({ label, value }) => (
            <RowView key={label} style={styles.fact}>
              <Text color={tones.second} style={styles.label}>
                {label}
              </Text>
              <Text style={styles.value}>{value}</Text>
            </RowView>
          ))}
        </Rows>
        {ids.length > 0 && (
          <>
            <Text kind="row" bold style={styles.title}>
              网关下设备:
            </Text>
            <View style={styles.devices}>
              {ids.map((each) => (
                <Device key={each} store={store} id={each} />
              ))}
            </View>
          </>
        )}
      </AnswerArea>
    </Page>
  );
}

/**
 * The row can be missing from the store, in which case nothing is drawn for it.
 */
function Device({ store, id }: { store: RowStore<DeviceRecord>; id: string }) {
  const device = useRow(store, id);
  // Marks the event as a change of favourites, so that the listener in `Controller` does not
  // reload the page for a tap on one of its own cards.
  const announce = () =>
    eventBus.emit(NotificationKeys.kDeviceStatusNotification, { isCollectChanged: true });
  return (
    device && (
      <View style={styles.device}>
        <DeviceCard device={device} store={store} columns={2} collectClick={announce} />
      </View>
    )
  );
}

/**
 * Two cards and one gap fill the width between the page margins. With a screen of 375, margins of
 * 16 and a gap of 10 that is 333 / 2, rounded down to 166; rounding up could push the second card
 * onto the next line.
 */
const styles = StyleSheet.create({
  top: { alignItems: 'center', gap: 12, paddingTop: 24, paddingBottom: 12 },
  fact: { alignItems: 'flex-start', paddingVertical: 16 },
  label: { width: '30%' },
  value: { flex: 1 },
  title: { marginTop: 20, marginHorizontal: space.page },
  devices: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.tile,
    marginTop: space.group,
    marginHorizontal: space.page,
  },
  device: { width: Math.floor((deviceWidth - 2 * space.page - space.tile) / 2) },
});
