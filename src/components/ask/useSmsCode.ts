import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { callCloud } from '../../network/callCloud';
import type { SmsCodeType } from '../../contract/account/account';
import { Toast } from '../../utils/overlays';
import { CaptchaModal } from './CaptchaModal';

/** Whether a phone number is valid. If not, a toast says why. */
export function checkPhone(phone: string): boolean {
  if (!phone) Toast.show('请输入手机号码');
  else if (!/^1[3456789]\d{9}$/.test(phone)) Toast.show('请输入正确的号码');
  else return true;
  return false;
}

/** Requests a code by SMS: with the challenge before, and a countdown until the next request is allowed. */
export function useSmsCode(type: SmsCodeType, phone: string, wait = 60) {
  const [secondsLeft, setSecondsLeft] = useState(0);
  const [asked, setAsked] = useState(false);

  const counting = secondsLeft > 0;
  useEffect(() => {
    if (!counting) return;
    const timer = setInterval(() => setSecondsLeft((seconds) => seconds - 1), 1000);
    return () => clearInterval(timer);
  }, [counting]);

  const request = async () => {
    Keyboard.dismiss();
    if (counting || !checkPhone(phone)) return;
    const uuid = await CaptchaModal.open();
    if (!uuid) return;
    const answer = await callCloud(
      'sendMsg',
      { mobile: phone, type, uuid },
      { useToken: false, spinner: true },
    );
    if (!answer.ok) return;
    setAsked(true);
    setSecondsLeft(wait);
    Toast.show('获取验证码成功');
  };

  return { request, label: counting ? String(secondsLeft) : asked ? '重新获取' : '获取验证码' };
}
