import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { TextKind } from '../config/look';
import { useTheme } from '../store/hooks';
import { Text } from './Text';

interface Props {
  name: ReactNode;
  /** Small, below the name. */
  place?: string | false;
  kind?: TextKind;
  bold?: boolean;
  color?: string;
  numberOfLines?: number;
  style?: StyleProp<ViewStyle>;
}

/** What something is called, over where it is or what else tells it from others. It takes the room that a row has left. */
export function NameAndPlace({ name, place, bold = true, numberOfLines = 1, style, ...look }: Props) {
  const { tones } = useTheme();
  return (
    <View style={[styles.texts, style]}>
      <Text bold={bold} numberOfLines={numberOfLines} {...look}>
        {name}
      </Text>
      {place ? (
        <Text kind="caption" numberOfLines={1} color={tones.second}>
          {place}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({ texts: { flex: 1 } });
