/*
 * Lets somebody edit the name of a key and hands it back once it is acceptable. The text lives
 * here until then; the button and the keyboard both end in `done`, which calls `onDone` only for a
 * valid name.
 */
import { useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { Field } from '../../../components/form/Field';
import { space } from '../../../config/look';
import { isIOS } from '../../../native/platform';
import { BottomSafeMargin } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';

interface Props {
  /**
   * Only the starting text; a later change of this prop does not replace what was typed.
   */
  name: string;
  onDone: (name: string) => void;
}

/**
 * Counted with `length`, so a character outside the basic Unicode plane, such as many emoji,
 * counts as two.
 */
const longest = 6;

/** A field for the name of a key, above the keyboard, whose "完成" does the same as "确定". */
export function KeyNameBar({ name, onDone }: Props) {
  const { colors, tones } = useTheme();
  const [text, setText] = useState(name);
  // Blank text is no name. Spaces do count towards the length, so two letters followed by five
  // spaces are too long.
  const isName = text.trim() !== '' && text.length <= longest;
  const done = () => {
    // The disabled button does not stop the keyboard's own key, so the check is needed here as
    // well.
    if (isName) onDone(text);
  };
  return (
    <KeyboardAvoidingView behavior={isIOS ? 'padding' : undefined}>
      <View
        role="dialog"
        aria-label="按键名称"
        style={[styles.bar, { backgroundColor: colors.themeBg }, tones.hairline]}
      >
        <Field
          autoFocus
          value={text}
          onChangeText={setText}
          returnKeyType="done"
          returnKeyLabel="完成"
          // Keeps the keyboard open, so that a name that is too long can be shortened.
          submitBehavior="submit"
          onSubmitEditing={done}
          accessibilityLabel="按键名称"
          style={[styles.field, { backgroundColor: tones.well }]}
        />
        <Button text="确定" disabled={!isName} onPress={done} />
      </View>
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: space.page,
    paddingTop: 12,
    paddingBottom: BottomSafeMargin + 12,
  },
  field: { flex: 1, height: 44 },
});
