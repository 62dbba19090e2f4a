/*
 * Signs in with a phone number and an SMS code instead of a password. The agreement is checked
 * twice, before a code is requested and again before signing in, because the box can be unticked
 * in between. The remaining checks stop at the first problem, and `completeSignIn` finishes the
 * work.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Button } from '../../components/Button';
import { useParams } from '../../navigation/useNavigation';
import { checkPhone, useSmsCode } from '../../components/ask/useSmsCode';
import { callCloud } from '../../network/callCloud';
import { Toast } from '../../utils/overlays';
import { AgreementRow, hasAgreed } from './AgreementRow';
import { completeSignIn, readDeviceParams } from './signIn';
import { SmsForm } from './SmsForm';

/** Signs in by SMS code; a number that the cloud does not know becomes an account. */
export default function LoginByMsg() {
  const params = useParams<'LoginByMsg'>();
  // The number typed on the previous screen is only a starting value and can be changed.
  const [phone, setPhone] = useState(params.phone ?? '');
  const [code, setCode] = useState('');
  // Starts unticked, whatever was ticked on the previous screen.
  const [isChecked, setChecked] = useState(false);
  const sms = useSmsCode(6, phone);

  const signIn = async () => {
    if (!hasAgreed(isChecked)) return;
    Keyboard.dismiss();
    if (!checkPhone(phone)) return;
    if (!code) return Toast.show('请输入验证码');
    // The SMS code travels in the `pwd` field, and unlike a password it isn't hashed.
    const body = { phone, pwd: code, ...readDeviceParams() };
    const answer = await callCloud('loginByMsg', body, { useToken: false, spinner: true });
    if (answer.ok) await completeSignIn(answer.result, phone);
  };

  return (
    <SmsForm
      backTitle="验证码登录"
      hint="提示: 登录即注册成功"
      phone={phone}
      onPhone={setPhone}
      code={code}
      onCode={setCode}
      sms={{ label: sms.label, request: () => hasAgreed(isChecked) && sms.request() }}
    >
      <AgreementRow isChecked={isChecked} onPress={() => setChecked(!isChecked)} />
      <Button text="登录" large onPress={signIn} />
    </SmsForm>
  );
}
