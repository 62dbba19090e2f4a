import { createHash } from 'node:crypto';
import { afterAll, beforeAll, beforeEach } from 'vitest';
import type { SmsCodeType } from '../src/contract/account/account';
import { demoPassword } from './accounts/demo';
import { startCloud, type Cloud } from './server';

/** A cloud for the tests of one file, reset before each test. */
export function testCloud() {
  let cloud: Cloud;
  beforeAll(async () => void (cloud = await startCloud({ quiet: true })));
  beforeEach(() => cloud.reset());
  afterAll(() => cloud.close());

  async function post(path: string, body: object) {
    const response = await fetch(cloud.url + path, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(body),
    });
    return response.json();
  }
  return {
    post,
    get cloud() {
      return cloud;
    },
    /** The code that is sent to somebody who has solved the captcha. */
    async codeFor(mobile: string, type: SmsCodeType) {
      const { id, target } = await post('/openApi/captcha/index', {});
      const { uuid } = await post('/openApi/captcha/index', { id, position: target });
      await post('/api/public/validate/sendMsg/v2', { mobile, type, uuid });
      return cloud.smsCodes({ mobile })[0]?.code;
    },
    /** Signs in, and answers a function that sends requests as that account. */
    async signIn(phone = '13800138000') {
      const pwd = createHash('md5').update(demoPassword).digest('hex');
      const about = { phoneModel: '', phoneBrand: '', phoneId: '', deviceName: '' };
      const { result } = await post('/api/public/login', { phone, pwd, ...about });
      const ask = (path: string, body: object = {}) =>
        post(`/api${path}`, { token: result.token, sourceType: 1, ...body });
      /** The record of the device with this name. */
      const device = async (name: string) => {
        const { list } = (await ask('/device/list_v3', { showRobot: 1, deviceName: name })).result;
        return list.find(({ deviceName }: { deviceName: string }) => deviceName === name);
      };
      /** The attributes of the device with this name. */
      const state = async (name: string) => JSON.parse((await device(name)).deviceStatus);
      return Object.assign(ask, { token: result?.token as string, device, state });
    },
  };
}
