import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Figure, TextInput } from '../../../components/Text';
import { radius } from '../../../config/look';
import { ColorsLight } from '../../../config/palettes';

interface Props {
  value: string;
  onChange: (code: string) => void;
}

/** Four digits, each in a box. A transparent text field over the row takes them. */
export function CodeBoxes({ value, onChange }: Props) {
  const [isFocused, setFocused] = useState(false);
  const current = isFocused ? Math.min(value.length, 3) : undefined;
  return (
    <View style={styles.row}>
      {[0, 1, 2, 3].map((place) => (
        <View key={place} style={[styles.box, place === current && styles.current]}>
          <Figure size={34}>{value[place]}</Figure>
          {place === current && place === value.length && <View style={styles.caret} />}
        </View>
      ))}
      <TextInput
        // Also scrolls to the boxes, which appear below the edge of a low phone.
        autoFocus
        accessibilityLabel="取件验证码"
        value={value}
        onChangeText={(text) => onChange(text.replace(/\D/g, ''))}
        maxLength={4}
        keyboardType="number-pad"
        caretHidden
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={styles.input}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 12, marginTop: 8 },
  box: {
    width: 56,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    borderWidth: 2,
    borderColor: '#F6F6F6',
    backgroundColor: '#F6F6F6',
  },
  current: { borderColor: ColorsLight.blue, backgroundColor: ColorsLight.white },
  caret: { position: 'absolute', width: 2, height: 30, backgroundColor: ColorsLight.blue },
  // iOS ignores touches on a view that is fully transparent.
  input: { ...StyleSheet.absoluteFill, color: 'transparent', backgroundColor: '#FFFFFF01' },
});
