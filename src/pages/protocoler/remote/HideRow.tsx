import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Text } from '../../../components/Text';
import { Tick } from '../../../components/Tick';
import { Touchable } from '../../../components/Touchable';

interface Props {
  isHidden: boolean;
  /** Hides or shows the key, and returns whether that was done. */
  onPress: (isHidden: boolean) => Promise<boolean>;
}

/** Takes a key off its remote, or brings it back. */
export function HideRow({ onPress, ...key }: Props) {
  const [isHidden, setHidden] = useState(key.isHidden);
  const toggle = async () => {
    Keyboard.dismiss();
    if (await onPress(!isHidden)) setHidden(!isHidden);
  };
  return (
    <Touchable
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isHidden }}
      onPress={() => void toggle()}
      style={styles.row}
    >
      <Text kind="row" style={styles.label}>
        隐藏该按钮
      </Text>
      <Tick on={isHidden} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { height: 52, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  label: { flex: 1 },
});
