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
  /** Takes a device away. */
  remove: (deviceId: Id) => Promise<{ ok: boolean }>;
  /** It goes without a question. */
  removesAtOnce?: boolean;
  /** At the end of a row. */
  end?: (device: GatewayChildRow) => ReactNode;
  onPress: (device: GatewayChildRow) => void;
  /** Behind a gear at the end of a row. */
  onSettings?: (device: GatewayChildRow) => void;
  /** Behind a swipe, where that leads elsewhere than the gear. */
  onSwipeSettings?: (device: GatewayChildRow) => void;
  /** `count`: how many there are, once that is known. */
  onAdd: (getwayData: GatewayRecord, count?: number) => void;
  /** So many devices are all that the gateway takes. */
  most?: number;
  /** What is said where there is none. */
  none?: string;
}

/** The devices of a gateway that people set up there, and take away again. */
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
    // This list hears it, too.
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
