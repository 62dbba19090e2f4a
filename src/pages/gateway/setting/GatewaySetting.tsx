/*
 * Loads one gateway by the id in the route parameters, lists its facts and settings, and either
 * sends commands straight to the cloud or opens a page for the change. Pages opened from here
 * report back through callbacks. Depending on what may have changed, a callback asks the cloud
 * again, also tells other screens through the event bus, or merges the new fields into the answer
 * already held. A wall panel takes a different path for its place and gets the extra rows of
 * `PanelRows`.
 */
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { Page } from '../../../components/page/Page';
import { ActionRow, CardButton, Row, Rows } from '../../../components/form/Rows';
import { useUnbindGateway } from '../../../components/gateway/useUnbindGateway';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { NotificationKeys } from '../../../config/constants';
import { callCloud } from '../../../network/callCloud';
import type { BodyOf } from '../../../contract';
import type { Id } from '../../../contract/call';
import type { GatewayDetail } from '../../../contract/gateway/gatewaySetting';
import { eventBus } from '../../../utils/eventBus';
import { isSet } from '../../../utils/json';
import { Alert, Toast } from '../../../utils/overlays';
import { GatewayCard } from './GatewayCard';
import { changePanel, PanelRows } from './PanelRows';
import { RestartRow } from './RestartRow';

/**
 * Keys of the cloud calls that share the same handling in `order`. `BodyOf<Key>` ties the body to
 * the key, so a serial number can't be passed where the call wants an id.
 */
type Order = 'scanning' | 'restart' | 'factoryResetGateway' | 'panelGatewayGenerate';

/** Sends an order to the gateway. Returns whether the cloud accepted it. */
async function order<Key extends Order>(key: Key, body: BodyOf<Key>, done = '设置成功') {
  // Only acceptance is announced here. On a refusal the caller gets false and must skip its
  // follow-up, as `reset` and `generate` do.
  const { ok } = await callCloud(key, body, { spinner: true });
  if (ok) Toast.show(done);
  return ok;
}

const tellLists = () => eventBus.emit(NotificationKeys.kDeviceStatusNotification);

/** Facts about a gateway, its settings, and the way to remove it from the house. */
export default function GatewaySetting() {
  const { getwayData, isMultiGateway, callBack } = useParams<'GatewaySetting'>();
  const { push, closeAbove } = useNavigation();
  const id = getwayData?.id ?? '';
  const { status, reason, result, change, reload } = useAnswer('getwayDevice', { id });
  // A gateway that the cloud returns nothing about shows as offline.
  const detail: GatewayDetail = { name: getwayData?.name, ...(result ?? { offline: 1 }) };
  // Scanning and restarting address the gateway by its serial number; the other calls on this page
  // use the id.
  const { name = '', serialNumber = '' } = detail;
  // The loaded name replaces the one from the route, so pages opened after a rename get the new
  // name.
  const gateway = { ...getwayData, id, name };
  // `Number` lets 2 and '2' both count as a panel. Without a type the result is NaN, so the page
  // treats the gateway as an ordinary one.
  const isPanel = Number(detail.gatewayType) === 2;
  // For changes that show outside this page too. Callbacks that pass plain `reload` refresh only
  // this page.
  const changed = () => {
    reload();
    tellLists();
  };

  // Runs while the name page is still open above. A refused name returns early, so that page stays
  // and the person can try again; `closeAbove` comes last, after everyone has been told.
  const rename = async (to: string) => {
    if (!(await callCloud('saveGateWay', { id, name: to }, { spinner: true })).ok) return;
    callBack?.();
    reload();
    // Unlike `tellLists`, this event carries the id and the new name, so a listener can tell which
    // gateway was renamed.
    eventBus.emit(NotificationKeys.kDeviceStatusNotification, { renamed: { id, name: to } });
    Toast.show('更改成功');
    closeAbove();
  };
  const savePicture = async (contentId: Id) => {
    if ((await callCloud('gatewayPicture', { id, contentId }, { spinner: true })).ok) changed();
  };
  // For a panel, the room page only hands back a room, and the change is sent from here as type 2.
  // Other gateways get a page of their own, which receives the gateway and calls `reload`.
  const openPlace = () => {
    if (!isPanel) return push('ControllerSetting_Location', { getwayData: gateway, callBack: reload });
    const move = async (roomId: Id) => {
      if (await changePanel(id, { type: 2, roomId })) reload();
    };
    push('Setting_Room', { excuteNetwork: false, callBack: (room) => void move(room.id) });
  };
  const openRemoteConfig = () => {
    // The page that opens doesn't load these values itself: it starts from what is passed here, so
    // they must come from the current `detail`.
    const { isVibration, macAddresses } = detail;
    push('RemoteVibrateSetting', {
      getwayData: gateway,
      isVibration: isSet(isVibration),
      macAddresses,
      callBack: reload,
    });
  };
  const reset = async () => {
    // Nothing is sent unless the person confirms. The lists are told only after the cloud has
    // accepted the order.
    if (!(await Alert.confirm('确认恢复出厂设置？', '确认'))) return;
    if (await order('factoryResetGateway', { id }, '网关恢复出厂设置成功')) tellLists();
  };
  const generate = async () => {
    if (await order('panelGatewayGenerate', { deviceId: id }, '生成成功')) tellLists();
  };
  const unbind = useUnbindGateway(id, callBack);

  // The two flags work in opposite ways: the network row shows unless `isHiddenConfigWIFI` is set,
  // the remote control row only if `showRemoteConfig` is. For panels, `onChanged` lays the saved
  // fields over the held answer, so a new bus address shows without another request.
  return (
    <Page backTitle="设置" scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <GatewayCard
          detail={detail}
          onPress={() => push('ControllerThumb', { callBack: (picture) => void savePicture(picture.id) })}
        />
        <Rows>
          <Row
            label={isPanel ? '产品名称' : '网关名称'}
            value={name}
            onPress={() => push('ReName', { title: '修改名称', name, callBack: (to) => void rename(to) })}
          />
          <Row label="位置" value={isPanel ? detail.panelLocation : undefined} onPress={openPlace} />
          {!isMultiGateway && (
            <Row
              label="功能停启用"
              onPress={() => push('ControllerSetting_StartUsing', { name, getwayId: id, callBack: reload })}
            />
          )}
          {isPanel && (
            <PanelRows
              gateway={gateway}
              detail={detail}
              onReplaced={changed}
              reload={reload}
              onChanged={(fields) => change((now) => ({ ...now, ...fields }))}
            />
          )}
          {!isSet(detail.isHiddenConfigWIFI) && (
            <Row label="配网" onPress={() => push('NetworkSetting', { parentId: id })} />
          )}
          <Row label="扫描设备" onPress={() => void order('scanning', { serialNumber })} />
          {isSet(detail.showRemoteConfig) && <Row label="配置设备" onPress={openRemoteConfig} />}
          <Row label="恢复出厂设置" onPress={() => void reset()} />
          <ActionRow label="面板网关" verb="生成面板网关" onPress={() => void generate()} />
          <Row
            label="关联网关"
            onPress={() => push('AssociateGatewayList', { title: '关联网关', serialNumber })}
          />
          <RestartRow id={id} timer={detail.timer} onChanged={reload} />
        </Rows>
        <CardButton label="重启设备" onPress={() => void order('restart', { serialNumber })} />
        <CardButton label="解除绑定" danger onPress={() => void unbind()} />
      </AnswerArea>
    </Page>
  );
}
