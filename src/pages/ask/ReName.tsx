/*
 * Shows a field filled with the current name and gives the edited text to `callBack`, from the
 * save button or from the keyboard's done key. It doesn't leave the screen itself: that is up to
 * `callBack`.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Field } from '../../components/form/Field';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';

/** Edits one name and hands it back. */
export default function ReName() {
  const { title, name = '', maxLength, isAllowEmpty, subTips, callBack } = useParams<'ReName'>();
  const { tones } = useTheme();
  // `name` only sets the first value; a later change of the parameter wouldn't replace what was
  // typed.
  const [text, setText] = useState(name);

  const save = () => {
    Keyboard.dismiss();
    // An empty text goes through only with `isAllowEmpty`; otherwise the message appears and
    // `callBack` isn't run.
    if (text || isAllowEmpty) callBack?.(text);
    else Toast.show('名称不能为空');
  };

  return (
    <Page backTitle={title} hiddenBorder buttonArrays={[{ text: '保存', onPress: save }]}>
      <Field
        autoFocus
        onSurface
        value={text}
        onChangeText={setText}
        maxLength={maxLength || 12}
        returnKeyType="done"
        onSubmitEditing={save}
        accessibilityLabel={title}
        style={styles.field}
      />
      {subTips ? (
        <Text kind="extra" color={tones.second} style={styles.tips}>
          {subTips}
        </Text>
      ) : null}
    </Page>
  );
}

const styles = StyleSheet.create({
  field: { marginTop: 10, marginHorizontal: space.page },
  tips: { marginTop: 10, marginHorizontal: space.page },
});
