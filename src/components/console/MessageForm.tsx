/*
 * Holds a draft of up to 200 characters in its own state and hands it to `onSend` when the button
 * is pressed. The parent sees nothing of the draft before that.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { radius, space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { Button } from '../Button';
import { TextInput } from '../Text';

/** A field for a text to send. An empty text isn't sent. */
export function MessageForm({ onSend }: { onSend: (text: string) => void }) {
  const { colors } = useTheme();
  const [text, setText] = useState('');
  // The keyboard closes even when there is nothing to send. The draft isn't cleared afterwards, so
  // the same text can be sent again. It isn't trimmed either: a single space counts as text.
  const send = () => {
    Keyboard.dismiss();
    if (text) onSend(text);
  };
  return (
    <View style={[styles.card, { backgroundColor: colors.themeBg }]}>
      <TextInput
        value={text}
        onChangeText={setText}
        placeholder="请输入发送的文字"
        maxLength={200}
        multiline
        returnKeyLabel="换行"
        autoCapitalize="none"
        autoCorrect={false}
        style={styles.input}
      />
      <Button text="发送" onPress={send} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, marginHorizontal: space.page, marginTop: space.group, padding: 16 },
  input: { height: 88, marginBottom: 12, textAlignVertical: 'top' },
});
