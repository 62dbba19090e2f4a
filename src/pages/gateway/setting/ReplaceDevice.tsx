/*
 * Guides people through swapping a wall panel in two steps: first bind the new one by its button,
 * then pick it from the list and confirm. The list of candidates is refreshed while the page is
 * open, and both steps need at least one candidate to go on. Confirming sends the ids of the old
 * and the new panel. When that is done, the opening page is told, this page closes and a message
 * appears.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { Icon } from '../../../components/art/Icon';
import { SymbolDisc } from '../../../components/art/SymbolDisc';
import { Button } from '../../../components/Button';
import { useHues } from '../../../store/hues';
import { Page } from '../../../components/page/Page';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useSave } from '../../../components/loading/useSave';
import { radius } from '../../../config/look';
import { BottomSafeMargin, deviceHeight, deviceWidth } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { chooseOne } from '../../../utils/choose';
import { sameId } from '../../../utils/ids';
import { Alert, Toast } from '../../../utils/overlays';

/** Moves the functions of a wall panel to a new one that replaces it. */
export default function ReplaceDevice() {
  const { getwayData, callBack } = useParams<'ReplaceDevice'>();
  const { pop } = useNavigation();
  const { colors, tones } = useTheme();
  const { blue } = useHues();
  // The page tells how to bind the new panel: people do that while it's open, so the list is asked for repeatedly.
  const panels = useAnswer('getWifiPanelGateway', { offline: 0 }, { every: 5 });
  const { status, reason, result: candidates = [], reload } = panels;
  // Set by the person's tap on the next button. The page doesn't detect the binding itself; it
  // only requires that the list isn't empty.
  const [isBound, setBound] = useState(false);
  // Keeps the whole record, not a position in the list, so a refresh that reorders the list can't
  // switch the choice to another panel.
  const [chosen, setChosen] = useState<(typeof candidates)[number]>();

  // The opening page is told before this one closes. The message is opened last and not awaited,
  // so the page doesn't wait for people to dismiss it.
  const send = useSave('updateSerialNumber', () => {
    callBack?.();
    pop();
    void Alert.tell('设备更换完成，我们已经将原设备的功能完整的复制到了新的设备中', '我知道了', '更换成功');
  });
  const choose = async () => {
    // By id, since two panels may show the same number.
    const entries = candidates.map(({ id, serialNumber }) => ({ text: serialNumber, value: id }));
    // Passes the id of the earlier choice, so the picker knows the current one when it is opened
    // again.
    const id = await chooseOne('选择设备', entries, chosen?.id);
    // `candidates` is still the list from which the entries were made, even if a refresh arrived
    // while the picker was open. The picked id can therefore be found in it.
    if (id !== undefined) setChosen(candidates.find((each) => sameId(each.id, id)));
  };
  // `id` is the panel being replaced and `newId` the one taking over; swapping them would reverse
  // the direction. Without a choice nothing is sent.
  const replace = () => {
    if (!chosen) return Toast.show('设备序列号不能为空');
    void send({ id: getwayData?.id ?? '', newId: chosen.id });
  };

  // The button depends on `candidates` in both steps. If a refresh empties the list in the second
  // step, the notice replaces the confirm button, though the earlier choice is still held.
  return (
    <Page title="设备更换">
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <View style={styles.page}>
          <SymbolDisc icon="sync" size={deviceWidth * 0.4} color={blue} />
          {isBound ? (
            <>
              <Text kind="row" center>
                {'将 '}
                <Text kind="row" bold color={tones.link}>
                  {getwayData?.name}
                </Text>
                {' 替换为'}
              </Text>
              <Touchable
                onPress={() => void choose()}
                style={[styles.selector, { backgroundColor: colors.themeBg }]}
              >
                <Text
                  kind="row"
                  numberOfLines={1}
                  color={chosen ? undefined : tones.second}
                  style={styles.number}
                >
                  {chosen?.serialNumber ?? '点击选择需要替换的设备'}
                </Text>
                <Icon name="keyboard_arrow_down" size={22} color={tones.quiet} />
              </Touchable>
            </>
          ) : (
            <Text kind="row" center style={styles.tip}>
              请长按新设备上方高亮按钮3秒，以绑定设备
            </Text>
          )}
          <View style={styles.foot}>
            {candidates.length ? (
              <Button
                large
                text={isBound ? '确认更换' : '下一步'}
                onPress={isBound ? replace : () => setBound(true)}
              />
            ) : (
              <Text center color={tones.second}>
                暂无可更换设备
              </Text>
            )}
          </View>
        </View>
      </AnswerArea>
    </Page>
  );
}

/**
 * `foot` is positioned against `page`, which fills the height, so the button stays put when the
 * content above changes between the steps. In `number`, `flex` gives the text the free width and
 * keeps the arrow at the right edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', gap: 24, paddingTop: 48, paddingHorizontal: 24 },
  tip: { lineHeight: 26 },
  selector: {
    alignSelf: 'stretch',
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: radius.card,
    paddingHorizontal: 16,
  },
  number: { flex: 1 },
  foot: { position: 'absolute', left: 24, right: 24, bottom: BottomSafeMargin + deviceHeight * 0.1 },
});
