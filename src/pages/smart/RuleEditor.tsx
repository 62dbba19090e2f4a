/*
 * Holds one automation as a draft in state, lets other screens fill in its parts, and sends it as
 * a whole. Each screen that is opened gets a callback, and what comes back is merged into the
 * newest draft. The lists are drawn from a displayable form of the draft, while changes go to the
 * draft itself. Leaving with changes leads through a question, and saving through a check for
 * missing parts.
 */
import { useState, type ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { useHues } from '../../store/hues';
import { closeRow } from '../../components/cards/SwipeRow';
import { rangeText } from '../../components/form/DateRows';
import { Field } from '../../components/form/Field';
import { FootButton } from '../../components/FootButton';
import type { HeaderProps } from '../../components/page/header';
import { Page } from '../../components/page/Page';
import { Row, Rows, SwitchRow } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { useNotices } from '../../native/notices/useNotices';
import { useSave } from '../../components/loading/useSave';
import { useWayBack } from '../../navigation/useWayBack';
import { NotificationKeys } from '../../config/constants';
import { space } from '../../config/look';
import type { Id } from '../../contract/call';
import type { SmartRelation } from '../../contract/smart/smart';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { ActionSheet, Alert, Toast } from '../../utils/overlays';
import { ElementList } from './ElementList';
import { conditionKinds, executeKinds } from './elementKinds';
import { elementsOf, isPeriod, ruleBody, shownOf, whatIsMissing, type Draft } from './rule';

interface Props {
  /**
   * Spread into `Page` before the form's own `onBack`, which therefore wins.
   */
  header: HeaderProps;
  /** The id of the automation that is edited; undefined for a new one. */
  ownId?: Id;
  /**
   * Makes a successful save close two screens instead of one, so that the one underneath goes too.
   */
  isRecommended: boolean;
  /**
   * Read in the first render only; a later value has no effect on the form. `limit`, by contrast,
   * is followed as it changes.
   */
  start: Draft;
  /** How many conditions each of the two lists may hold. */
  limit: number;
}

/**
 * The parts of the draft that `changeList` can change.
 */
type Lists = Pick<Draft, 'condition' | 'childrenCondition' | 'execute'>;

/**
 * Covers a closed range, an open end, an open beginning and no limit at all. An empty string
 * counts as no day, just like null.
 */
const dateText = ({ startDate, endDate }: Draft) => {
  if (startDate && endDate) return rangeText(startDate, endDate);
  if (startDate) return `${startDate} 开始 `;
  return endDate ? `${endDate} 结束 ` : '永久';
};

/**
 * The storey is left out when `floor` is 0, empty or not a number, and a missing room stands for
 * the whole house. Storey 2 with '二楼' and '厨房' gives '二楼  厨房'; storey 0 without a room gives '整屋'.
 */
const placeOf = ({ floor, floorText, roomName }: Draft) =>
  [Number(floor) ? floorText : '', roomName || '整屋'].filter(Boolean).join('  ');

/** The form of one automation. Other screens and the cloud see no change before it is saved. */
export function RuleEditor({ header, ownId, isRecommended, start, limit }: Props) {
  const { tones } = useTheme();
  const { push, pop } = useNavigation();
  const notices = useNotices();
  // The draft as it was opened, kept to tell later whether anything was changed. `start` itself
  // won't do, as the parent works it out anew with each render.
  const [loaded] = useState(start);
  const [rule, setRule] = useState(loaded);
  const [isExpanded, setExpanded] = useState(loaded.childrenCondition.length > 0);

  // Builds on the newest draft and not on the one of this render, because the callbacks of other
  // screens run long after they were made.
  const change = (fields: Partial<Draft>) => setRule((now) => ({ ...now, ...fields }));
  // `Name` ties the list to the type of its elements, so an action cannot end up among the
  // conditions.
  const changeList = <Name extends keyof Lists>(name: Name, to: (now: Lists[Name]) => Lists[Name]) =>
    setRule((now) => ({ ...now, [name]: to(now[name]) }));

  // The listeners are told before the screen closes, so that the screens underneath can renew what
  // they show.
  const send = useSave('smartSave', () => {
    eventBus.emit(NotificationKeys.kSmartListChangeNotification);
    eventBus.emit(NotificationKeys.kHouseInfoNotification);
    Toast.show(ownId ? '智能保存成功' : '智能创建成功');
    pop(isRecommended ? 2 : 1);
  });
  const save = () => {
    Keyboard.dismiss();
    // A text names the first thing that stops the save, and nothing is sent then. The form stays
    // open with all its input.
    const missing = whatIsMissing(rule);
    if (missing) Toast.show(missing);
    else void send(ruleBody(rule, ownId));
  };
  const leave = async () => {
    Keyboard.dismiss();
    const choice = await Alert.open({
      title: '提示',
      message: '你有编辑未保存，是否需要保存后退出？',
      // Listed from the lowest button up.
      buttons: [{ text: '取消' }, { text: '保存后退出', primary: true }, { text: '直接退出' }],
    });
    // The answers are indexes into `buttons`: 2 leaves at once, 1 saves, and anything else stays.
    // Saving closes the screen itself once it has worked, so an incomplete draft keeps the user
    // here.
    if (choice === 2) pop();
    if (choice === 1) save();
  };
  // Compares objects, not contents: each change makes a new draft, so typing a letter and deleting
  // it again still brings up the question. Undefined means that going back needs no question.
  const wayBack = rule === loaded ? undefined : () => void leave();
  useWayBack(wayBack);

  const { name, roomId, roomName, floor, floorText, conditionRelation, condition, childrenCondition } = rule;
  // Handed to the screens that choose conditions and actions, so that they know the room of the
  // automation.
  const place = { roomId, roomName, floor, floorText };
  // Its lists must match those of `rule` index by index, as `ElementList` pairs them that way.
  const shown = shownOf(rule);
  // Each list is counted by itself, so a limit of 10 allows 10 conditions and 10 subconditions. A
  // loaded list may already be longer than the limit, hence `>=`.
  const isFull = condition.length >= limit;
  const isSubFull = childrenCondition.length >= limit;

  const chooseRoom = () =>
    push('Setting_Room', {
      roomId,
      excuteNetwork: false,
      // All four fields change together, so that the id of a room never stands beside the name of
      // another.
      callBack: ({ id, name: chosen, floor: storey, floorText: storeyText }) =>
        change({ roomId: id, roomName: chosen, floor: storey, floorText: storeyText }),
    });
  const chooseDates = () => {
    closeRow();
    push('EffectTime', {
      beginDate: rule.startDate ?? undefined,
      endDate: rule.endDate ?? undefined,
      // The draft writes null for an open end, where the other screen says undefined.
      callBack: (startDate, endDate) => change({ startDate, endDate: endDate ?? null }),
    });
  };

  /** Asks whether all conditions must hold or any of them, once there is a second one. */
  const chooseRelation = async (): Promise<SmartRelation | undefined> => {
    // The order counts: the first item becomes relation 1, all conditions, and the second relation
    // 2, any of them.
    const items = [{ text: '如果条件同时满足时' }, { text: '如果条件任一满足时' }];
    const chosen = await ActionSheet.open({ title: '请选择条件关系', items });
    if (chosen === undefined) return;
    if (chosen === 0) {
      change({ conditionRelation: 1 });
      return 1;
    }
    // `void` turns the message into undefined, which tells `addCondition` to stop just as a closed
    // sheet does.
    if (condition.some(isPeriod)) return void Toast.show('时间段不能用于或关系');
    // Subconditions are drawn for relation 1 only. Left in the draft, they would stay there
    // without being seen.
    change({ conditionRelation: 2, childrenCondition: [] });
    return 2;
  };
  const addCondition = async () => {
    closeRow();
    // The question comes only when the second condition is about to be added. With none or with
    // several, the relation of the draft holds. The answer is used directly, as
    // `conditionRelation` still has the old value in this call.
    const relation = condition.length === 1 ? await chooseRelation() : conditionRelation;
    if (!relation) return;
    if (isFull) return Toast.show('条件个数已达上限');
    push('AddCondition', {
      ...place,
      conditionType: 1,
      conditionRelation: relation,
      conditionList: condition,
      // The new condition carries the relation that was just settled, and joins the list as it is
      // when the callback runs.
      callBack: (added) => changeList('condition', (now) => [...now, { ...added, relation }]),
    });
  };
  const addSubCondition = () => {
    closeRow();
    if (isSubFull) return Toast.show('子条件个数已达上限');
    push('AddCondition', {
      ...place,
      conditionType: 2,
      conditionRelation: 2,
      callBack: (added) => {
        // Subconditions always get relation 2: one of them is enough, whatever holds for the
        // conditions above.
        changeList('childrenCondition', (now) => [...now, { ...added, relation: 2 }]);
        setExpanded(true);
      },
    });
  };
  // The id 0 stands for an automation that the cloud doesn't know yet, as in the question that
  // `AddSmart` asks. Actions have no upper number here, unlike conditions.
  const addExecute = () => {
    closeRow();
    push('AddExecute', {
      ...place,
      intelligentId: ownId ?? 0,
      executeList: rule.execute,
      // The other screen may return one action or several: `[added].flat()` makes a plain list of
      // both x and [x, y].
      callBack: (added) => changeList('execute', (now) => now.concat(elementsOf([added].flat()))),
    });
  };

  return (
    <Page
      {...header}
      onBack={wayBack}
      hiddenBorder
      scroll
      footer={<FootButton isFooter text={ownId ? '保存' : '创建'} onPress={save} />}
    >
      <Card style={styles.name}>
        <Field
          value={name}
          onChangeText={(text) => change({ name: text })}
          placeholder="请输入智能名称（最多不超过20个字）"
          accessibilityLabel="智能名称"
          returnKeyType="done"
          alwaysClears
          style={styles.field}
          inputStyle={name ? styles.typed : undefined}
        />
      </Card>
      <Rows>
        <Row label="所属房屋" value={placeOf(rule)} onPress={chooseRoom} />
        <Row label="生效日期" value={dateText(rule)} onPress={chooseDates} />
        {notices.areAllowed ? (
          <SwitchRow
            label="向手机发送通知"
            value={rule.sendJpush}
            onPress={() => change({ sendJpush: rule.sendJpush ? 0 : 1 })}
          />
        ) : (
          <Row label="向手机发送通知" onPress={notices.openSettings}>
            <Text kind="extra" color={tones.link}>
              您暂未开启权限，去开启
            </Text>
          </Row>
        )}
      </Rows>

      <Heading title="如果" relation={conditionRelation} />
      <ElementList
        elements={condition}
        shown={shown.condition}
        kindOf={({ conditionType }) => conditionKinds[conditionType]}
        onChange={(to) => changeList('condition', to)}
        addText={isFull ? '条件个数已达上限' : '+添加条件'}
        isFull={isFull}
        onAdd={() => void addCondition()}
      />

      {conditionRelation === 1 && (
        <>
          <Heading title="子条件(可选)" relation={2}>
            <Touchable
              label="说明"
              hitSlop={12}
              onPress={() =>
                void Alert.tell(
                  '子条件将于前置条件触发后，再进行判断。当前置条件和子条件都符合时，才会触发执行。',
                  '知道了',
                  '说明',
                )
              }
            >
              <Icon name="help" size={18} color={tones.second} />
            </Touchable>
            <Touchable
              aria-expanded={isExpanded}
              hitSlop={12}
              onPress={() => setExpanded(!isExpanded)}
              style={styles.expand}
            >
              <Text kind="extra" color={tones.link}>
                {isExpanded ? '折叠' : '展开'}
              </Text>
              <Icon
                name={isExpanded ? 'keyboard_arrow_up' : 'keyboard_arrow_down'}
                size={18}
                color={tones.link}
              />
            </Touchable>
          </Heading>
          {isExpanded && (
            <ElementList
              elements={childrenCondition}
              shown={shown.childrenCondition}
              kindOf={({ conditionType }) => conditionKinds[conditionType]}
              onChange={(to) => {
                changeList('childrenCondition', to);
                // Runs `to` a second time, on the list of this render, to learn whether anything
                // is left. So `to` must have no effects of its own. Deleting the last subcondition
                // folds the section, an edit leaves it open.
                setExpanded(to(childrenCondition).length > 0);
              }}
              addText={isSubFull ? '子条件个数已达上限' : '+添加子条件'}
              isFull={isSubFull}
              onAdd={addSubCondition}
            />
          )}
        </>
      )}

      <Heading title="执行" />
      <ElementList
        elements={rule.execute}
        shown={shown.execute}
        kindOf={({ executeType }) => executeKinds[executeType]}
        onChange={(to) => changeList('execute', to)}
        addText="+添加执行 "
        onAdd={addExecute}
      />
    </Page>
  );
}

interface HeadingProps {
  title: string;
  /** How many of the conditions below must hold. */
  relation?: SmartRelation;
  /**
   * Drawn between the title and the note on the relation.
   */
  children?: ReactNode;
}

/**
 * Heads a list of elements. Without a relation, as for the actions, the note on the right is left
 * out.
 */
function Heading({ title, relation, children }: HeadingProps) {
  const { tones } = useTheme();
  const { teal } = useHues();
  return (
    <View style={styles.heading}>
      <Text kind="dialog" bold style={styles.title}>
        {title}
      </Text>
      {children}
      {relation && (
        <View style={styles.relation}>
          <Icon name={relation === 1 ? 'join_inner' : 'join'} size={18} color={teal} />
          <Text style={styles.relationText} color={tones.second}>
            {relation === 1 ? '以下条件同时满足' : '以下条件任一满足'}
          </Text>
        </View>
      )}
    </View>
  );
}

/**
 * In a heading the title keeps its width while the note on the relation may shrink, so on a narrow
 * screen the note wraps and the title stays whole. The automatic left margin pushes that note to
 * the right edge.
 */
const styles = StyleSheet.create({
  name: { padding: 0, marginHorizontal: space.page, marginTop: space.group },
  field: { height: 64, backgroundColor: 'transparent', paddingHorizontal: 16 },
  typed: { fontSize: 18, fontWeight: '700' },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginHorizontal: space.page,
    marginTop: 20,
    marginBottom: -2,
  },
  title: { flexShrink: 0 },
  expand: { flexDirection: 'row', alignItems: 'center' },
  relation: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 'auto' },
  relationText: { flexShrink: 1, fontSize: 13, lineHeight: 18 },
});
