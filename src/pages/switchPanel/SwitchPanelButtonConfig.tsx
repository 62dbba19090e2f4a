/*
 * Edits how each key of a panel may be pressed, which relay it switches and the pattern they all
 * share. The loaded answer is never changed: edits are kept in state and cover the answer from the
 * first change on. Nothing reaches the cloud until the person saves, which sends the pattern and
 * all keys together.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '../../components/Chip';
import { FootButton } from '../../components/FootButton';
import { Row, Rows, RowView } from '../../components/form/Rows';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { useAnswer } from '../../components/loading/useAnswer';
import { useSave } from '../../components/loading/useSave';
import { Page } from '../../components/page/Page';
import { Figure, Text } from '../../components/Text';
import type { Id } from '../../contract/call';
import type { PanelButtonRecord } from '../../contract/switchPanel/wiredPanel';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { chooseOne } from '../../utils/choose';
import { hasId, sameId, toggleId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { pressesOf, ways } from './presses';

const patterns = [
  { text: '取反', pattern: 1 },
  { text: '闪烁', pattern: 0 },
];

/**
 * Texts, not numbers, because they are compared strictly with what relayOf returns.
 */
const relays = ['1', '2', '3', '4'];

/** The relay of a key, or an empty text if it has none, which panels may report as 0. */
const relayOf = ({ subRelayAddress }: PanelButtonRecord) => String(Number(subRelayAddress) || '');

/** How the keys of a switch panel can be pressed, and which relay each of them switches. */
export default function SwitchPanelButtonConfig() {
  const { deviceData, callBack } = useParams<'SwitchPanelButtonConfig'>();
  const { pop } = useNavigation();
  const deviceId = deviceData?.deviceId ?? '';
  const { status, reason, result, reload } = useAnswer('panelDetail', { deviceId }, { isEdited: true });
  // The state stays undefined until the person chooses, and until then the default shows the
  // loaded pattern.
  const [pattern = result?.pattern, setPattern] = useState<Id>();
  // The first edit stores a copy of the whole list. From then on a newly loaded answer no longer
  // shows through.
  const [buttons = result?.buttons ?? [], setButtons] = useState<PanelButtonRecord[]>();

  // Finds the key by object identity, so button has to come from the same list as buttons. A
  // changed key becomes a new object, while the others keep theirs.
  const change = (button: PanelButtonRecord, fields: Partial<PanelButtonRecord>) =>
    setButtons(buttons.map((each) => (each === button ? { ...each, ...fields } : each)));
  const chooseRelay = async (button: PanelButtonRecord) => {
    // Leaves out relays that any key uses, including this one, so no two keys can be given the
    // same relay here. With keys on 1 and 3, the choice is 空, 2 or 4.
    const free = relays.filter((relay) => !buttons.some((each) => relayOf(each) === relay));
    const entries = free.map((relay) => ({ text: relay, value: relay }));
    const chosen = await chooseOne('选择地址位', [{ text: '空', value: '' }, ...entries]);
    // Undefined means that nothing was chosen and the key stays as it is. 空 has an empty value,
    // which is stored as null and frees the relay for other keys.
    if (chosen !== undefined) change(button, { subRelayAddress: chosen || null });
  };
  const send = useSave(
    'panelBtnsSet',
    () => {
      // callBack runs before this screen closes, so the screen that opened it can react to the
      // saved keys.
      Toast.show('保存成功');
      callBack?.();
      pop();
    },
    { timeout: 60, whenLeft: 'goOn' },
  );
  // Sends just the three fields of a key that can matter for saving, so its name stays out. A key
  // without a pressType is sent with an empty one.
  const save = () => {
    if (!buttons.length) return Toast.show('暂无按键配置');
    // Tests for undefined and not for a falsy value, because 0 is the pattern of 闪烁.
    if (pattern === undefined) return Toast.show('请选择按键类型');
    void send({
      deviceId,
      pattern,
      buttons: buttons.map(({ buttonId, pressType = '', subRelayAddress }) => ({
        buttonId,
        pressType,
        subRelayAddress,
      })),
    });
  };

  // The relay row is left out for a panel whose circuit is 1, but the presses are shown for either
  // kind.
  return (
    <Page
      backTitle="按键配置"
      scroll={status === 'ready'}
      footer={status === 'ready' && <FootButton isFooter text="保存" onPress={save} />}
    >
      <AnswerArea status={status} reason={reason} isEmpty={!buttons.length} onRetry={reload}>
        <Rows>
          <RowView role="radiogroup" aria-label="按键类型" style={styles.pattern}>
            <Text kind="row" style={styles.label}>
              按键类型
            </Text>
            {patterns.map((each) => (
              <Chip
                key={each.text}
                role="radio"
                text={each.text}
                on={sameId(each.pattern, pattern)}
                onPress={() => setPattern(each.pattern)}
                style={styles.chip}
              />
            ))}
          </RowView>
        </Rows>
        {buttons.map((button) => (
          <Rows key={button.buttonId}>
            <RowView>
              <Text kind="row" bold numberOfLines={1} style={styles.label}>
                {button.name}
              </Text>
            </RowView>
            {!sameId(result?.circuit, 1) && (
              <Row label="继电器地址" onPress={() => void chooseRelay(button)}>
                <Figure size={20}>{relayOf(button)}</Figure>
              </Row>
            )}
            <RowView role="group" aria-label={`${button.name}按键交互`} style={styles.presses}>
              <Text kind="row" style={styles.above}>
                按键交互
              </Text>
              {ways.map((way, press) => {
                // pressType is a text of positions in ways, joined by commas: with the first and
                // third way on, it holds 0 and 2. Reordering ways would therefore change the
                // meaning of saved keys, and of the badges in SwitchList.
                const presses = pressesOf(button);
                return (
                  <Chip
                    key={way}
                    role="checkbox"
                    text={way}
                    on={hasId(presses, press)}
                    onPress={() => change(button, { pressType: toggleId(presses, String(press)).join() })}
                    style={styles.press}
                  />
                );
              })}
            </RowView>
          </Rows>
        ))}
        <View style={styles.end} />
      </AnswerArea>
    </Page>
  );
}

/**
 * The full width of above pushes the chips onto the next line, where flex: 1 shares the space
 * equally among them.
 */
const styles = StyleSheet.create({
  pattern: { minHeight: 68 },
  label: { flex: 1 },
  chip: { width: 80 },
  presses: { flexWrap: 'wrap', paddingTop: 12, paddingBottom: 16 },
  above: { width: '100%', marginBottom: 4 },
  press: { flex: 1, paddingHorizontal: 4 },
  end: { height: 12 },
});
