import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { ActionRow, CardButton, FieldRow, Rows } from '../../../components/form/Rows';
import { Page } from '../../../components/page/Page';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { Toast } from '../../../utils/overlays';

/** The code in an answer. Instead of no code, the cloud may send an empty record. */
const codeOf = (result: unknown) =>
  typeof result === 'string' || typeof result === 'number' ? String(result) : undefined;

/** Pairs a gateway with a radio motor, and sets the motor's travel. */
export default function PlerCurtainSetting() {
  const { deviceId = '', name = '' } = useParams<'PlerCurtainSetting'>();
  const { isOpen } = useNavigation();
  const [matchCode, setMatchCode] = useState('');
  /** Whether an operation has answered a newer code than the one that is read when the screen opens. */
  const isRenewed = useRef(false);

  const operate = async (operationType: number) => {
    const options = { spinner: true, whenLeft: 'end', timeout: 60 } as const;
    const answer = await callCloud('rfWindowConfig', { deviceId, operationType, matchCode }, options);
    // Whoever has left the screen is told that the operation was given up.
    if (answer.ok || !isOpen()) Toast.show(answer.msg);
    const code = answer.ok ? codeOf(answer.result) : undefined;
    if (code === undefined) return;
    isRenewed.current = true;
    setMatchCode(code);
  };
  const read = useEffectEvent(async (signal: AbortSignal) => {
    const question = { deviceId, operationType: 1, matchCode };
    const answer = await callCloud('rfWindowConfig', question, { timeout: 60, signal });
    const code = answer.ok ? codeOf(answer.result) : undefined;
    if (code && !isRenewed.current) setMatchCode((typed) => typed || code);
  });
  useEffect(() => {
    const screen = new AbortController();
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
          onChangeText={setMatchCode}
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
