/*
 * Draws a page of choices, one row for each entry in the order given, and leaves the effect of a
 * tap to the entry itself. No state is kept here, so the caller decides with each render which
 * kinds are open and which carry a reason against them.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { SymbolDisc } from '../../components/art/SymbolDisc';
import { useHues } from '../../store/hues';
import { Page } from '../../components/page/Page';
import { Rows, RowView } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useTheme } from '../../store/hooks';

/**
 * One choice of the menu. Its `text` is also the React key of the row, so two kinds in a menu must
 * not share it.
 */
export interface MenuKind {
  icon: IconName;
  text: string;
  /** Explains the kind in a few words. */
  tip?: string;
  /** Why it cannot be chosen now. */
  reason?: string;
  /**
   * Not called while `reason` is set, as the row is disabled then.
   */
  onPress: () => void;
}

interface Props {
  title: string;
  heading?: string;
  kinds: MenuKind[];
}

/** The kinds of conditions or of actions that an automation can have. */
export function KindMenu({ title, heading, kinds }: Props) {
  return (
    <Page backTitle={title} hiddenBorder scroll>
      {heading && (
        <Text kind="dialog" bold center style={styles.heading}>
          {heading}
        </Text>
      )}
      <Rows>
        {kinds.map((kind) => (
          <Kind key={kind.text} {...kind} />
        ))}
      </Rows>
    </Page>
  );
}

/**
 * A `reason` does three things together: it blocks the tap, mutes the symbol and the text, and
 * takes the place of the arrow. The tip doesn't depend on it, so a blocked kind still explains
 * itself. An empty reason counts as none.
 */
function Kind({ icon, text, tip, reason, onPress }: MenuKind) {
  const { colors, tones } = useTheme();
  const { blue } = useHues();
  return (
    <RowView style={styles.row}>
      <Touchable
        disabled={Boolean(reason)}
        onPress={onPress}
        style={[styles.kind, tip ? styles.tall : undefined]}
      >
        <SymbolDisc icon={icon} size={40} color={reason ? tones.quiet : blue} />
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text kind="row" bold={!reason} color={reason ? colors.themeTextLight : undefined}>
              {text}
            </Text>
            {reason ? (
              <Text kind="caption" color={tones.second}>
                {reason}
              </Text>
            ) : (
              <Icon name="chevron_right" size={20} color={tones.quiet} />
            )}
          </View>
          {tip && (
            <Text style={styles.tip} color={tones.second}>
              {tip}
            </Text>
          )}
        </View>
      </Touchable>
    </RowView>
  );
}

/**
 * The side padding lies on the touchable `kind` and not on `row`, so that a tap close to the edge
 * of the row counts too.
 */
const styles = StyleSheet.create({
  heading: { marginTop: 28, marginBottom: 8 },
  row: { paddingHorizontal: 0 },
  kind: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, paddingHorizontal: 16 },
  tall: { alignItems: 'flex-start', paddingVertical: 14 },
  texts: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  tip: { fontSize: 13, lineHeight: 18, marginTop: 2, marginRight: 28 },
});
