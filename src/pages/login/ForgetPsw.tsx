/*
 * Sets a new password after an SMS code has been entered for the phone number. The number comes
 * from the route or is typed; from the settings it is fixed. The checks run from top to bottom and
 * stop at the first problem with one toast, and the page closes only after the cloud agrees. In
 * the `inner_ip` environment, a long press on the button opens the debug page.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Button } from '../../components/Button';
import { Field } from '../../components/form/Field';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { checkPhone, useSmsCode } from '../../components/ask/useSmsCode';
import { CurrentEnv } from '../../config/environment';
import { callCloud } from '../../network/callCloud';
import { Toast } from '../../utils/overlays';
import { md5, PASSWORD_LENGTH } from './signIn';
import { SmsForm } from './SmsForm';

/** Gives an account a new password, from the sign-in screen or from the settings. */
export default function ForgetPsw() {
  const { title, isSettingPass, ...params } = useParams<'ForgetPsw'>();
  const { pop, navigate } = useNavigation();
  const [phone, setPhone] = useState(params.phone ?? '');
  const [code, setCode] = useState('');
  const [pass, setPass] = useState('');
  const sms = useSmsCode(1, phone);

  const save = async () => {
    Keyboard.dismiss();
    // A number from the settings can't be edited here, so its format isn't checked; the next line
    // only makes sure that there is one.
    if (!isSettingPass && !checkPhone(phone)) return;
    if (!phone) return Toast.show('请输入手机号');
    if (!code) return Toast.show('请输入验证码');
    if (!pass) return Toast.show('请输入新密码');
    // A shorter password could not be entered at the next sign-in.
    if (pass.length < PASSWORD_LENGTH.min) return Toast.show('请输入6至16位密码');
    // The password leaves as its MD5 hash, the same form that the sign-in screen sends, so both
    // have to change together. No token is used, since the person may not be signed in.
    const answer = await callCloud(
      'forgetPwd',
      { phone, code, pwd1: md5(pass) },
      { useToken: false, spinner: true },
    );
    if (!answer.ok) return;
    Toast.show('修改密码成功');
    pop();
  };

  return (
    <SmsForm
      backTitle={title}
      hiddenBorder
      phone={phone}
      onPhone={setPhone}
      phonePlaceholder="请输入您的手机号"
      phoneFixed={isSettingPass}
      code={code}
      onCode={setCode}
      sms={sms}
    >
      <Field
        icon="lock"
        value={pass}
        onChangeText={setPass}
        placeholder="请输入密码"
        secureTextEntry
        maxLength={PASSWORD_LENGTH.max}
        autoComplete="new-password"
      />
      <Button
        text="确定"
        large
        onPress={save}
        onLongPress={CurrentEnv === 'inner_ip' ? () => navigate('DebugPage') : undefined}
        style={{ marginTop: 12 }}
      />
    </SmsForm>
  );
}
