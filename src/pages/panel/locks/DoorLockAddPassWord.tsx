/*
 * Collects a new keypad code, its repetition and a name, and sends them to the cloud. Checks run
 * in the order of the fields and stop at the first failure with a hint, so nothing is sent until
 * all of them pass. After a successful save the page closes and tells the page that opened it.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { Field } from '../../../components/form/Field';
import { useSave } from '../../../components/loading/useSave';
import { Page } from '../../../components/page/Page';
import { space } from '../../../config/look';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { Toast } from '../../../utils/overlays';

const code = {
  onSurface: true,
  secureTextEntry: true,
  keyboardType: 'number-pad',
  maxLength: 6,
  autoComplete: 'off',
} as const;

/** Gives a lock a further code for its keypad. */
export default function DoorLockAddPassWord() {
  const { deviceId = '', callBack } = useParams<'DoorLockAddPassWord'>();
  const { pop } = useNavigation();
  const [password, setPassword] = useState('');
  const [repeated, setRepeated] = useState('');
  const [name, setName] = useState('');
  // The page goes first, because `callBack` opens a sheet that belongs on the lock's page.
  const add = useSave('changeDoorPwd', () => {
    pop();
    callBack?.();
  });
  const save = () => {
    Keyboard.dismiss();
    // A keypad has no other keys, but what is pasted may hold anything.
    if (!/^\d{6}$/.test(password)) return Toast.show('请输入6位数密码');
    if (repeated !== password) return Toast.show('请确认两次输入的密码一致');
    if (!name.trim()) return Toast.show('请输入名称');
    // Here `id` is the lock's, unlike in a deletion, where it is that of the code.
    void add({ id: deviceId, name, password });
  };
  return (
    <Page backTitle="新增密码" hiddenBorder scroll>
      <View style={styles.form}>
        <Field {...code} value={password} onChangeText={setPassword} placeholder="请输入密码" />
        <Field {...code} value={repeated} onChangeText={setRepeated} placeholder="请确认密码" />
        <Field onSurface value={name} onChangeText={setName} maxLength={12} placeholder="请输入名称" />
        <Button text="保存" large onPress={save} style={styles.save} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  form: { padding: space.page, gap: space.tile },
  save: { marginTop: 12 },
});
