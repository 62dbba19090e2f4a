/*
 * Shows the gateways found in the house, each followed by its devices, and binds the ticked ones
 * in a single request. The selection is one flat list of ids in which gateways and devices are
 * mixed. The two choosing functions keep one rule between them: a device can be ticked only while
 * its gateway is. After binding, the page closes and an event tells the device lists to reload.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { ItemPicture } from '../../components/art/ItemPicture';
import { ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { TickRow } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { NotificationKeys } from '../../config/constants';
import { radius, space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen/screen';
import type { Id } from '../../contract/call';
import type { DiscoveredGateway } from '../../contract/gateway/gateway';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { hasId, toggleId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';

/** A gateway and what is connected to it. */
const groupOf = ({ id, list = [] }: DiscoveredGateway): Id[] => [id, ...list.map((device) => device.id)];

/** Binds gateways that were found in the house, with those of their devices that are wanted. */
export default function FindDevices() {
  const { colors } = useTheme();
  const { pop } = useNavigation();
  // Ids of gateways and devices together; this is sent as `idList` unchanged.
  const [chosen, setChosen] = useState<Id[]>([]);
  const {
    status,
    reason,
    result: gateways = [],
    reload,
  } = useAnswer('discoverDevice', {}, { isEdited: true });
  // Each gateway's id comes directly before those of its devices. The select-all button sets this
  // whole list.
  const all = gateways.flatMap(groupOf);

  // `DeviceManage` listens for this event and reloads, so the new gateways show up there.
  const bind = useSave('discoverDeviceBind', () => {
    pop();
    eventBus.emit(NotificationKeys.kDeviceStatusNotification);
    Toast.show('设备添加成功');
  });
  // Ticks or clears a gateway with its whole group. With gateway 1 and devices 2 and 3, [9, 1, 2]
  // becomes [9], and pressing again gives [9, 1, 2, 3]. Taking the group out first keeps an id
  // from being added twice, which the length comparison of the select-all button relies on.
  const chooseGateway = (gateway: DiscoveredGateway) => {
    const group = groupOf(gateway);
    const others = chosen.filter((id) => !hasId(group, id));
    setChosen(hasId(chosen, gateway.id) ? others : [...others, ...group]);
  };
  // Under an unticked gateway a device only brings up the hint. Together with `chooseGateway`,
  // which drops the devices along with their gateway, this leaves no device ticked alone.
  const chooseDevice = (gateway: DiscoveredGateway, id: Id) =>
    hasId(chosen, gateway.id) ? setChosen(toggleId(chosen, id)) : Toast.show('请先选中网关');

  // Serves gateways and their devices alike; only `onPress` differs.
  const rowOf = ({ id, name, dayIcon, nightIcon }: DiscoveredGateway, onPress: () => void) => (
    <TickRow
      key={id}
      label={name}
      picture={<ItemPicture uri={[dayIcon, nightIcon]} size={40} />}
      on={hasId(chosen, id)}
      onPress={onPress}
    />
  );
  const surface = { backgroundColor: colors.themeBg };
  // Every gateway adds exactly two children to the scroll view, so the headings are at 0, 2, 4 and
  // so on. That is why the second view is there even for a gateway without devices: leaving it out
  // would shift the sticky indices after it.
  return (
    <Page
      backTitle="发现设备"
      buttonArrays={[
        { text: '全选', onPress: () => setChosen(chosen.length === all.length ? [] : all) },
        { text: '添加', onPress: () => void bind({ idList: chosen }) },
      ]}
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        {gateways.length ? (
          <ScrollView
            // Each gateway stays at the top while its devices pass.
            stickyHeaderIndices={gateways.map((_, index) => 2 * index)}
            contentContainerStyle={styles.content}
          >
            {gateways.flatMap((gateway) => [
              <View key={gateway.id} style={[styles.heading, { backgroundColor: colors.themeBaseBg }]}>
                <View style={[styles.gateway, !gateway.list?.length && styles.alone, surface]}>
                  {rowOf(gateway, () => chooseGateway(gateway))}
                </View>
              </View>,
              <View
                key={`under ${gateway.id}`}
                style={gateway.list?.length ? [styles.devices, surface] : undefined}
              >
                {gateway.list?.map((device) => rowOf(device, () => chooseDevice(gateway, device.id)))}
              </View>,
            ])}
          </ScrollView>
        ) : (
          <ListNoContent picture="noDevice" text="暂无设备" />
        )}
      </AnswerArea>
    </Page>
  );
}

/**
 * The heading has a background and its own top padding, so devices scrolling under a stuck heading
 * are covered, gap included. `alone` rounds the lower corners too, as no panel of devices follows
 * to do it.
 */
const styles = StyleSheet.create({
  content: { paddingBottom: BottomSafeMargin + 24 },
  heading: { paddingTop: space.group, paddingHorizontal: space.page },
  gateway: {
    borderTopLeftRadius: radius.card,
    borderTopRightRadius: radius.card,
    overflow: 'hidden',
  },
  alone: { borderRadius: radius.card },
  devices: {
    marginHorizontal: space.page,
    // Room for the line above the first one.
    paddingTop: 1,
    paddingLeft: 28,
    borderBottomLeftRadius: radius.card,
    borderBottomRightRadius: radius.card,
    overflow: 'hidden',
  },
});
