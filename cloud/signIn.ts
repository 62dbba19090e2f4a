import { createHash } from 'node:crypto';
import { demoPassword } from './accounts/demo';

/** What the app stores once somebody has signed in and accepted all terms. @param host The cloud's address. */
export async function signIn(host: string, phone: string): Promise<Record<string, string>> {
  const pwd = createHash('md5').update(demoPassword).digest('hex');
  const response = await fetch(`${host}/api/public/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ phone, pwd, phoneModel: '', phoneBrand: '', phoneId: '', deviceName: '' }),
  });
  const { result } = await response.json();
  return {
    kuserTokens: JSON.stringify(result),
    PersonalPrivacyProtocolShown: 'true',
    LoginProtocolAgreement: 'true',
  };
}

/** A browser, for Playwright, that has stored this on a site. */
export const browserWith = (origin: string, stored: Record<string, string>) => ({
  cookies: [],
  origins: [{ origin, localStorage: Object.entries(stored).map(([name, value]) => ({ name, value })) }],
});
