/*
 * Shows the alert overlay: an optional title, an optional message that scrolls if it is long, and
 * a row or column of buttons. Pressing a button closes the overlay with its position in `buttons`,
 * which is how the caller learns the choice. A tap on the backdrop closes without a position,
 * unless `mustAnswer` is set.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import { useTheme } from '../../store/hooks';
import type { Overlay } from '../../utils/overlays';
import { Button } from '../Button';
import { Text } from '../Text';
import { Layer } from './Layer';

export function AlertView({ open, options, close }: Overlay<'alert'>) {
  const { colors, tones } = useTheme();
  const { title, buttons = [{ text: '确定' }], mustAnswer } = options;
  // Trailing line breaks would make a single line count as several: "a\n" is cut to "a" and stays
  // centered.
  const message = options.message?.trimEnd();
  const marked = buttons.findIndex(({ primary }) => primary);
  // The first button marked `primary` stands out, or else the last one. With three unmarked
  // buttons, `findIndex` gives -1 and position 2 is chosen. In a column, which is reversed, that
  // one is on top.
  const acting = marked >= 0 ? marked : buttons.length - 1;
  return (
    <Layer open={open} from="center" onBackdrop={mustAnswer ? undefined : close}>
      <View
        role="alertdialog"
        aria-label={title}
        style={[styles.box, { backgroundColor: colors.themeBg }, tones.hairline]}
      >
        {title ? (
          <Text kind="dialog" bold center>
            {title}
          </Text>
        ) : null}
        {message ? (
          <ScrollView style={styles.message}>
            {/* Texts with several lines, such as lists, are aligned to the left. */}
            <Text center={!message.includes('\n')} color={tones.second}>
              {message}
            </Text>
          </ScrollView>
        ) : null}
        <View style={[styles.buttons, buttons.length > 2 && styles.column]}>
          {buttons.map(({ text }, position) => (
            <Button
              key={text}
              text={text}
              quiet={position !== acting}
              onPress={() => close(position)}
              style={buttons.length > 2 ? undefined : styles.half}
            />
          ))}
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  box: { width: 300, maxHeight: '80%', borderRadius: radius.alert, padding: 20, paddingTop: 24 },
  message: { flexGrow: 0, marginTop: 8 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 20 },
  column: { flexDirection: 'column-reverse' },
  half: { flex: 1 },
});
