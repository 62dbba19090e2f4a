/*
 * Draws a rounded button from a text and a press handler. It holds no value itself: the caller
 * passes a new `text` after a change.
 */
import { StyleSheet } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { Text } from '../Text';
import { Touchable, type TouchableProps } from '../Touchable';

/** Shows a chosen value. A tap opens the wheel that changes it. */
export function ChoiceButton({ text, ...rest }: Pick<TouchableProps, 'onPress'> & { text: string }) {
  const { colors, tones } = useTheme();
  return (
    <Touchable {...rest} style={[styles.button, { backgroundColor: colors.themeBg }]}>
      <Text numberOfLines={1} style={styles.text}>
        {text}
      </Text>
      <Icon name="keyboard_arrow_down" size={20} color={tones.second} />
    </Touchable>
  );
}

/**
 * A long text is cut off at 90% of the parent's width, and since only the text shrinks, the arrow
 * stays whole.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: 'center',
    maxWidth: '90%',
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    borderRadius: 18,
    paddingLeft: 16,
    paddingRight: 12,
  },
  text: { flexShrink: 1 },
});
