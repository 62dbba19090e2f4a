import type { ReactNode } from 'react';
import { NotificationKeys } from '../../config/constants';
import type { Id } from '../../contract/call';
import type { GatewayRecord } from '../../contract/gateway/gateway';
import type { GatewayChildRow } from '../../contract/gateway/gatewayDevices';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { Alert } from '../../utils/overlays';
import { Icon } from '../art/Icon';
import { ItemSkeleton } from '../cards/ItemCard';
import { closeRow, SwipeRow } from '../cards/SwipeRow';
import { FOOT_ROOM, FootButton } from '../FootButton';
import { ListView } from '../list/ListView';
import { ListNoContent } from '../loading/listStates';
import { Page } from '../page/Page';
import { Touchable } from '../Touchable';
import { DeviceRow } from './DeviceRow';
import { useGateway } from './useGateway';
import { useGatewayDevices } from './useGatewayDevices';

interface Props {
  /** Deletes a device. */
  remove: (deviceId: Id) => Promise<{ ok: boolean }>;
  /** Deletes without asking the person first. */
  removesAtOnce?: boolean;
  /** Shown at the end of a row. */
  end?: (device: GatewayChildRow) => ReactNode;
  onPress: (device: GatewayChildRow) => void;
  /** Adds a gear to the end of each row, which opens the device's settings. */
  onSettings?: (device: GatewayChildRow) => void;
  /** Runs for "settings" behind a swipe, if that opens something else than the gear. */
  onSwipeSettings?: (device: GatewayChildRow) => void;
  /** `count`: the number of devices, once it is known. */
  onAdd: (getwayData: GatewayRecord, count?: number) => void;
  /** How many devices the gateway takes. */
  most?: number;
  /** The text for an empty list. */
  none?: string;
}

/** The devices of a gateway that people add and delete by themselves. */
export function OwnDevicesPage({
  remove,
  removesAtOnce,
  end,
  onPress,
  onSettings,
  onSwipeSettings = onSettings,
  onAdd,
  most,
  none = '暂无设备',
}: Props) {
  const { tones } = useTheme();
  const { gateway, openSettings } = useGateway();
  const list = useGatewayDevices(gateway.id);
  const count = list.ids?.length;

  const removeDevice = async ({ deviceId, name = '' }: GatewayChildRow) => {
    if (!removesAtOnce && !(await Alert.confirm(`确定要删除${name}?`, '删除'))) return;
    const { ok } = await remove(deviceId);
    // This also reloads the list on this page.
    if (ok) eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  };
  const actionsOf = (device: GatewayChildRow) => [
    { text: '删除', icon: 'delete' as const, danger: true, onPress: () => void removeDevice(device) },
    ...(onSwipeSettings
      ? [{ text: '设置', icon: 'settings' as const, onPress: () => onSwipeSettings(device) }]
      : []),
  ];
  const gear = (device: GatewayChildRow) =>
    onSettings && (
      <Touchable label={`${device.name}设置`} hitSlop={10} onPress={() => onSettings(device)}>
        <Icon name="settings" size={24} color={tones.quiet} />
      </Touchable>
    );
  return (
    <Page backTitle={gateway.name} buttonArrays={[{ text: '设置', onPress: openSettings }]}>
      <ListView
        list={list}
        row={(device) => (
          <SwipeRow width={onSwipeSettings ? 60 : 90} actions={actionsOf(device)}>
            <DeviceRow device={device} control={(end ?? gear)(device)} onPress={() => onPress(device)} />
          </SwipeRow>
        )}
        skeleton={<ItemSkeleton columns={1} height={70} picture={44} />}
        empty={<ListNoContent picture="noDevice" text={none} />}
        bottom={FOOT_ROOM}
      />
      {(!most || (count !== undefined && count < most)) && (
        <FootButton
          text="添加设备"
          onPress={() => {
            closeRow();
            onAdd(gateway, count);
          }}
        />
      )}
    </Page>
  );
}
