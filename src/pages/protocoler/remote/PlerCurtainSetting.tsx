import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { ActionRow, CardButton, FieldRow, Rows } from '../../../components/form/Rows';
import { Page } from '../../../components/page/Page';
import { useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { Toast } from '../../../utils/overlays';

/** Makes a gateway and a radio motor know each other, and sets how far that goes. */
export default function PlerCurtainSetting() {
  const { deviceId = '', name = '' } = useParams<'PlerCurtainSetting'>();
  const [matchCode, setMatchCode] = useState('');
  /** What was read at first is old once somebody has typed or done something. */
  const isChanged = useRef(false);
  const leaving = useRef<AbortSignal>(undefined);

  /** Services with nothing to say may send an empty record. */
  const show = (code: unknown) => {
    if (typeof code === 'string' || typeof code === 'number') setMatchCode(String(code));
  };
  const operate = async (operationType: number) => {
    const options = { spinner: true, timeout: 60, signal: leaving.current };
    isChanged.current = true;
    const answer = await callCloud('rfWindowConfig', { deviceId, operationType, matchCode }, options);
    if (!answer.ok) return;
    show(answer.result);
    if (answer.msg) Toast.show(answer.msg);
  };
  const read = useEffectEvent(async (signal: AbortSignal) => {
    const question = { deviceId, operationType: 1, matchCode };
    const answer = await callCloud('rfWindowConfig', question, { timeout: 60, signal });
    if (answer.ok && !isChanged.current) show(answer.result);
  });
  useEffect(() => {
    const screen = new AbortController();
    leaving.current = screen.signal;
    void read(screen.signal);
    return () => screen.abort();
  }, []);

  const saveCode = () => {
    Keyboard.dismiss();
    if (matchCode) void operate(6);
    else Toast.show('控制码不能为空');
  };
  return (
    <Page backTitle={`${name}配置`} scroll>
      <Rows>
        <ActionRow label="对码" verb="更新" onPress={() => void operate(2)} />
        <ActionRow label="行程" verb="设置" onPress={() => void operate(3)} />
        <FieldRow
          label="控制码"
          value={matchCode}
          onChangeText={(text) => {
            isChanged.current = true;
            setMatchCode(text);
          }}
          placeholder="请输入控制码"
          returnKeyType="send"
          onSubmitEditing={saveCode}
        />
      </Rows>
      <CardButton label="绑定" onPress={() => void operate(4)} />
      <CardButton label="解绑" danger onPress={() => void operate(5)} />
    </Page>
  );
}
