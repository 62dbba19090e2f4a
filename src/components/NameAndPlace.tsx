import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { TextKind } from '../config/look';
import { useTheme } from '../store/hooks';
import { Text } from './Text';

interface Props {
  name: ReactNode;
  /** Small, after the name. A long name is cut to leave room for it. */
  badge?: ReactNode;
  /** Small, below the name. */
  place?: string | false;
  kind?: TextKind;
  bold?: boolean;
  color?: string;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
}

/** A thing's name, and below it its place or another detail. Takes the width that a row has left. */
export function NameAndPlace({ name, badge, place, bold = true, numberOfLines = 2, style, ...look }: Props) {
  const { tones } = useTheme();
  const title = (
    <Text bold={bold} numberOfLines={numberOfLines} style={badge ? styles.cut : undefined} {...look}>
      {name}
    </Text>
  );
  return (
    <View style={[styles.texts, style]}>
      {badge ? (
        <View style={styles.line}>
          {title}
          {badge}
        </View>
      ) : (
        title
      )}
      {place ? (
        <Text kind="caption" numberOfLines={1} color={tones.second}>
          {place}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  // Vertical padding, so that a row grows when the name takes two lines.
  texts: { flex: 1, paddingVertical: 9 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  cut: { flexShrink: 1 },
});
