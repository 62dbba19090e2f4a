/*
 * Takes a service number and sends it as `debugHandle`. Success replaces this page with the
 * confirmation, from which the work begins; a refusal is told in a dialog, and the typed number
 * stays for correction.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { FootButton } from '../../components/FootButton';
import { Field } from '../../components/form/Field';
import { useSave } from '../../components/loading/useSave';
import { Page } from '../../components/page/Page';
import { space } from '../../config/look';
import { useNavigation } from '../../navigation/useNavigation';
import { Alert, Toast } from '../../utils/overlays';

/**
 * Used both as the placeholder and as the toast for an empty field, so the two read alike.
 */
const question = '请输入服务号';

/** After-sales staff enter the service number that a household has told them, to work on its house. */
export default function AfterInterface() {
  const { replace } = useNavigation();
  const [authCode, setAuthCode] = useState('');
  const send = useSave('debugHandle', () => replace('AfterConfirmInfo'), {
    refused: (msg) => void Alert.tell(msg, '确定'),
  });
  const submit = () => {
    Keyboard.dismiss();
    // Spaces around a pasted number are cut off only on sending; the field keeps the text as
    // typed.
    if (authCode) void send({ authCode: authCode.trim() });
    else Toast.show(question);
  };
  return (
    <Page backTitle="售后对接" scroll footer={<FootButton isFooter text="提交" onPress={submit} />}>
      <Field
        onSurface
        autoFocus
        value={authCode}
        onChangeText={setAuthCode}
        placeholder={question}
        maxLength={20}
        style={styles.field}
      />
    </Page>
  );
}

const styles = StyleSheet.create({ field: { marginHorizontal: space.page, marginTop: space.group } });
