import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { LevelControl, type LevelControlProps } from '../../../components/panel/LevelControl';
import { Reported } from '../../../components/panel/Reported';
import { Figure, Text } from '../../../components/Text';
import { useTheme } from '../../../store/hooks';

interface Props extends LevelControlProps {
  /** The value beside the label; "-" while it is unknown. */
  figure?: { value?: number; unit: string };
  /** A further control beside the value. */
  children?: ReactNode;
}

/** A labeled slider for one attribute of a lamp, such as its brightness. */
export function LampLevel({ figure, children, ...control }: Props) {
  const { colors, tones } = useTheme();
  const color = control.off ? colors.themeTextLight : undefined;
  return (
    <View>
      <View style={styles.line}>
        <Text color={color ?? tones.second}>{control.label}</Text>
        {figure && (
          <Reported>
            <Figure size={32} unit={figure.unit} color={color}>
              {figure.value ?? '-'}
            </Figure>
          </Reported>
        )}
        {children}
      </View>
      <LevelControl {...control} />
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 36, flexDirection: 'row', alignItems: 'center', gap: 16 },
});
