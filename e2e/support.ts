import { test as base, expect } from '@playwright/test';
import { startCloud, type Cloud } from '../cloud/server';

export { expect };

/**
 * Each worker has a cloud of its own, and each test finds the demo house as it was furnished.
 * `cloud` also has the test controls: refuse or delay an answer, push a message, read what was asked.
 */
export const test = base.extend<{ soundness: void }, { cloud: Cloud }>({
  cloud: [
    // eslint-disable-next-line no-empty-pattern -- Playwright reads the names of the fixtures from here
    async ({}, use) => {
      const cloud = await startCloud({ site: process.env.SITE, quiet: true });
      await use(cloud);
      await cloud.close();
    },
    { scope: 'worker' },
  ],

  baseURL: ({ cloud }, use) => use(cloud.url),

  soundness: [
    async ({ cloud, page }, use) => {
      const errors: string[] = [];
      page.on('pageerror', (error) => errors.push(error.stack ?? error.message));
      cloud.reset();
      await use();
      expect(errors, 'uncaught errors in the app').toEqual([]);
      expect(cloud.faults(), 'requests that break the contract').toEqual([]);
    },
    { auto: true },
  ],
});
