/*
 * Builds a request for a visit from what the cloud knows and what the person enters. Phone, region
 * and address start from the account and the house, and they are derived at each render, so late
 * answers still fill the form. Edits are kept apart and take precedence. `submit` checks the
 * required entries in turn and sends `debugRequest`; success replaces the form with the list of
 * requests.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { FootButton } from '../../components/FootButton';
import { LongFieldRow, LongRow, Rows } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import { useSave } from '../../components/loading/useSave';
import { Page } from '../../components/page/Page';
import { Sheet } from '../../components/Sheet';
import { Text } from '../../components/Text';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { plainText } from '../../utils/json';
import { CustomPicker, openView, Toast } from '../../utils/overlays';
import { WordsInput } from './fields';
import { regionCodes, regionNames, regionTree } from './regions';
import { People, type Person } from './StaffPicker';
import { useVisitTime } from './useVisitTime';

/**
 * From 9:00 to 18:00: index 0 gives 9 and index 9 gives 18.
 */
const hours = Array.from({ length: 10 }, (_, index) => `${index + 9}:00`);

/**
 * The required field that the last submit found empty. One at a time is enough, since one warning
 * is shown at a time.
 */
type Missing = 'address' | 'memo';

/** Asks for somebody to come and set the house up. */
export default function ApplyforDebug() {
  const { userData } = useParams<'ApplyforDebug'>();
  const { push, replace } = useNavigation();
  // Has a question to ask only if the page wasn't opened with a phone number.
  const account = useAnswer('homePage', userData?.phone ? undefined : {});
  const house = useAnswer('getAddress', {}, { isEdited: true });
  const { time, chooseTime } = useVisitTime(7, hours);
  const [engineer, setEngineer] = useState<Person>();
  /** Region and address as the person changed them; until then the form shows those of the house. */
  const [region, setRegion] = useState<string[]>();
  // Undefined means untouched, whereas '' means that the person cleared the field; `??` below
  // keeps it empty instead of bringing the house's address back.
  const [typed, setTyped] = useState<string>();
  const [memo, setMemo] = useState('');
  const [missing, setMissing] = useState<Missing>();
  // Kept in state without a setter, so the tree of the first render serves until the page closes.
  const [tree] = useState(regionTree);

  // With `||`, an empty number also falls through to the next source.
  const phone = userData?.phone || account.result?.phone || '';
  // `flat` lets `city` be a single name or a list. A name for which `plainText` gives nothing
  // becomes [], which `flatMap` removes, so `names` is empty when there is no region.
  const names = region ?? [house.result?.city].flat().flatMap((name) => plainText(name) || []);
  // Found before the tap that opens the wheels, since the search goes through three thousand districts.
  const selected = regionCodes(names);
  const address = typed ?? house.result?.address ?? '';

  const chooseEngineer = async () => {
    // A tap after a failure starts another attempt but still ends with the toast; the person taps
    // again once the answer is there.
    if (house.status === 'failed') house.reload();
    if (house.status !== 'ready') return Toast.show('数据加载中，请稍后。');
    // Renames the fields to those of `Person`, as `People` expects them.
    const people = (house.result?.debugUsers ?? []).map(({ id, realName: userName, mobilePhone }) => {
      return { id, userName, phone: mobilePhone };
    });
    if (!people.length) return Toast.show('暂无调试人员。');
    Keyboard.dismiss();
    // Three results are possible: a person, 'nobody' to clear the choice, or undefined when the
    // sheet is closed. Only the last leaves the engineer as before.
    const chosen = await openView<Person | 'nobody'>({
      from: 'bottom',
      render: (close) => (
        <Sheet title="选择调试员" done="清除选择" onDone={() => close('nobody')} onClose={() => close()}>
          <People people={people} chosen={engineer?.id} onPress={close} />
        </Sheet>
      ),
    });
    if (chosen) setEngineer(chosen === 'nobody' ? undefined : chosen);
  };
  const chooseRegion = async () => {
    Keyboard.dismiss();
    const choice = await CustomPicker.open<string[]>({ columns: { tree }, selected });
    // Closing the wheels without a choice keeps the region, including one that still comes from
    // the house.
    if (choice) setRegion(regionNames(choice.values));
  };

  const send = useSave('debugRequest', () => {
    replace('ApplyDebugRecord');
    Toast.show('提交申请成功!');
  });
  const submit = () => {
    Keyboard.dismiss();
    if (!time) return Toast.show('请选择服务日期');
    if (!names.length) return Toast.show('请选择服务地址');
    // If both are empty, the address is reported first and the memo at the next submit.
    const gap = (!address && 'address') || (!memo && 'memo') || undefined;
    // Set even when nothing is missing, which removes a warning from an earlier attempt.
    setMissing(gap);
    if (gap) return;
    // The names are joined without the commas that the form shows: ['A', 'B', 'C'] and 'D 1'
    // become 'ABCD 1'.
    const where = { phone, address: names.join('') + address };
    // The chosen time travels as text in `timeString`, with `time` null. Without an engineer the
    // id is null, since that choice is optional.
    void send({ ...where, time: null, timeString: time, memo, debugUserId: engineer?.id ?? null });
  };

  return (
    <Page
      backTitle="调试申请"
      buttonArrays={[{ text: '申请记录', onPress: () => push('ApplyDebugRecord') }]}
      scroll
      footer={<FootButton isFooter text="提交申请" onPress={submit} />}
    >
      <Rows>
        <LongRow label="申请人" value={phone} onPress={phone ? undefined : account.reload} />
        <LongRow
          label="服务日期"
          value={time ?? ''}
          placeholder="点击选择上门服务日期(必填)"
          onPress={chooseTime}
        />
        <LongRow
          label="选择调试员"
          value={engineer?.userName ?? ''}
          placeholder="点击选择调试人员(非必填)"
          onPress={() => void chooseEngineer()}
        />
        <LongRow
          label="服务地址"
          value={names.join(',')}
          placeholder="点击选择城市区域(必填)"
          onPress={() => void chooseRegion()}
        />
        <LongFieldRow
          label="详细地址"
          value={address}
          onChangeText={setTyped}
          onFocus={() => setMissing(undefined)}
          placeholder="请输入详细地址"
          multiline
        />
      </Rows>
      {missing === 'address' && <Warning text="详细地址为必填项" />}
      <Rows>
        <View style={styles.memo}>
          <WordsInput
            value={memo}
            onChangeText={setMemo}
            onFocus={() => setMissing(undefined)}
            placeholder="请简单叙述遇到的问题(200字以内)"
            maxLength={200}
          />
        </View>
      </Rows>
      {missing === 'memo' && <Warning text="问题描述为必填项" />}
    </Page>
  );
}

/**
 * Stands under the group it refers to, and goes as soon as the address or the memo gets the focus.
 */
function Warning({ text }: { text: string }) {
  const { tones } = useTheme();
  return (
    <Text role="alert" kind="extra" color={tones.alarm} style={styles.warning}>
      {text}
    </Text>
  );
}

const styles = StyleSheet.create({
  memo: { padding: 16 },
  warning: { marginTop: 8, marginHorizontal: 32 },
});
