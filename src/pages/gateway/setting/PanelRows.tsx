/*
 * Adds the rows that a gateway page shows for wall panels, and holds `changePanel`, the call
 * through which panel settings are saved. Mode, bus address and standby time are picked in an
 * overlay, sent, and then reported to the parent as changed fields. Replacement and firmware have
 * pages of their own, after which the parent loads the panel again. No copy of the settings is
 * kept here: the rows show what `detail` holds.
 */
import { StyleSheet } from 'react-native';
import { Row } from '../../../components/form/Rows';
import { Text } from '../../../components/Text';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import type { Id } from '../../../contract/call';
import type { GatewayRecord } from '../../../contract/gateway/gateway';
import type { GatewayDetail, PanelChange } from '../../../contract/gateway/gatewaySetting';
import { useTheme } from '../../../store/hooks';
import { chooseOne, numberEntries } from '../../../utils/choose';
import { sameId } from '../../../utils/ids';
import { isSet } from '../../../utils/json';
import { ActionSheet, Toast } from '../../../utils/overlays';

/** Changes a setting of a wall panel. Returns whether that succeeded. */
export async function changePanel(id: Id, change: PanelChange) {
  // The `type` in `change` tells which setting is meant: 1 is the bus address, 2 the room, 3 the
  // standby time and 4 the mode. The matching value travels beside it.
  const { ok } = await callCloud('updatePanel', { id, ...change }, { spinner: true });
  if (ok) Toast.show('设置成功');
  return ok;
}

/**
 * The position is the status that the cloud stores, so the order must not change: 0 is local, 1
 * network and 2 bus mode.
 */
const modes = ['本地模式', '网络模式', '总线模式'];

/**
 * `onChanged` takes just the fields that were saved, for merging. `onReplaced` and `reload` say
 * that the details must be fetched anew.
 */
interface Props {
  gateway: GatewayRecord;
  detail: GatewayDetail;
  onChanged: (fields: GatewayDetail) => void;
  onReplaced: () => void;
  reload: () => void;
}

/** Settings that only Wi-Fi wall panels have. */
export function PanelRows({ gateway, detail, onChanged, onReplaced, reload }: Props) {
  const { push } = useNavigation();
  const { tones } = useTheme();
  const { id } = gateway;

  const setMode = async () => {
    const status = await ActionSheet.open({ title: '模式切换', items: modes.map((text) => ({ text })) });
    // Compared with undefined because 0, the first mode, is a real choice. Closing the sheet or a
    // refusal leaves the shown mode alone.
    if (status === undefined || !(await changePanel(id, { type: 4, status }))) return;
    // Both fields must change together: the row shows the text, while `setAddress` checks the
    // number. Picking the second item gives '网络模式' and 1.
    onChanged({ netamode: modes[status], netamodeStatus: status });
  };
  const setAddress = async () => {
    // Status 0 is local mode, in which the address can't be changed, so the list isn't even
    // opened.
    if (sameId(detail.netamodeStatus, 0)) return Toast.show('当前模式不支持修改总线地址。');
    const addr485 = await chooseOne('总线地址', numberEntries(0, 128), detail.addr485);
    // Address 0 is valid too, hence the check for undefined instead of a falsy value.
    if (addr485 !== undefined && (await changePanel(id, { type: 1, addr485 }))) onChanged({ addr485 });
  };
  const setStandby = async () => {
    const activeTime = await chooseOne('待机时间(秒)', numberEntries(0, 255), detail.activeTime);
    if (activeTime !== undefined && (await changePanel(id, { type: 3, activeTime })))
      onChanged({ activeTime });
  };

  return (
    <>
      <Row label="模式切换" value={detail.netamode} onPress={() => void setMode()} />
      <Row label="总线地址" value={String(detail.addr485 ?? '')} onPress={() => void setAddress()} />
      <Row
        label="待机时间"
        value={detail.activeTime === undefined ? '' : `${detail.activeTime}秒`}
        onPress={() => void setStandby()}
      />
      <Row
        label="设备更换"
        onPress={() => push('ReplaceDevice', { getwayData: gateway, callBack: onReplaced })}
      />
      {isSet(detail.isShowUpgrade) && (
        <Row
          label="固件升级"
          onPress={() => push('FirmwareUpgrade', { getwayData: gateway, callBack: reload })}
        >
          {isSet(detail.hasNewVersion) && (
            <>
              <Text color={tones.alarm} style={styles.dot}>
                {'● '}
              </Text>
              有新固件
            </>
          )}
        </Row>
      )}
    </>
  );
}

const styles = StyleSheet.create({ dot: { fontSize: 9 } });
