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
 * A card of rows with lines between them. Conditions stand in the JSX; without a row it draws nothing.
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
        {/* Each row draws the line above it; that of the first one is cut off here. */}
        <View style={styles.rows}>{children}</View>
      </Card>
    </>
  );
}

/** The line above a row: `left` is where it begins. */
export function RowLine({ left = 16 }: { left?: number }) {
  const { tones } = useTheme();
  return <View pointerEvents="none" style={[styles.line, { left, backgroundColor: tones.line }]} />;
}

/** For a row that its screen draws itself. */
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
  /** Stands before the label. */
  picture?: ReactNode;
  /** What is set now; texts of another look go between the tags. */
  value?: string;
  /** Stands there until something is set. */
  placeholder?: string;
  /** Takes the value away; its control stands beside it. */
  onClear?: () => void;
}

/** Shows a setting, and leads to it with `onPress`. */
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
  // Beside the row, not in it: screen readers reach nothing inside a button.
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

/** Does something at once. */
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
  /** It deletes, disables or leaves. */
  danger?: boolean;
}

/** Below the rows, in a card of its own: does something with the whole that they belong to. */
export function CardButton({ label, danger, onPress }: CardButtonProps) {
  const { colors } = useTheme();
  return (
    <Card style={styles.card}>
      <Touchable onPress={onPress} style={[styles.row, styles.button]}>
        <Text kind="row" bold color={danger ? colors.red : undefined} style={danger && styles.danger}>
          {label}
        </Text>
      </Touchable>
    </Card>
  );
}

interface SwitchRowProps extends Pick<ComponentProps<typeof SwitchButton>, 'value' | 'onPress'> {
  label: string;
  /** Says what it is for. */
  explain?: () => void;
  /** A tap anywhere in the row switches. */
  isWide?: boolean;
}

/** The switch moves when the new value comes. */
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
  /** Stands behind what is typed. */
  unit?: string;
}

/** A text that is typed in its row: at its right end, or with `textAlign="left"` straight after its label. */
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
  /** Stands there while nothing is set. */
  placeholder?: string;
}

/** A `Row` for what may be long: it stands below its label and takes the lines that it needs. */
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

/** A `FieldRow` for what may be long; with `multiline` it grows while typed. A tap on the label edits, too. */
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
  /** Says more about the choice than the mark in its place. */
  detail?: string;
}

/** One of a few settings that exclude each other. */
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
  /** Under the label, which then is bold. */
  second?: string;
  /** It stays as it is: a tap can only say why. */
  fixed?: boolean;
}

/** One of many that can be chosen. */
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
  // Twelve characters: four weekdays with their commas, so that none of them is broken.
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
  danger: { fontSize: 19, lineHeight: 26 },
});
