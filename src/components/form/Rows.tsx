import { Children, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { radius, space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { Card } from '../Card';
import { Field } from './Field';
import { SwitchButton } from '../SwitchButton';
import { NameAndPlace } from '../NameAndPlace';
import { Text } from '../Text';
import { Tick } from '../Tick';
import { Touchable, type TouchableProps } from '../Touchable';

/**
 * A card of rows with lines between them. Rows can be conditional; without any row the card isn't drawn.
 *
 *     <Rows>
 *       <Row label="定时" value="2个" onPress={…} />
 *       {canHide && <SwitchRow label="隐藏设备" value={isHidden} onPress={…} />}
 *     </Rows>
 */
export function Rows({ title, children }: { title?: string; children: ReactNode }) {
  const { tones } = useTheme();
  if (!Children.toArray(children).length) return null;
  return (
    <>
      {title && (
        <Text kind="extra" color={tones.second} style={styles.title}>
          {title}
        </Text>
      )}
      <Card style={styles.card}>
        {/* Each row draws a line above itself. This view hides the first one. */}
        <View style={styles.rows}>{children}</View>
      </Card>
    </>
  );
}

/** The line above a row. `left` is where it starts. */
export function RowLine({ left = 16 }: { left?: number }) {
  const { tones } = useTheme();
  return <View pointerEvents="none" style={[styles.line, { left, backgroundColor: tones.line }]} />;
}

/** The frame of a row with custom content. */
export function RowView({ style, children, ...rest }: ViewProps) {
  return (
    <View style={[styles.row, style]} {...rest}>
      <RowLine />
      {children}
    </View>
  );
}

interface RowProps extends Omit<TouchableProps, 'style'> {
  label: string;
  /** Shown before the label. */
  picture?: ReactNode;
  /** The current setting. For a text with another style, use `children`. */
  value?: string;
  /** Shown while nothing is set. */
  placeholder?: string;
  /** Clears the value. Adds a button for it beside the row. */
  onClear?: () => void;
}

/** Shows a setting. With `onPress`, a tap opens it. */
export function Row({ label, picture, value, placeholder, children = value, onClear, ...rest }: RowProps) {
  const { colors, tones } = useTheme();
  const isSet = children !== undefined && children !== '';
  const row = (
    <Touchable disabled={!rest.onPress} {...rest} style={styles.row}>
      <RowLine />
      {picture}
      <Text kind="row" numberOfLines={2} style={styles.label}>
        {label}
      </Text>
      <Text
        kind="extra"
        numberOfLines={2}
        color={isSet ? tones.second : colors.themeTextLight}
        style={[styles.value, onClear && styles.cleared]}
      >
        {isSet ? children : placeholder}
      </Text>
      {rest.onPress && <Icon name="chevron_right" size={20} color={tones.quiet} />}
    </Touchable>
  );
  if (!onClear) return row;
  // Beside the row instead of inside, since screen readers can't reach a button within a button.
  return (
    <View>
      {row}
      <Touchable label={`清空${label}`} onPress={onClear} style={styles.clear}>
        <Icon name="cancel" size={18} color={tones.quiet} filled />
      </Touchable>
    </View>
  );
}

interface ActionRowProps extends Pick<TouchableProps, 'onPress'> {
  label: string;
  verb: string;
}

/** A row with a text button that acts at once. */
export function ActionRow({ label, verb, onPress }: ActionRowProps) {
  const { tones } = useTheme();
  return (
    <Touchable onPress={onPress}>
      <RowView>
        <Text kind="row" numberOfLines={2} style={styles.name}>
          {label}
        </Text>
        <Text kind="extra" color={tones.link}>
          {verb}
        </Text>
      </RowView>
    </Touchable>
  );
}

interface CardButtonProps extends Pick<TouchableProps, 'onPress'> {
  label: string;
  /** For deleting, disabling or leaving. */
  danger?: boolean;
}

/** A button in a card of its own below the rows, for the whole thing that they describe. */
export function CardButton({ label, danger, onPress }: CardButtonProps) {
  const { colors } = useTheme();
  return (
    <Card style={styles.card}>
      <Touchable onPress={onPress} style={[styles.row, styles.button]}>
        <Text kind="row" bold color={danger ? colors.red : undefined}>
          {label}
        </Text>
      </Touchable>
    </Card>
  );
}

interface SwitchRowProps extends Pick<ComponentProps<typeof SwitchButton>, 'value' | 'onPress'> {
  label: string;
  /** Shows what the switch is for. */
  explain?: () => void;
  /** Lets a tap anywhere in the row switch it. */
  isWide?: boolean;
}

/** A row with a switch, which moves only when `value` changes. */
export function SwitchRow({ label, value, onPress, explain, isWide }: SwitchRowProps) {
  const { tones } = useTheme();
  return (
    <RowView>
      <Text kind="row" numberOfLines={2} style={explain ? styles.explained : styles.name}>
        {label}
      </Text>
      {explain && (
        <Touchable label={`${label}说明`} onPress={explain} hitSlop={12} style={styles.name}>
          <Icon name="help" size={18} color={tones.quiet} />
        </Touchable>
      )}
      <SwitchButton
        label={label}
        value={value}
        onPress={onPress}
        style={isWide ? styles.wideSwitch : styles.switch}
      />
    </RowView>
  );
}

interface FieldRowProps extends ComponentProps<typeof Field> {
  label: string;
  /** Shown after the typed text. */
  unit?: string;
}

/** A row with a text field at its right end, or directly after the label with `textAlign="left"`. */
export function FieldRow({ label, unit, textAlign = 'right', ...field }: FieldRowProps) {
  const { tones } = useTheme();
  const isBeside = textAlign === 'left';
  return (
    <RowView>
      <Text kind="row" color={isBeside ? tones.second : undefined} style={isBeside && styles.beside}>
        {label}
      </Text>
      <Field accessibilityLabel={label} textAlign={textAlign} {...field} style={styles.field} />
      {unit && <Text kind="row">{unit}</Text>}
    </RowView>
  );
}

interface LongRowProps extends Omit<TouchableProps, 'children' | 'style'> {
  label: string;
  value: string;
  /** Shown while nothing is set. */
  placeholder?: string;
}

/** A `Row` for long texts, which are shown below the label and may take several lines. */
export function LongRow({ label, value, placeholder, ...rest }: LongRowProps) {
  const { colors, tones } = useTheme();
  return (
    <Touchable disabled={!rest.onPress} {...rest} style={[styles.row, styles.long]}>
      <RowLine />
      <View style={styles.longText}>
        <Text style={styles.above} color={tones.second}>
          {label}
        </Text>
        <Text style={styles.below} color={value ? undefined : colors.themeTextLight}>
          {value || placeholder}
        </Text>
      </View>
      {rest.onPress && <Icon name="chevron_right" size={20} color={tones.quiet} />}
    </Touchable>
  );
}

/** A `FieldRow` for long texts. With `multiline` it grows while typing. A tap on the label also focuses the field. */
export function LongFieldRow({
  label,
  ...field
}: Omit<ComponentProps<typeof Field>, 'style'> & { label: string }) {
  const { tones } = useTheme();
  return (
    <RowView style={styles.long}>
      <Field accessibilityLabel={label} {...field} style={styles.longField} inputStyle={styles.longInput} />
      <View pointerEvents="none" style={styles.longLabel}>
        <Text style={styles.above} color={tones.second}>
          {label}
        </Text>
      </View>
    </RowView>
  );
}

interface ChoiceRowProps extends Pick<TouchableProps, 'onPress'> {
  label: string;
  on: boolean;
  /** Details of the choice, shown in place of the check mark. */
  detail?: string;
}

/** One of a few settings of which only one can be on. */
export function ChoiceRow({ label, on, detail, onPress }: ChoiceRowProps) {
  const { tones } = useTheme();
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: on }}
      onPress={onPress}
      style={styles.row}
    >
      <RowLine />
      <Text kind="row" numberOfLines={2} style={styles.name}>
        {label}
      </Text>
      {on &&
        (detail ? (
          <Text kind="extra" color={tones.link} style={styles.detail}>
            {detail}
          </Text>
        ) : (
          <Icon name="check" size={22} color={tones.link} />
        ))}
    </Touchable>
  );
}

interface TickRowProps extends Omit<TouchableProps, 'children' | 'style'> {
  label: string;
  on: boolean;
  picture?: ReactNode;
  /** Shown below the label, which is then bold. */
  second?: string;
  /** The choice can't be changed; a tap can only say why. */
  fixed?: boolean;
}

/** One of several entries that can be selected together. */
export function TickRow({ label, on, picture, second, fixed, ...rest }: TickRowProps) {
  const { tones } = useTheme();
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityState={{ checked: on }}
      {...rest}
      style={[styles.row, picture !== undefined && styles.tall]}
    >
      <RowLine />
      {picture}
      <NameAndPlace
        kind="row"
        name={label}
        place={second}
        bold={picture !== undefined && !fixed}
        color={fixed ? tones.second : undefined}
      />
      <View style={fixed && styles.faint}>
        <Tick on={on} />
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 20, marginHorizontal: 32, marginBottom: -4 },
  card: { padding: 0, marginHorizontal: space.page, marginTop: space.group },
  rows: { borderRadius: radius.card, overflow: 'hidden' },
  line: { position: 'absolute', top: -1, right: 16, height: 1 },
  row: { minHeight: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16, gap: 8 },
  tall: { minHeight: 64, gap: 12 },
  label: { flexShrink: 0, maxWidth: '60%' },
  value: { flex: 1, textAlign: 'right' },
  cleared: { marginRight: 26 },
  clear: {
    position: 'absolute',
    right: 34,
    top: 0,
    bottom: 0,
    width: 44,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { flex: 1, minWidth: 0 },
  explained: { flexShrink: 1 },
  switch: { alignSelf: 'stretch', justifyContent: 'center' },
  wideSwitch: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingRight: 16,
  },
  // Wide enough for twelve characters: four weekdays with commas, so that no weekday is broken.
  detail: { maxWidth: 172, textAlign: 'right' },
  beside: { width: 64 },
  field: { flex: 1, height: 52, backgroundColor: 'transparent', paddingHorizontal: 0 },
  long: { minHeight: 68 },
  above: { fontSize: 13, lineHeight: 20 },
  below: { fontSize: 16, lineHeight: 24 },
  longText: { flex: 1, paddingVertical: 12 },
  longLabel: { position: 'absolute', top: 12, left: 16 },
  longField: { flex: 1, height: 'auto', backgroundColor: 'transparent', paddingHorizontal: 0 },
  longInput: { height: 'auto', minHeight: 68, paddingTop: 33, paddingBottom: 13 },
  button: { justifyContent: 'center' },
  faint: { opacity: 0.4 },
});
