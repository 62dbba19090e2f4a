import { createHash } from 'node:crypto';
import { test as base, expect } from '@playwright/test';
import { demoPassword } from '../cloud/accounts';
import { startCloud, type Cloud } from '../cloud/server';

export { expect };

interface Fixtures {
  /** Phone number of the demo account that is signed in; '' opens the app as it comes from the store. */
  signedInAs: string;
  /**
   * The demo house as it was furnished, this test's alone, with the test controls: refuse or delay an
   * answer, push a message, read what was asked.
   */
  cloud: Cloud;
  soundness: void;
}

/** What the app remembers of a sign-in. */
async function signIn(cloud: Cloud, phone: string) {
  const pwd = createHash('md5').update(demoPassword).digest('hex');
  const body = { phone, pwd, phoneModel: '', phoneBrand: '', phoneId: '', deviceName: '' };
  const response = await fetch(`${cloud.url}/api/public/login`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(body),
  });
  const { result } = await response.json();
  const stored = {
    kuserTokens: JSON.stringify(result),
    PersonalPrivacyProtocolShown: 'true',
    LoginProtocolAgreement: 'true',
  };
  return Object.entries(stored).map(([name, value]) => ({ name, value }));
}

export const test = base.extend<Fixtures, { server: Cloud }>({
  server: [
    // eslint-disable-next-line no-empty-pattern -- Playwright reads here which fixtures are used
    async ({}, use) => {
      const server = await startCloud({ site: process.env.SITE, quiet: true });
      await use(server);
      await server.close();
    },
    { scope: 'worker' },
  ],
  signedInAs: ['13800138000', { option: true }],

  cloud: async ({ server }, use) => {
    server.reset();
    await use(server);
  },
  baseURL: ({ cloud }, use) => use(cloud.url),
  storageState: async ({ cloud, signedInAs }, use) => {
    const localStorage = signedInAs ? await signIn(cloud, signedInAs) : [];
    await use({ cookies: [], origins: [{ origin: cloud.url, localStorage }] });
  },

  soundness: [
    async ({ cloud, page }, use) => {
      const errors: string[] = [];
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      await use();
      expect(errors, 'uncaught errors in the app').toEqual([]);
      expect(cloud.faults(), 'requests that break the contract').toEqual([]);
    },
    { auto: true },
  ],
});
