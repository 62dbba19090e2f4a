import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Icon, type IconName } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

interface Props {
  buttons: { icon: IconName; text: string; onPress: () => void }[];
  /** Of the symbols; the discs take a shade of it. */
  color?: string;
  disc?: string;
}

/** Round buttons with a word under them: open, pause, close, or the modes of a device. */
export function MotionButtons({ buttons, color, disc }: Props) {
  const { colors, tones } = useTheme();
  return (
    <View style={styles.row}>
      {buttons.map(({ icon, text, onPress }) => (
        <Touchable key={text} label={text} onPress={onPress} style={styles.button}>
          <View style={[styles.disc, { backgroundColor: disc ?? tones.well }]}>
            <Icon name={icon} size={24} color={color ?? colors.themeText} />
          </View>
          <Text>{text}</Text>
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-around' },
  button: { width: 80, alignItems: 'center', gap: 8 },
  disc: { width: 56, height: 56, borderRadius: 28, alignItems: 'center', justifyContent: 'center' },
});
