/*
 * Lists the devices of a gateway with ticks for those in service, and sends the ids of the ones
 * that are to stay. Ticks are kept as differences from the cloud's answer, so they can be applied
 * to a newer list when saving. `save` runs `ask`, which fetches that list, works out the ids and
 * sends them. The cloud either accepts, or answers with a code that leads to a page about the
 * affected devices, which gets `ask` to send the choice again.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { ItemPicture } from '../../../components/art/ItemPicture';
import { ListNoContent } from '../../../components/loading/listStates';
import { NameAndPlace } from '../../../components/NameAndPlace';
import { Page } from '../../../components/page/Page';
import { Rows, RowView, TickRow } from '../../../components/form/Rows';
import { Text } from '../../../components/Text';
import { Tick } from '../../../components/Tick';
import { Touchable } from '../../../components/Touchable';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { NotificationKeys } from '../../../config/constants';
import { space } from '../../../config/look';
import { callCloud } from '../../../network/callCloud';
import type { AffectedDevice } from '../../../contract/gateway/gateway';
import type { GatewayFunction } from '../../../contract/gateway/gatewaySetting';
import { useTheme } from '../../../store/hooks';
import { eventBus } from '../../../utils/eventBus';
import { sameId } from '../../../utils/ids';
import { isSet } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';

/** Disabled devices disappear from the house, from scenes and from automations. */
const { kDeviceStatusNotification, kSceneInfoNotification, kSmartListChangeNotification } = NotificationKeys;

/**
 * Entries with parent 0 are shown without a tick, and ticking all passes over them. They never get
 * a mark, so `isUsed` takes their state from the cloud.
 */
const isOwn = ({ parentId }: GatewayFunction) => sameId(parentId, 0);

/** Chooses which devices of a gateway are in service. */
export default function StartUsing() {
  const { name, getwayId = '', callBack } = useParams<'ControllerSetting_StartUsing'>();
  const { push, pop, isOpen } = useNavigation();
  const { tones } = useTheme();
  const { status, reason, result, reload } = useAnswer('getwayDevice', { id: getwayId });
  /** Choices made on this screen, by device id; all other devices are as the cloud has them. */
  const [marks, setMarks] = useState<Record<string, boolean>>({});
  const devices = result?.list ?? [];
  // A mark wins over the cloud, even when it is false, which is why this uses `??`. Without a
  // mark, a device is in use unless `isStop` is set.
  const isUsed = (device: GatewayFunction) => marks[device.id] ?? !isSet(device.isStop);

  const free = devices.filter((device) => !isOwn(device));
  // True for an empty list as well, so the box is ticked when there is nothing to choose.
  const areAllUsed = free.every(isUsed);
  // Ticks everything unless all are ticked already, in which case it clears them. With two of
  // three ticked, the first tap gives three and the next gives none.
  const markAll = () => setMarks(Object.fromEntries(free.map(({ id }) => [id, !areAllUsed])));

  // Runs after a direct save, and is also handed to the page about affected devices, so both ways
  // refresh the same screens.
  const changed = () => {
    eventBus.emit(kDeviceStatusNotification);
    eventBus.emit(kSceneInfoNotification);
    eventBus.emit(kSmartListChangeNotification);
    callBack?.();
  };
  /** Sends the ticks. Its answer also has the `ids` of the devices to disable. */
  const ask = async () => {
    // Devices that joined after the page was opened must stay in service.
    const latest = await callCloud('getwayDevice', { id: getwayId }, { spinner: true, whenLeft: 'end' });
    // The page may have been left during the request; then nothing may be sent any more. Returning
    // nothing makes `save` stop without a message.
    if (!latest.ok || !isOpen()) return;
    const known = latest.result?.list;
    // A missing list must not pass for an empty one: that would send no ids, as if no device were
    // to stay in service.
    if (!known) return void Toast.show('网络错误，请稍后重试');
    // Applies the marks to the fresh list. If it holds 1, 2 and 3, where 2 was unticked and 3 has
    // just joined in service, '1,3' is sent; the older list would have left out 3.
    const deviceIds = known.filter(isUsed).map(({ id }) => id);
    // Code 1000 is announced as expected because `save` deals with it itself.
    const answer = await callCloud(
      'getwayFunction',
      { parentId: getwayId, deviceIds: deviceIds.join() },
      { spinner: true, expected: 1000 },
    );
    // Only devices that are in service now and lose their tick. Those that were stopped before
    // aren't listed as leaving again.
    const leaving = known.filter((device) => !isUsed(device) && !isSet(device.isStop));
    return { ...answer, ids: leaving.map(({ id }) => id) };
  };
  const save = async () => {
    const answer = await ask();
    if (!answer) return;
    if (answer.ok) {
      changed();
      pop();
      Toast.show('设置成功');
    } else if (Number(answer.code) === 1000) {
      // Code 1000 comes with the devices that the change would affect. This page stays open
      // underneath, and the new one gets what it needs to finish: the ids to disable, `ask` to
      // send again and `changed` to spread the news.
      push('UnbindGateway', {
        title: '停用设备',
        type: 2,
        callBack: changed,
        deviceData: answer.result as AffectedDevice[],
        ids: answer.ids,
        ask,
      });
    }
  };

  // The confirm button exists only when there are devices, so an empty or unloaded list can't be
  // submitted.
  return (
    <Page
      backTitle="功能停启用"
      scroll={status === 'ready'}
      buttonArrays={[devices.length > 0 && { text: '确定', onPress: () => void save() }]}
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        {devices.length ? (
          <View style={styles.heading}>
            <Text kind="row" bold numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Touchable
              accessibilityRole="checkbox"
              accessibilityState={{ checked: areAllUsed }}
              onPress={markAll}
              hitSlop={12}
              style={styles.all}
            >
              <Text color={tones.link}>全选</Text>
              <Tick on={areAllUsed} size={20} />
            </Touchable>
          </View>
        ) : (
          <ListNoContent picture="noDevice" text="暂无设备" />
        )}
        <Rows>
          {devices.map((device) => {
            const picture = <ItemPicture uri={[device.dayIcon, device.nightIcon]} size={40} />;
            const { id, name: label = '' } = device;
            // The gateway's own entries get a plain row that can't be tapped. The others write the
            // opposite of their present state into `marks`, which also covers devices that had no
            // mark yet.
            return isOwn(device) ? (
              <RowView key={id} style={styles.own}>
                {picture}
                <NameAndPlace kind="row" name={label} />
              </RowView>
            ) : (
              <TickRow
                key={id}
                label={label}
                picture={picture}
                on={isUsed(device)}
                onPress={() => setMarks({ ...marks, [id]: !isUsed(device) })}
              />
            );
          })}
        </Rows>
      </AnswerArea>
    </Page>
  );
}

/**
 * `name` may shrink, so a long gateway name is cut off rather than pushing the box for ticking all
 * out of the row.
 */
const styles = StyleSheet.create({
  heading: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: space.page,
    paddingTop: 20,
  },
  name: { flexShrink: 1 },
  own: { minHeight: 64, gap: 12 },
  all: { flexDirection: 'row', alignItems: 'center', gap: 6 },
});
