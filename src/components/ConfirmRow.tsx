import { StyleSheet } from 'react-native';
import { Text } from './Text';
import { Tick } from './Tick';
import { Touchable } from './Touchable';

interface Props {
  text: string;
  isOn: boolean;
  onPress: () => void;
  /** Centered above a button, instead of at the left under a field. */
  center?: boolean;
}

/** A checkbox with its text. */
export function ConfirmRow({ text, isOn, onPress, center }: Props) {
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isOn }}
      onPress={onPress}
      style={[styles.row, center && styles.center]}
    >
      <Tick on={isOn} size={22} />
      <Text>{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: 48, flexDirection: 'row', alignItems: 'center', gap: 8 },
  center: { justifyContent: 'center' },
});
