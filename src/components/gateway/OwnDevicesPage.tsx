import type { ReactNode } from 'react';
import { NotificationKeys } from '../../config/constants';
import type { GatewayRecord } from '../../contract/gateway/gateway';
import type { GatewayChildRow } from '../../contract/gateway/gatewayDevices';
import { callCloud } from '../../network/callCloud';
import { eventBus } from '../../utils/eventBus';
import { Alert } from '../../utils/overlays';
import { ItemSkeleton } from '../cards/ItemCard';
import { closeRow, SwipeRow } from '../cards/SwipeRow';
import { FOOT_ROOM, FootButton } from '../FootButton';
import { ListView } from '../list/ListView';
import { ListNoContent } from '../loading/listStates';
import { Page } from '../page/Page';
import { DeviceRow } from './DeviceRow';
import { useGateway } from './useGateway';
import { useGatewayDevices } from './useGatewayDevices';

interface Props {
  /** The request that takes a device away. */
  removeBy: 'panelDelete';
  /** At the end of a row. */
  end?: (device: GatewayChildRow) => ReactNode;
  onPress: (device: GatewayChildRow) => void;
  onAdd: (getwayData: GatewayRecord) => void;
}

/** The devices of a gateway that people set up there, and take away again. */
export function OwnDevicesPage({ removeBy, end, onPress, onAdd }: Props) {
  const { gateway, openSettings } = useGateway();
  const list = useGatewayDevices(gateway.id);

  const remove = async ({ deviceId, name = '' }: GatewayChildRow) => {
    if (!(await Alert.confirm(`确定要删除${name}?`, '删除'))) return;
    const { ok } = await callCloud(removeBy, { deviceId }, { spinner: true });
    // This list hears it, too.
    if (ok) eventBus.emit(NotificationKeys.kDeviceStatusNotification);
  };
  return (
    <Page backTitle={gateway.name} buttonArrays={[{ text: '设置', onPress: openSettings }]}>
      <ListView
        list={list}
        row={(device) => (
          <SwipeRow
            width={90}
            actions={[{ text: '删除', icon: 'delete', danger: true, onPress: () => void remove(device) }]}
          >
            <DeviceRow device={device} control={end?.(device)} onPress={() => onPress(device)} />
          </SwipeRow>
        )}
        skeleton={<ItemSkeleton columns={1} height={70} picture={44} />}
        empty={<ListNoContent picture="noDevice" text="暂无设备" />}
        bottom={FOOT_ROOM}
      />
      <FootButton
        text="添加设备"
        onPress={() => {
          closeRow();
          onAdd(gateway);
        }}
      />
    </Page>
  );
}
