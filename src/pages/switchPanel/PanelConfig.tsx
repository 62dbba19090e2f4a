/*
 * Shows a panel's settings and sends each change to the cloud by itself; there is no common save
 * button. The changes made here go through `configure`, where `businessType` says which setting is
 * meant: 2 for standby, 3 for time calibration, 4 for sensing; the address page sends 1.
 * `panelData` from the opener decides which rows there are, while the values come from this page's
 * own `panelConfigDetail` answer.
 */
import { useState } from 'react';
import { ActionRow, FieldRow, Row, Rows, SwitchRow } from '../../components/form/Rows';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { useAnswer } from '../../components/loading/useAnswer';
import { Page } from '../../components/page/Page';
import type { PanelConfigItem, PanelConfigRecord } from '../../contract/switchPanel/panelConfig';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { callCloud } from '../../network/callCloud';
import { isSet } from '../../utils/json';
import { Toast } from '../../utils/overlays';

/**
 * In seconds. The check, the placeholder and the message use it; the field's limit of three
 * characters fits it as well.
 */
const longestStandby = 200;

/** An address, a standby time and sensing that the later answer leaves out are not set any more. */
const merge = (known?: PanelConfigRecord, later?: PanelConfigRecord): PanelConfigRecord => ({
  ...known,
  panelAddress: undefined,
  panelStandby: undefined,
  panelIoSend: undefined,
  ...later,
});

/** The settings of a panel on a gateway's bus, with the way to its keys and lights. */
export default function PanelConfig() {
  const { deviceData = { deviceId: '' }, panelData, callBack } = useParams<'PanelConfig'>();
  const { push } = useNavigation();
  const { deviceId } = deviceData;
  const kind = panelData?.subAttributeTypeName;
  const { status, reason, result, change, reload } = useAnswer(
    'panelConfigDetail',
    { deviceId },
    { timeout: 60, merge },
  );
  const isKnown = status === 'ready';
  // Until something is typed, the state is undefined and the field follows the answer: "030"
  // becomes 30 and shows as "30", while a missing value gives NaN, and that, like 0, an empty
  // field. Typed text takes over from then on, even when it is cleared, since "" is not undefined.
  const [standby = String(Number(result?.panelStandby) || ''), setStandby] = useState<string>();

  const configure = async (item: PanelConfigItem) => {
    const options = { spinner: true, timeout: 60, whenLeft: 'goOn' } as const;
    const { ok } = await callCloud('panelConfigSet', { deviceId, ...item }, options);
    if (ok) Toast.show('配置成功');
    // Tells the caller whether the cloud took the change, so that `switchSensing` can wait for it
    // before showing it.
    return ok;
  };
  const saveStandby = () => {
    // The pattern lets whole numbers through: "0" and "200" fit, but "", "1.5" and "201" bring up
    // the message. The pattern is needed because `Number('')` is 0 and would pass the limit.
    const isFitting = /^\d+$/.test(standby) && Number(standby) <= longestStandby;
    if (isFitting) void configure({ businessType: 2, value: standby });
    else Toast.show(`待机时间应为0~${longestStandby}秒`);
  };
  const isSensing = isSet(result?.panelIoSend);
  const switchSensing = async () => {
    const panelIoSend = isSensing ? 0 : 1;
    // The switch follows the cloud: it turns after a success and stays as it was after a failure.
    if (await configure({ businessType: 4, value: panelIoSend })) change((now) => ({ ...now, panelIoSend }));
  };
  // The opener's callback travels along, so a change made deeper down can still refresh the
  // panel's page. A kind that is neither of these two opens nothing.
  const openKeys = () => {
    const params = { deviceData, callBack };
    if (kind === 'switch_control_panel') push('SwitchPanelButtonConfig', params);
    if (kind === 'led_control_panel') push('LedButtonSettingType', { title: '按键配置', ...params });
  };

  // The rows for the indicator lights and for the keys depend on the kind, which is known from the
  // start. Sensing is a plain row with "-" until the answer is there, since a switch would show a
  // state that nobody knows and could be turned from it. The address page gets `reload` as its
  // callback, so a new address is fetched again rather than copied over.
  return (
    <Page backTitle="面板配置" scroll>
      <Rows>
        {kind !== 'led_control_panel' && (
          <Row
            label="指示灯配置"
            onPress={() => push('PanelRGBSetting', { title: '指示灯设置', deviceId, attributeType: kind })}
          />
        )}
        <Row
          label="地址位"
          value={isKnown ? String(result?.panelAddress ?? '') : '-'}
          onPress={() =>
            push('PanelAddress', {
              title: '地址配置',
              deviceData,
              callBack: reload,
              panelAddressSetBackImage: result?.panelAddressSetBackImage,
              panelAddressSetbackImageNight: result?.panelAddressSetbackImageNight,
            })
          }
        />
        <FieldRow
          label="待机时间"
          unit="S"
          value={standby}
          onChangeText={setStandby}
          placeholder={`0~${longestStandby}`}
          keyboardType="numeric"
          maxLength={3}
          returnKeyType="done"
          onSubmitEditing={saveStandby}
        />
        <ActionRow label="时间校准" verb="校准" onPress={() => void configure({ businessType: 3 })} />
        {isKnown ? (
          <SwitchRow label="红外人体感应" value={isSensing} onPress={() => void switchSensing()} />
        ) : (
          <Row label="红外人体感应" value="-" />
        )}
        {kind !== 'temp_control_panel' && <Row label="按键配置" onPress={openKeys} />}
      </Rows>
      <AnswerArea status={status} reason={reason} height={240} onRetry={reload}>
        <Rows>
          <Row label="序号" value={String(result?.deviceIndex ?? '')} />
          <Row label="版本号" value={result?.version} />
          <Row label="序列号" value={result?.serialNumber} />
        </Rows>
      </AnswerArea>
    </Page>
  );
}
