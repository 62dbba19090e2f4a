import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import type { CloudAnswer } from '../../network/callCloud';
import { BottomSafeMargin } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { Icon } from '../art/Icon';
import { Button } from '../Button';
import { ConfirmRow } from '../ConfirmRow';
import { Page } from './Page';
import { Text } from '../Text';

interface Props<Thing, Check> {
  title?: string;
  /** The text for this number of affected things. */
  warning: (count: number) => string;
  /** The text of the button that acts, once the person has confirmed the warning. */
  verb: string;
  /** The affected things, as the cloud listed them before the page opened. */
  known: readonly Thing[];
  row: (thing: Thing) => ReactNode;
  /** Keys for the things and their uses: a key that wasn't shown yet must be confirmed, too. */
  partsOf: (thing: Thing) => string[];
  /**
   * Sends the action again. The cloud carries it out if nothing is affected any more; otherwise it answers code 1000
   * with the affected things. Without an answer, the person already knows why.
   */
  ask?: () => Promise<Check | undefined>;
  /** Carries the action out regardless of what `ask` has listed. */
  confirm: (check: Check) => unknown;
  onDone: () => void;
}

/** Shows what else an action would affect, and lets the person confirm it. */
export function ConsequencesPage<Thing, Check extends CloudAnswer<unknown>>(props: Props<Thing, Check>) {
  const { title, warning, verb, known, row, partsOf, ask, confirm, onDone } = props;
  const { colors, tones } = useTheme();
  const [isConfirmed, setConfirmed] = useState(false);
  const [things, show] = useState(known);
  /** Asks again first: others may have built new scenes or automations on these things since the page opened. */
  const act = async () => {
    const check = await ask?.();
    if (!check) return;
    if (check.ok) return onDone();
    if (Number(check.code) !== 1000) return;
    const now = (check.result as Thing[] | undefined) ?? [];
    const seen = things.flatMap(partsOf);
    if (now.flatMap(partsOf).every((part) => seen.includes(part))) return confirm(check);
    show(now);
    setConfirmed(false);
    Toast.show('关联内容有变化，请再次确认', 2000);
  };
  return (
    <Page
      backTitle={title}
      hiddenBorder
      scroll
      footer={
        <View style={[styles.footer, { backgroundColor: colors.themeBaseBg }]}>
          <ConfirmRow
            center
            text="已确认上述操作"
            isOn={isConfirmed}
            onPress={() => setConfirmed(!isConfirmed)}
          />
          <Button large text={verb} disabled={!isConfirmed} onPress={() => void act()} />
        </View>
      }
    >
      <View style={styles.warning}>
        <Icon name="warning" filled size={20} color={tones.alarm} />
        <Text bold color={tones.alarm} style={styles.words}>
          {warning(things.length)}
        </Text>
      </View>
      {things.map(row)}
    </Page>
  );
}

const styles = StyleSheet.create({
  warning: { flexDirection: 'row', gap: 8, paddingHorizontal: space.page, paddingTop: 12 },
  words: { flex: 1 },
  footer: { paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
});
