/*
 * Collects a phone number and an SMS code and sends them to one of two cloud commands, chosen by
 * the route parameters. With `isChangePhone`, a signed-in person's stored record is updated and
 * the page closes. Otherwise the outside account from the parameters is bound, and the answer
 * completes the sign-in.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Button } from '../../components/Button';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { checkPhone, useSmsCode } from '../../components/ask/useSmsCode';
import type { ParamsOf } from '../../navigation/routes';
import { callCloud } from '../../network/callCloud';
import { UserTokenStore } from '../../network/userTokenStore';
import { updateUserInfo } from '../../store/updateUserInfo';
import { Toast } from '../../utils/overlays';
import { completeSignIn } from './signIn';
import { SmsForm } from './SmsForm';

/** Binds a phone number to an outside account, at its first sign-in or later from the settings. */
export default function BindPhone() {
  const params = useParams<'BindPhone'>() as ParamsOf<'BindPhone'>;
  const { pop } = useNavigation();
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  const sms = useSmsCode(params.isChangePhone ? 8 : 5, phone);

  const changePhone = async (notify?: Extract<typeof params, { isChangePhone: true }>['updateUserInfo']) => {
    const answer = await callCloud('changePhoneNumber', { phone, code }, { spinner: true });
    // A failed call ends here, with the page still open and the typed values kept.
    if (!answer.ok) return;
    Toast.show('绑定成功');
    const record = await UserTokenStore.get();
    // Without a stored record there is nothing to update and `notify` isn't called, yet the page
    // still closes.
    if (record) {
      // The number is taken from the cloud's answer, not from the field.
      const changed = { ...record, phone: answer.result };
      await UserTokenStore.save(changed);
      notify?.(changed);
    }
    // Not awaited, so closing the page doesn't wait for the refresh.
    void updateUserInfo();
    pop();
  };

  const bind = async () => {
    Keyboard.dismiss();
    if (!checkPhone(phone)) return;
    if (!code) return Toast.show('请输入验证码');
    // This return keeps the settings case away from the sign-in command below, and narrows
    // `params` to the variant with `type` and `uid`.
    if (params.isChangePhone) return changePhone(params.updateUserInfo);
    const { type, uid, infoParmas } = params;
    const body = { phone, code, uid, type, ...infoParmas };
    const answer = await callCloud('thirdLoginBind', body, { useToken: false, spinner: true });
    if (answer.ok && (await completeSignIn(answer.result))) Toast.show('绑定成功');
  };

  return (
    <SmsForm
      backTitle="手机号绑定"
      hiddenBorder
      hint="该账户未绑定手机号，请先完成绑定"
      phone={phone}
      onPhone={setPhone}
      code={code}
      onCode={setCode}
      sms={sms}
    >
      <Button text="绑定" large onPress={bind} style={{ marginTop: 12 }} />
    </SmsForm>
  );
}
