/*
 * Serves two purposes under one route: `isCreact` chooses between a form for a new keypad code and
 * a read-only view of a known one. The form keeps its fields in one `Code` object, which
 * `problemOf` checks before `send` passes it to the cloud; on success `onRefresh` runs first and
 * then the page closes. A lasting code is typed in, while a timed one is generated and shown in a
 * dialog before the page goes. The form's times are whole hours in the house's time zone, held as
 * epoch milliseconds.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Icon } from '../../../../components/art/Icon';
import { FootButton } from '../../../../components/FootButton';
import { FieldRow, Row, Rows, RowView, SwitchRow } from '../../../../components/form/Rows';
import { useSave } from '../../../../components/loading/useSave';
import { Page } from '../../../../components/page/Page';
import { Figure, Text } from '../../../../components/Text';
import { Touchable } from '../../../../components/Touchable';
import { space } from '../../../../config/look';
import type { Id } from '../../../../contract/call';
import { copyText } from '../../../../native/clipboard';
import { useNavigation, useParams } from '../../../../navigation/useNavigation';
import { useTheme } from '../../../../store/hooks';
import { numberEntries } from '../../../../utils/choose';
import { numberOf } from '../../../../utils/json';
import { CustomPicker, openView, Toast } from '../../../../utils/overlays';
import { DAY, formatHouseTime, houseMidnight } from '../../../../utils/timeLabels';
import { CodeDialog } from './CodeDialog';

/** Adds a code for the keypad, or shows one. */
export default function WifiDoorAddPwdPage() {
  return useParams<'WifiDoorAddPwdPage'>().isCreact ? <NewCode /> : <KnownCode />;
}

const HOUR = 3_600_000;

/** The full hour of `bound` in the house's time zone: epoch milliseconds, or a text that some phones can't parse. */
function hourText(bound?: Id) {
  // Also catches 0 and an empty text, so a row whose time is not set has no value.
  if (!bound) return undefined;
  const time = numberOf(bound);
  if (time !== undefined) return formatHouseTime(time, 'yyyy-MM-dd hh:00');
  // Cuts the text without parsing it: a time ending in `08:30:15` or in `08:30` becomes `08:00`. A
  // text that doesn't end this way stays as it is.
  return String(bound).replace(/:\d\d(:\d\d)?$/, ':00');
}

function KnownCode() {
  const params = useParams<'WifiDoorAddPwdPage'>();
  const { title, keyboardPwdName, keyboardPwd = '', startDate, endDate, isCustom } = params;
  const { tones } = useTheme();
  return (
    <Page backTitle={title} hiddenBorder scroll>
      <Rows>
        <Row label="名称" value={keyboardPwdName} />
        <RowView>
          <Text kind="row" style={styles.label}>
            钥匙密码
          </Text>
          <Figure size={20}>{keyboardPwd}</Figure>
          {keyboardPwd !== '' && (
            <Touchable label="复制" onPress={() => void copyText(keyboardPwd)} hitSlop={12}>
              <Icon name="content_copy" size={20} color={tones.link} />
            </Touchable>
          )}
        </RowView>
      </Rows>
      {numberOf(isCustom) === 0 && (
        <Rows>
          <Row label="开始时间" value={hourText(startDate)} />
          <Row label="结束时间" value={hourText(endDate)} />
        </Rows>
      )}
    </Page>
  );
}

/** Midnights of today and the next 29 days: on a page left open over New Year they still mean the same dates. */
const nextDays = () =>
  Array.from({ length: 30 }, (_, days) => {
    // Entry 0 is today's midnight and entry 29 the last; the value is what `choose` adds the hour
    // to.
    const value = houseMidnight() + days * DAY;
    return { text: formatHouseTime(value, 'M月d日'), value };
  });

interface Code {
  name: string;
  /** Chosen by the person; for a timed code the cloud generates them. */
  digits: string;
  isTimed: boolean;
  /**
   * Undefined until chosen, and cleared again whenever the switch for timed codes is tapped.
   */
  start?: number;
  end?: number;
}

/**
 * Returns the first problem as a text for the toast, or undefined if the code can be sent. The
 * digits of a timed code are not looked at, nor are the times of a lasting one.
 */
function problemOf({ name, digits, isTimed, start, end }: Code) {
  if (!name.trim()) return '请输入名称';
  if (isTimed) {
    if (!start) return '请选择开始时间';
    if (!end) return '请选择结束时间';
    if (start >= end) return '结束时间不可早于或等于开始时间';
    // Only the end is held against the clock. At 14:20 a code from 14:00 to 15:00 passes, and one
    // from 13:00 to 14:00 does not.
    return end <= Date.now() ? '结束时间不可早于当前时间' : undefined;
  }
  if (!digits) return '请输入密码';
  if (!/^[0-9]+$/.test(digits)) return '密码必须为数字';
  // The field itself accepts 20 characters, so the length is limited here: 4 and 9 digits pass, 3
  // and 10 do not.
  return digits.length < 4 || digits.length > 9 ? '密码必须为4-9位数字' : undefined;
}

function NewCode() {
  const { deviceId = '', title, onRefresh } = useParams<'WifiDoorAddPwdPage'>();
  const { pop } = useNavigation();
  const { tones } = useTheme();
  // React calls the initializer on the first render only, so the dates on offer don't shift if
  // midnight passes while the form is open.
  const [days] = useState(nextDays);
  const [code, setCode] = useState<Code>({ name: '', digits: '', isTimed: false });
  const { name, digits, isTimed } = code;
  // Merges into the newest state instead of the `code` of this render. `choose` calls it after
  // waiting for the picker, when its own `code` may be out of date.
  const set = (changes: Partial<Code>) => setCode((now) => ({ ...now, ...changes }));

  // For a timed code `made` is what the cloud generated, and the page stays until the dialog is
  // closed. If it is missing, the message is shown as for a lasting code.
  const send = useSave('getWifiLockPwdEdit', (msg, made) => {
    onRefresh?.();
    if (isTimed && made) {
      const shown = openView({ render: (close) => <CodeDialog code={String(made)} onClose={close} /> });
      return void shown.then(() => pop());
    }
    Toast.show(msg);
    pop();
  });
  const add = () => {
    Keyboard.dismiss();
    const problem = problemOf(code);
    if (problem) return Toast.show(problem);
    // `problemOf` has already refused a timed code without both times, so the zeros just satisfy
    // the types.
    const { start = 0, end = 0 } = code;
    const about = { deviceId, keyboardPwdName: name };
    void send(
      isTimed
        ? { ...about, type: 4, startDate: start, endDate: end, randomPwdType: 3 }
        : { ...about, type: 3, keyboardPwd: digits },
    );
  };
  const choose = async (bound: 'start' | 'end') => {
    Keyboard.dismiss();
    // An end that is not set yet opens the picker at the chosen start, if there is one.
    const before = code[bound] ?? code.start;
    // `selected` splits a time into the two columns: 15:00 becomes that day's midnight and (time -
    // midnight) / `HOUR` = 15. Adding them up again below gives the same time.
    const choice = await CustomPicker.open({
      title: '选择时间',
      columns: [days, numberEntries(0, 23, '时')],
      selected: before ? [houseMidnight(before), (before - houseMidnight(before)) / HOUR] : [],
    });
    if (choice) set({ [bound]: choice.values[0] + choice.values[1] * HOUR });
  };
  // The switch for timed codes clears digits and times but keeps the name, so nothing typed for
  // one kind is left over in the other.
  return (
    <Page
      backTitle={title}
      hiddenBorder
      scroll
      footer={<FootButton isFooter text="添加密码" onPress={add} />}
    >
      <Rows>
        <SwitchRow
          label="是否为临时密码"
          value={isTimed}
          onPress={() => set({ isTimed: !isTimed, digits: '', start: undefined, end: undefined })}
        />
      </Rows>
      <Rows>
        <FieldRow
          label="名称"
          textAlign="left"
          placeholder="请输入密码名称"
          maxLength={20}
          value={name}
          onChangeText={(text) => set({ name: text })}
        />
        {!isTimed && (
          <FieldRow
            label="钥匙密码"
            textAlign="left"
            placeholder="请输入4-9位数字密码"
            keyboardType="numeric"
            maxLength={20}
            value={digits}
            onChangeText={(text) => set({ digits: text })}
          />
        )}
      </Rows>
      {isTimed && (
        <>
          <Rows>
            <Row label="开始时间" value={hourText(code.start)} onPress={() => void choose('start')} />
            <Row label="结束时间" value={hourText(code.end)} onPress={() => void choose('end')} />
          </Rows>
          <Text kind="extra" color={tones.second} style={styles.note}>
            注：将生成随机密码，使用不限次数，但在密码生成后24h内使用至少一次，否则将失效。
          </Text>
        </>
      )}
    </Page>
  );
}

const styles = StyleSheet.create({
  label: { flex: 1 },
  note: { marginTop: space.group, marginHorizontal: 2 * space.page },
});
