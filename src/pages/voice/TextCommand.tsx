/*
 * Lays a text field over the voice page and edits the assistant's line directly, with no copy of
 * its own. Whether the field is visible is part of that same line, so closing it and typing in it
 * both go through setLine. A tap beside the field closes it, and the keyboard's send key hands
 * over to the assistant.
 */
import { Keyboard, Pressable, StyleSheet, View } from 'react-native';
import { Text, TextInput } from '../../components/Text';
import { radius, space } from '../../config/look';
import { NavigationBarHeight, StatusBarHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { nightVeil } from './NightPage';
import type { Assistant } from './useAssistant';

/** A field to type a command, or to correct one that was misunderstood. */
export function TextCommand({ assistant: { line, setLine, send } }: { assistant: Assistant }) {
  const { colors } = useTheme();
  const hide = () => {
    Keyboard.dismiss();
    // Only the visibility changes; the text stays in the line.
    setLine({ ...line, isOpen: false });
  };
  // The veil comes before the field, so it lies beneath it and receives only the taps that miss
  // it.
  return (
    <View style={styles.view}>
      <Pressable accessibilityLabel="收起" onPress={hide} style={styles.veil} />
      <Text kind="extra" center color="rgba(255,255,255,0.8)">
        您可以通过编辑文字来发送命令
      </Text>
      <View style={[styles.field, { backgroundColor: colors.themeBg }]}>
        <TextInput
          autoFocus
          accessibilityLabel="指令"
          value={line.text}
          onChangeText={(text) => setLine({ ...line, text })}
          returnKeyType="send"
          returnKeyLabel="发送"
          submitBehavior="submit"
          onSubmitEditing={() => {
            // With an empty line, send only shows a message and leaves the field open, so the
            // keyboard stays up as well.
            if (line.text) Keyboard.dismiss();
            send();
          }}
          style={styles.input}
        />
      </View>
    </View>
  );
}

/**
 * The top padding places the field below both bars, high on the screen, where the keyboard is less
 * likely to cover it.
 */
const styles = StyleSheet.create({
  view: {
    ...StyleSheet.absoluteFill,
    gap: 12,
    paddingTop: StatusBarHeight + NavigationBarHeight + 100,
    paddingHorizontal: space.page,
  },
  veil: { ...StyleSheet.absoluteFill, backgroundColor: nightVeil },
  field: { borderRadius: radius.round, paddingHorizontal: 20 },
  input: { height: 52 },
});
