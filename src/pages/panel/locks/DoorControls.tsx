/*
 * Holds the parts that the door lock pages share: a card of reported facts, large buttons for the
 * states of a door, and the page's layout. The pages pass in plain values and callbacks; nothing
 * here keeps state or sends commands. Colors come from the current theme, except that a chosen
 * button borrows those of the opposite one.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { Card } from '../../../components/Card';
import { Reported } from '../../../components/panel/Reported';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius, space } from '../../../config/look';
import { ColorsDark, ColorsLight } from '../../../config/palettes';
import { BottomSafeMargin } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { useHues } from '../../../store/hues';

interface Fact {
  icon?: IconName;
  /**
   * Also serves as the React key, so two facts in one card must not share a name.
   */
  name: string;
  value: string;
  /** Drawn in red, since somebody should look after it. */
  alarm?: boolean;
}

/** What a lock reports, such as its battery, in a row above its buttons. */
export function DoorFacts({ facts }: { facts: Fact[] }) {
  const { tones } = useTheme();
  return (
    <Card style={styles.facts}>
      {facts.map(({ icon, name, value, alarm }) => (
        <Reported key={name} clear={alarm} style={styles.fact}>
          {icon && <Icon name={icon} size={20} color={tones.quiet} />}
          <Text kind="extra" color={tones.second} style={styles.name}>
            {name}
          </Text>
          <Text bold color={alarm ? tones.alarm : undefined} style={styles.value}>
            {value}
          </Text>
        </Reported>
      ))}
    </Card>
  );
}

/**
 * `chosen` has three cases: `true` and `false` make the button a radio that is checked or not,
 * while leaving it out makes a plain button, for locks that don't mark a current state.
 */
interface ButtonProps {
  text: string;
  icon: IconName;
  /** Whether this is the current state, which is drawn in the colors of the other theme. */
  chosen?: boolean;
  onPress: () => void;
}

/** A button as wide as the page, for one state of a door, such as open. */
export function DoorButton({ text, icon, chosen, onPress }: ButtonProps) {
  const { colors, tones, isDark } = useTheme();
  const { blue } = useHues();
  // In the dark theme a chosen button gets the light palette, and the other way round. An unchosen
  // one keeps the theme's own colors.
  const palette = chosen ? (isDark ? ColorsLight : ColorsDark) : colors;
  return (
    <Touchable
      accessibilityRole={chosen === undefined ? 'button' : 'radio'}
      accessibilityState={{ checked: chosen }}
      onPress={onPress}
      style={[styles.button, { backgroundColor: palette.themeBg }, tones.card]}
    >
      <Text kind="title" bold color={palette.themeText}>
        {text}
      </Text>
      <View style={[styles.disc, { backgroundColor: `${blue}1F` }]}>
        <Icon name={icon} size={36} color={chosen ? palette.themeText : blue} />
      </View>
    </Touchable>
  );
}

/**
 * The buttons have `flex: 1`, so they share the height that this column leaves them, each up to
 * its `maxHeight`. The bottom padding adds 16 to the screen's safe margin.
 */
export const doorPage: ViewStyle = {
  flex: 1,
  gap: space.tile,
  paddingHorizontal: space.page,
  paddingBottom: BottomSafeMargin + 16,
};

/**
 * A fact's name keeps its width while a long value shrinks and wraps, and facts that don't fit
 * side by side move to the next row.
 */
const styles = StyleSheet.create({
  facts: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 8,
    rowGap: 8,
    marginTop: 8,
  },
  fact: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 4 },
  name: { flexShrink: 0 },
  value: { flexShrink: 1 },
  button: {
    flex: 1,
    maxHeight: 172,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 24,
    borderRadius: radius.card,
  },
  disc: { width: 64, height: 64, borderRadius: 32, alignItems: 'center', justifyContent: 'center' },
});
