/*
 * Asks for one line of text in a dialog. The typed text lives in local state until the person
 * confirms. It then passes the caller's `check`, and `close` hands it over. A tap on the backdrop
 * closes without a text.
 */
import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { isIOS } from '../../native/platform';
import { Toast, type Overlay } from '../../utils/overlays';
import { Button } from '../Button';
import { Text, TextInput } from '../Text';
import { Layer } from './Layer';

export function InputView({ open, options, close }: Overlay<'input'>) {
  const { colors, tones } = useTheme();
  // `placeholder` and `maxLength` have separate defaults that both speak of 8 characters. A caller
  // that sets another length should pass a fitting placeholder too, or the hint still says 8.
  const {
    title,
    value = '',
    placeholder = '最多不超过8个字',
    maxLength = 8,
    keyboardType,
    confirmText = '确定',
    check,
  } = options;
  // `value` only seeds the state, so a later change of the options doesn't overwrite what was
  // typed.
  const [text, setText] = useState(value);
  // What `check` returns is shown as a toast, and the dialog stays open with its text for
  // correction. Text of mere spaces keeps the button disabled, but otherwise the text is passed on
  // as typed: " ab " keeps its spaces.
  const confirm = () => {
    const problem = check?.(text);
    if (problem) Toast.show(problem);
    else close(text);
  };
  return (
    <Layer open={open} from="center" onBackdrop={close}>
      <KeyboardAvoidingView behavior="position" enabled={isIOS}>
        <View
          role="dialog"
          aria-label={title}
          style={[styles.box, { backgroundColor: colors.themeBg }, tones.hairline]}
        >
          {title ? (
            <Text kind="dialog" bold center>
              {title}
            </Text>
          ) : null}
          <TextInput
            autoFocus
            value={text}
            onChangeText={setText}
            placeholder={placeholder}
            maxLength={maxLength}
            keyboardType={keyboardType}
            returnKeyType="done"
            clearButtonMode="while-editing"
            style={[styles.input, { backgroundColor: tones.well }]}
          />
          <View style={styles.buttons}>
            <Button text="取消" quiet onPress={close} style={styles.half} />
            <Button text={confirmText} disabled={!text.trim()} onPress={confirm} style={styles.half} />
          </View>
        </View>
      </KeyboardAvoidingView>
    </Layer>
  );
}

const styles = StyleSheet.create({
  box: { width: 300, borderRadius: radius.alert, padding: 20, paddingTop: 24 },
  input: { height: 48, marginTop: 16, borderRadius: radius.card, paddingHorizontal: 16 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 20 },
  half: { flex: 1 },
});
