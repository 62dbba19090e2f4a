/*
 * Shows text in a scrolling box of fixed height, which can itself sit in a scrolling page; the
 * text can be selected for copying.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { radius, space } from '../../config/look';
import { deviceHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Text } from '../Text';

/** The text that a console has received. `height`: its share of the screen. */
export function Received({ text, height = 0.3 }: { text: string; height?: number }) {
  const { colors, tones } = useTheme();
  return (
    <ScrollView
      nestedScrollEnabled
      style={[styles.box, { height: deviceHeight * height, backgroundColor: colors.themeBg }]}
    >
      <Text selectable color={tones.second}>
        {text}
      </Text>
    </ScrollView>
  );
}

/**
 * A ScrollView grows to fill its parent by default. `flexGrow: 0` keeps it at the computed height,
 * for example 240 on a screen 800 high with the default share of 0.3.
 */
const styles = StyleSheet.create({
  box: {
    flexGrow: 0,
    marginHorizontal: space.page,
    marginTop: space.group,
    padding: 16,
    borderRadius: radius.card,
  },
});
