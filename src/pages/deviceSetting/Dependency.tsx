/*
 * Shows the devices on which a device depends, each as a block with its required attributes, and
 * lets them be changed. A block gathers the user's choice and hands a `DependencyChange` to the
 * page, which adds the ids and sends it. Every change, like the adding of a device, ends in
 * `finish`, which fetches the list anew, so blocks never alter their own data. Junior users get
 * blocks without `onChange`, which takes away all means of editing.
 */
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemPicture } from '../../components/art/ItemPicture';
import { GoAddButton, ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { NameAndPlace } from '../../components/NameAndPlace';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { callCloud, type CloudAnswer } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type {
  DependencyAttribute,
  DependencyChange,
  DependencyRecord,
} from '../../contract/device/dependency';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { chooseOne } from '../../utils/choose';
import { Alert, CustomPicker, Toast } from '../../utils/overlays';
import { placeText } from '../../utils/placeText';

/** Toasts by the `type` of a change. */
const done = {
  1: '属性添加成功。',
  2: '属性删除成功。',
  3: '依赖设备删除成功。',
  4: '属性修改成功。',
};

/** The devices on which a device depends, and what they must be like. */
export default function Dependency() {
  const { deviceData } = useParams<'Setting_Dependency'>();
  const isJuniorUser = useIsJuniorUser();
  const { push, closeAbove } = useNavigation();
  const deviceId = deviceData?.id ?? '';
  const { status, reason, result = [], change: show, reload } = useAnswer('dependencyList', { deviceId });

  /** Reloads the list under the spinner, so that nobody adds or deletes by an outdated one. */
  const finish = async (answer: CloudAnswer<unknown>, words: string) => {
    // A failed change leaves the list as it is and shows no words of success.
    if (!answer.ok) return;
    Toast.show(words);
    const fresh = await callCloud('dependencyList', { deviceId }, { spinner: true, whenLeft: 'end' });
    // Puts the fresh list in place of the shown one. Should this second call fail, the change is
    // saved but the former list stays on the screen.
    if (fresh.ok) show(() => fresh.result);
  };
  const add = () =>
    push('ExecuteDevice', {
      type: 10,
      floorType: 10,
      intelligentId: deviceId,
      // `closeAbove` must come first: its result tells whether there was still a page to close,
      // and the device is sent to the cloud after that.
      callBack: (dpyDeviceId) => {
        // Ignores the second tap of a double tap.
        if (!closeAbove()) return;
        const chosen = callCloud('chooseDpyDevice', { deviceId, dpyDeviceId }, { spinner: true });
        void chosen.then((answer) => finish(answer, '设备添加成功。'));
      },
    });

  return (
    <Page
      title="设备依赖"
      scroll={result.length > 0}
      buttonArrays={[!isJuniorUser && { text: '添加设备', onPress: add }]}
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        {result.map((dependency) => (
          <DependencyBlock
            key={dependency.id}
            dependency={dependency}
            onChange={
              isJuniorUser
                ? undefined
                : async (change) => {
                    // `change` brings its `type` and, where needed, `key` and `value`. Removing
                    // the whole device sends `type: 3` with the two ids alone.
                    const body = { deviceId, id: dependency.id, ...change };
                    const answer = await callCloud('saveDpyAttribute', body, { spinner: true });
                    // Waits for the reload too, so the block's own `await` ends after the fresh
                    // list has arrived or failed.
                    await finish(answer, done[change.type]);
                  }
            }
          />
        ))}
        {result.length === 0 && (
          <ListNoContent picture="noDevice" text="暂无依赖设备">
            {!isJuniorUser && <GoAddButton text="添加设备" onPress={add} />}
          </ListNoContent>
        )}
      </AnswerArea>
    </Page>
  );
}

/**
 * An attribute without a list gives no entries instead of an error.
 */
const entriesOf = ({ list = [] }: DependencyAttribute) =>
  list.map(({ value, valueLabel }) => ({ text: valueLabel, value }));

interface BlockProps {
  dependency: DependencyRecord;
  /** Left out for members who may only look. */
  onChange?: (change: DependencyChange) => Promise<void>;
}

/**
 * `attributes` is everything that can be required of the device, `dpyAttributes` what is required
 * now.
 */
function DependencyBlock({ dependency, onChange }: BlockProps) {
  const { tones } = useTheme();
  const { dpyDeviceName: name, dpyAttributes: chosen = [], attributes = [] } = dependency;
  const place = placeText(dependency.floorText, dependency.roomName);
  // What can still be added: an attribute needs at least one value to choose from and must not be
  // chosen yet. When nothing is left, the add button goes away.
  const others = attributes.filter(
    ({ key, list }) => list?.length && !chosen.some((attribute) => attribute.key === key),
  );

  // Asks first, because the attributes go together with the device.
  const remove = async () => {
    const question = '删除该设备后，属性也会随之删除，确认删除?';
    if (await Alert.confirm(question, '删除')) await onChange?.({ type: 3 });
  };
  const addAttribute = async () => {
    // The first level is the attribute and the second its values, so the picker answers with a
    // pair: `values[0]` is the key and `values[1]` the value.
    const tree = others.map((each) => ({ text: each.keyLabel, value: each.key, next: entriesOf(each) }));
    const choice = await CustomPicker.open<[string, Id]>({ title: name, columns: { tree } });
    if (choice) await onChange?.({ type: 1, key: choice.values[0], value: choice.values[1] });
  };
  const changeValue = async (key: string, valueLabel: string) => {
    const attribute = attributes.find((each) => each.key === key);
    // A chosen attribute can be absent from `attributes` or have no values; a tap then does
    // nothing.
    if (!attribute?.list?.length) return;
    // The row passes on its label, so the current value is looked up by that label. If none
    // matches, the sheet opens with no value marked.
    const before = attribute.list.find((each) => each.valueLabel === valueLabel);
    const value = await chooseOne(name, entriesOf(attribute), before?.value);
    // Compared with `undefined` so that a value of 0 is sent as well.
    if (value !== undefined) await onChange?.({ type: 4, key, value });
  };

  return (
    <View style={styles.block}>
      <Card style={styles.device}>
        <ItemPicture uri={[dependency.dayIcon, dependency.nightIcon]} size={44} />
        <NameAndPlace kind="row" name={name} place={place} />
        {onChange && <Delete label={`删除${name}`} onPress={() => void remove()} />}
      </Card>
      {chosen.map(({ key, keyLabel, valueLabel }, index) => (
        <View key={key} style={styles.line}>
          <View style={[styles.joint, index === 0 && styles.firstJoint, { borderColor: tones.switchOff }]} />
          <Card style={styles.attribute}>
            <Touchable
              disabled={!onChange}
              onPress={() => void changeValue(key, valueLabel)}
              style={styles.value}
            >
              <Text kind="row" color={tones.second}>
                {index + 1}.
              </Text>
              <Text kind="row" numberOfLines={1} style={styles.fill}>
                {keyLabel}
              </Text>
              <Text kind="row" bold numberOfLines={1} style={styles.choice}>
                {valueLabel}
              </Text>
            </Touchable>
            {/* A dependency needs at least one attribute. */}
            {onChange && chosen.length > 1 && (
              <Delete label={`删除${keyLabel}`} onPress={() => void onChange({ type: 2, key })} />
            )}
          </Card>
        </View>
      ))}
      {onChange && others.length > 0 && (
        <Touchable onPress={() => void addAttribute()} style={styles.add}>
          <Icon name="add" size={20} color={tones.link} />
          <Text kind="row" bold color={tones.link}>
            添加属性
          </Text>
        </Touchable>
      )}
    </View>
  );
}

/**
 * The label names what would be deleted, since the button itself shows just an icon.
 */
function Delete({ label, onPress }: { label: string; onPress: () => void }) {
  const { tones } = useTheme();
  return (
    <Touchable label={label} onPress={onPress} style={styles.delete}>
      <Icon name="delete" size={20} color={tones.quiet} />
    </Touchable>
  );
}

const indent = 40;
/**
 * The lines' height and the joints between them are both reckoned from this, so it must remain a
 * fixed height.
 */
const rowHeight = 52;

/**
 * With a `space.row` of 8, a joint starts at -34 and is 60 high, so it ends at 26, the middle of
 * its 52 high row. The first has no line above it: it starts at -8, at the lower edge of the
 * device's card, and is 34 high, which ends at 26 too. Being 21 wide and placed at -21, a joint
 * just touches the card to its right.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  block: { marginHorizontal: space.page, marginTop: space.group, marginBottom: 12 },
  device: { minHeight: 72, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 0, paddingLeft: 12 },
  line: { marginTop: space.row, marginLeft: indent },
  // From the middle of the line above to the middle of this one.
  joint: {
    position: 'absolute',
    left: -21,
    top: -space.row - rowHeight / 2,
    width: 21,
    height: space.row + rowHeight,
    borderLeftWidth: 2,
    borderBottomWidth: 2,
    borderBottomLeftRadius: 8,
  },
  firstJoint: { top: -space.row, height: space.row + rowHeight / 2 },
  attribute: { height: rowHeight, flexDirection: 'row', alignItems: 'center', padding: 0 },
  value: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
  },
  choice: { maxWidth: '50%' },
  delete: { width: 48, height: 48, alignItems: 'center', justifyContent: 'center' },
  add: {
    height: 44,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginLeft: indent,
  },
});
