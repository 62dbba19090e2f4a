import Constants from 'expo-constants';
import { isIOS } from './platform';

function phoneId(): string {
  const known = localStorage.getItem('phoneId');
  if (known) return known;
  // Not `crypto.randomUUID`, which is missing on pages served without TLS.
  const id = `browser-${Math.random().toString(36).slice(2, 12)}`;
  localStorage.setItem('phoneId', id);
  return id;
}

/** The phone that the browser plays. */
export const PhoneInfo = {
  load: async () => {},
  getPhoneName: () => '浏览器',
  getSystemVersion: () => new URLSearchParams(location.search).get('system') ?? (isIOS ? '18.0' : '15'),
  getPhoneBrand: () => (isIOS ? 'Apple' : 'Android'),
  getPhoneModel: () => 'Browser',
  getAppVersion: () => Constants.expoConfig?.version ?? '1.0.0',
  getPhoneId: phoneId,
};
