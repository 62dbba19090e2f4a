/*
 * Lists the extra names of one device or scene, as `labelList` returns them, and lets the user add
 * or delete them. Adding and deleting both pass through `send`, which posts `addLabels` and, once
 * accepted, reloads the list and runs the opener's `callBack`. A new name is typed on the `ReName`
 * page, which hands it to `add`. A name that is already taken leads to a question, and a yes sends
 * the change again as a takeover.
 */
import { StyleSheet } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { GoAddButton, ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import type { BodyOf } from '../../contract';
import { useTheme } from '../../store/hooks';
import { Alert, Toast } from '../../utils/overlays';

/** Further names of a device or a scene, mainly for voice control. */
export default function SettingOtherName() {
  useWithoutVoiceButton();
  const { title, id: iid = '', type = 2, callBack } = useParams<'SettingOtherName'>();
  const { push, closeAbove } = useNavigation();
  const { colors, tones } = useTheme();
  // `names` is an empty list until there is a result, so the code below can read its length and
  // map it at any time.
  const { status, reason, result: names = [], reload } = useAnswer('labelList', { iid, type });

  // `iid` has two meanings here: with type 3 it is the id of the name to delete, otherwise the id
  // of the device or scene that gets the name. A deletion has no `remarks`, and a refused one asks
  // no question.
  const send = async (change: BodyOf<'addLabels'>) => {
    const isNew = change.type !== 3;
    const answer = await callCloud('addLabels', change, {
      spinner: true,
      expected: isNew ? 1000 : undefined,
    });
    if (answer.ok) {
      reload();
      callBack?.();
      Toast.show(isNew ? '添加成功' : '删除成功');
    } else if (isNew && Number(answer.code) === 1000) {
      // Another device or scene has that name already.
      const question = `‘${change.remarks}’ 该别名已存在，是否覆盖该别名？`;
      // The repeated body differs in its type alone: { type: 1, iid: 7, remarks: '关灯' } goes out
      // again as { type: 4, iid: 7, remarks: '关灯' }. Since 4 is not 3, it still counts as an
      // addition and ends with the same message. A no leaves the list as it is and does not run
      // `callBack`.
      if (await Alert.confirm(question, '覆盖')) await send({ ...change, type: 4 });
    }
  };
  // The editor closes before the name is checked, so the message about an empty name appears on
  // this screen. `trim` serves the check alone; the name is sent as it was typed.
  const add = (remarks: string) => {
    // False for the second tap of a double tap, which must not add the name again.
    if (!closeAbove()) return;
    if (remarks.trim()) void send({ type, iid, remarks });
    else Toast.show('名称不能为空');
  };
  const openEditor = () => push('ReName', { title: '添加别名', callBack: add });

  return (
    <Page
      backTitle={title}
      hiddenBorder
      scroll={names.length > 0}
      buttonArrays={[{ text: '添加', onPress: openEditor }]}
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        {names.map(({ id, name }, index) => (
          <Card key={id} style={styles.card}>
            <Figure size={18} color={tones.second}>
              {index + 1}
            </Figure>
            <Text kind="row" bold style={styles.name}>
              {name}
            </Text>
            <Touchable
              label={`删除${name}`}
              onPress={() => void send({ type: 3, iid: id })}
              style={styles.remove}
            >
              <Icon name="cancel" filled size={20} color={colors.red} />
            </Touchable>
          </Card>
        ))}
        {names.length === 0 && (
          <ListNoContent picture="noRecord" text="暂无别名">
            <GoAddButton text="添加别名" onPress={openEditor} />
          </ListNoContent>
        )}
      </AnswerArea>
    </Page>
  );
}

/**
 * The card has no vertical or right padding, so the stretched delete button can be touched over
 * the full height of the row and up to its edge.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 0,
    paddingRight: 0,
    marginHorizontal: space.page,
    marginTop: space.row,
  },
  name: { flex: 1, paddingVertical: 12 },
  remove: { alignSelf: 'stretch', width: 52, alignItems: 'center', justifyContent: 'center' },
});
