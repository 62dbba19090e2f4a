/*
 * Draws the settings of a serial command and sends that command as a test. The form keeps no
 * state: each edit goes to `onChange` as an object with just the changed fields, and the parent
 * merges it and passes the new `command` back. A test merges `target` with the command as it then
 * stands, so unsaved edits are tried too. Hexadecimal input is filtered on its way to the parent,
 * not when it is sent.
 */
import { Keyboard, StyleSheet } from 'react-native';
import { Field } from '../../../components/form/Field';
import { Row, Rows, RowView } from '../../../components/form/Rows';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import type { BodyOf } from '../../../contract';
import type { Id } from '../../../contract/call';
import type { SerialCommand } from '../../../contract/protocoler/keys';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { chooseOne, numberEntries } from '../../../utils/choose';
import { sameId } from '../../../utils/ids';
import { Toast, type WheelEntry } from '../../../utils/overlays';
import { RadioRow } from './RadioRow';

/**
 * The position in the array becomes the value, so RS485 is 0, RS232 is 1 and RSTTL is 2.
 * Reordering the names would change what a stored number selects.
 */
const links = ['RS485', 'RS232', 'RSTTL'].map((text, value) => ({ text, value }));
/**
 * The values are written out because they skip 1, so a position in the list could not serve here.
 */
const parities = [
  { text: '无校验', value: 0 },
  { text: '偶校验', value: 2 },
  { text: '奇校验', value: 3 },
];
const stops = numberEntries(1, 4);
/**
 * `isHex` relies on this order: 16进制 must stay at position 1.
 */
const ways = ['字符串', '16进制', '字符串+回车'].map((text, value) => ({ text, value }));

/**
 * `Number` lets a stored '1' count like 1. A way that was never set gives NaN and so counts as
 * text.
 */
const isHex = (way?: Id) => Number(way) === 1;

interface Props {
  command: SerialCommand;
  onChange: (changes: SerialCommand) => void;
  bauds: Id[];
  /** What a test request holds besides the command. */
  target: Omit<BodyOf<'testSendCmd'>, keyof SerialCommand>;
}

/** The rows of a command for a serial line, and a way to try it. */
export function ProtocolCommandForm({ command, onChange, bauds, target }: Props) {
  const { tones } = useTheme();
  const { hard, baud, parity, stop, cmdType } = command;
  const cmd = String(command.cmd ?? '');

  // A plain function that returns a row, not a component, so it must not call hooks. `name` is the
  // field that a choice changes.
  const wheel = (
    label: string,
    name: keyof SerialCommand,
    entries: WheelEntry<Id>[],
    value: Id | undefined,
  ) => {
    const choose = async () => {
      Keyboard.dismiss();
      const chosen = await chooseOne(label, entries, value);
      // Compared with undefined because 0 is a real choice, for example 无校验.
      if (chosen !== undefined) onChange({ [name]: chosen });
    };
    // A stored value is shown even if it is no longer in the list.
    const text = entries.find((entry) => sameId(entry.value, value))?.text ?? value;
    return <Row label={label} value={String(text ?? '')} onPress={() => void choose()} />;
  };
  const baudEntries = bauds.map((value) => ({ text: String(value), value }));
  // In hexadecimal, 'a5 0g-1发' becomes 'A5 01': spaces stay and other signs are dropped. Digits
  // need not form whole pairs.
  const type = (text: string) =>
    onChange({ cmd: isHex(cmdType) ? text.replace(/[^0-9a-f ]/gi, '').toUpperCase() : text });
  const test = async () => {
    Keyboard.dismiss();
    // Checked here as well as on submit, because the button calls `test` directly.
    if (!cmd) return Toast.show('请输入发送数据');
    const answer = await callCloud(
      'testSendCmd',
      { ...target, ...command },
      { spinner: true, whenLeft: 'end' },
    );
    // Shown for longer, since the machine's reply takes a moment to read.
    if (answer.ok) Toast.show(answer.msg, 2000);
  };
  return (
    <Rows>
      <RadioRow
        label="连接方式"
        entries={links}
        value={hard}
        onChange={(value) => onChange({ hard: value })}
      />
      {wheel('波特率', 'baud', baudEntries, baud)}
      {wheel('校验位', 'parity', parities, parity)}
      {wheel('停止位', 'stop', stops, stop)}
      <RadioRow
        label="发送方式"
        entries={ways}
        value={cmdType}
        // A text makes no sense in hexadecimal, and the other way round.
        onChange={(way) => onChange({ cmdType: way, ...(isHex(way) !== isHex(cmdType) && { cmd: '' }) })}
      />
      <RowView>
        <Field
          value={cmd}
          onChangeText={type}
          placeholder="测试码"
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="send"
          enablesReturnKeyAutomatically
          onSubmitEditing={() => cmd && void test()}
          style={styles.field}
        >
          <Touchable onPress={() => void test()} hitSlop={12}>
            <Text kind="extra" bold color={tones.link}>
              测试发送
            </Text>
          </Touchable>
        </Field>
      </RowView>
    </Rows>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, backgroundColor: 'transparent', paddingHorizontal: 0 },
});
