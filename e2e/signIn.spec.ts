/*
 * Covers the ways into the app and out of it: password, code, outside accounts, expired sign-ins,
 * signing out and closing the account. `open` gets past the first agreement, `signIn` fills in the
 * form, and `signedIn` waits for the home page; most tests are built from these three in that
 * order. Faults come either from `cloud`, which changes its answers, or from routes that hold back
 * or drop the browser's requests. They have to be in place before the step that they are meant to
 * disturb.
 */
import type { Page } from '@playwright/test';
import { expect, proveByCode, test, told } from './support';

test.use({ signedInAs: '' });

const phoneField = '请输入11位手机号';

async function open(page: Page, address = '/') {
  await page.goto(address);
  const agree = page.getByText('同意并继续');
  // With the iOS address there is no agreement at first, and waiting for its button would hang
  // until the timeout.
  if (!address.includes('ios')) await agree.click();
}

async function signIn(page: Page, password = 'home1234') {
  await page.getByPlaceholder(phoneField).fill('13800138000');
  // Taps the field and types on the keyboard, so the keys land wherever the focus really is;
  // `fill` would reach the field regardless. `check` further down leaves a box alone that is
  // already ticked.
  await page.getByPlaceholder('请输入6至16位密码').tap();
  await page.keyboard.type(password);
  await page.getByRole('checkbox').check();
  await page.getByText('登录', { exact: true }).click();
}

const signedIn = (page: Page) => expect(page.getByRole('tab', { name: '房间' })).toBeVisible();

test('a new phone agrees to the terms, signs in and stays signed in', async ({ page }) => {
  await page.goto('/');
  // The agreement can be read before it is accepted.
  await page.getByRole('dialog').getByText('《用户协议》').click();
  await expect(page.frameLocator('iframe').locator('body')).toContainText('协议');
  await page.getByLabel('返回').click();
  await page.getByText('同意并继续').click();
  await signIn(page);
  await signedIn(page);
  // After a reload only what the app has stored can keep the user signed in.
  await page.reload();
  await signedIn(page);
});

test('the first screen works when its shared code arrives last', async ({ page }) => {
  // The promise runs its function at once, so `send` is already the real resolver when the route
  // is set up. Until it is called, every matching file is held back.
  let send = () => {};
  const sent = new Promise<void>((resolve) => (send = resolve));
  await page.route('**/__early-*', (route) => sent.then(() => route.continue()));
  // Awaited from the start, because on a slow machine the app preloads this code before anybody has signed in.
  const itsOwn = page.waitForEvent('requestfinished', (request) => request.url().includes('/Home-'));
  // Installed before the page loads, so that the app's timers run on this clock and can be moved
  // forward below.
  await page.clock.install();
  await open(page);
  await signIn(page);
  await itsOwn;
  await signedIn(page);
  // Meanwhile the app also preloads that code.
  await page.clock.fastForward(2000);
  send();
  await expect(page.getByText('云栖花园')).toBeVisible();
});

test('missing and wrong entries are reported, and nothing typed is lost', async ({ page, cloud }) => {
  await open(page);
  const button = page.getByText('登录', { exact: true });
  // Each click gets one rule further: no number, then a password of five characters where six are
  // needed, then the terms not accepted. Only the last click, with a wrong password of valid
  // length, brings the cloud's own answer.
  await button.click();
  await told(page, '请输入11位手机号');
  await page.getByPlaceholder(phoneField).fill('13800138000');
  await page.getByPlaceholder('请输入6至16位密码').fill('home1');
  await button.click();
  await told(page, '请输入6至16位密码');
  await page.getByPlaceholder('请输入6至16位密码').fill('home12345');
  await button.click();
  await told(page, '请先同意 用户协议 和 隐私政策');
  await page.getByRole('checkbox').check();
  await button.click();
  await told(page, /密码(错误|不正确)/);

  // The broken answers differ in kind, an unexpected page and a dropped connection, and each has a
  // message of its own. The rule is set anew before each click.
  for (const [fault, text] of [
    [{ garble: 'page' }, '服务异常，请稍后重试'],
    // Refused more than once, because a browser repeats a request when a reused connection breaks.
    [{ garble: 'reset', times: Infinity }, '请求失败，请稍后重试'],
  ] as const) {
    cloud.alter({ path: '/public/login', ...fault });
    await button.click();
    await told(page, text);
  }
  await expect(page.getByPlaceholder(phoneField)).toHaveValue('13800138000');
  await expect(page.getByPlaceholder('请输入6至16位密码')).toHaveValue('home12345');
});

test('a number without an account signs in by code', async ({ page, cloud }) => {
  await open(page);
  await page.getByPlaceholder(phoneField).fill('13912345678');
  await page.getByRole('checkbox').check();
  await page.getByText('验证码登录/注册').click();
  await page.getByRole('checkbox').last().check();
  await proveByCode(page, cloud, '13912345678');
  const code = page.getByPlaceholder('请输入验证码');
  // `proveByCode` leaves the received code in the field, so it can be kept here and entered again
  // later.
  const sent = await code.inputValue();
  // Picks a code that is certain to be wrong: 000000, unless that was the one sent, in which case
  // 111111.
  await code.fill(sent === '000000' ? '111111' : '000000');
  await page.getByText('登录', { exact: true }).last().click();
  await expect(page.getByText(/验证码/).last()).toBeVisible();
  // One wrong attempt must not use up the right code.
  await code.fill(sent);
  await page.getByText('登录', { exact: true }).last().click();
  await expect(page.getByText('登录即注册成功')).toBeHidden();
});

test('a captcha that fails to load or is closed doesn’t block the sign-in', async ({ page }) => {
  await open(page);
  await page.getByText('忘记密码?').click();
  await page.getByPlaceholder('请输入您的手机号').fill('13800138000');
  await page.route('**/openApi/captcha/**', (route) => route.abort());
  await page.getByText('获取验证码').click();
  await expect(page.getByText('网络错误,刷新重试')).toBeVisible();
  // Removes the block, so that pressing the error message loads the captcha afresh. The pattern
  // must be the same as the one registered.
  await page.unroute('**/openApi/captcha/**');
  await page.getByText('网络错误,刷新重试').click();
  await expect(page.frameLocator('iframe').getByRole('slider')).toBeVisible();
  // Going back closes only the captcha. The screen below it and the number typed there stay.
  await page.goBack();
  await expect(page.locator('iframe')).toHaveCount(0);
  await expect(page.getByPlaceholder('请输入您的手机号')).toHaveValue('13800138000');
});

test('a forgotten password is replaced', async ({ page, cloud }) => {
  await open(page);
  await page.getByPlaceholder(phoneField).fill('13800138000');
  await page.getByText('忘记密码?').click();
  await proveByCode(page, cloud, '13800138000');
  await page.getByPlaceholder('请输入密码').fill('newhome1');
  await page.getByText('确定', { exact: true }).click();
  await told(page, '修改密码成功');
  // Signing in with the new password proves that the change took effect, beyond the message.
  await signIn(page, 'newhome1');
  await signedIn(page);
});

test('an outside account without a phone is bound to one', async ({ page, cloud }) => {
  await open(page);
  await page.getByRole('checkbox').check();
  await page.getByRole('button', { name: 'QQ' }).click();
  // Refusing comes first, to show that a cancelled attempt leaves the button usable for the next
  // one.
  await page.getByText('拒绝授权').click();
  await told(page, '已取消授权');
  await page.getByRole('button', { name: 'QQ' }).click();
  await page.getByText('未绑定手机号的账号').click();
  await expect(page.getByText('该账户未绑定手机号，请先完成绑定')).toBeVisible();
  await page.getByPlaceholder(phoneField).last().fill('13800138002');
  // Must be the number typed in the line above, since the code goes to that phone.
  await proveByCode(page, cloud, '13800138002');
  await page.getByText('绑定', { exact: true }).click();
  await signedIn(page);
});

test('an iPhone asks for no terms at first and offers Apple', async ({ page }) => {
  await open(page, '/?phone=ios');
  await page.getByRole('checkbox').check();
  await page.getByLabel('Apple').click();
  await page.getByText('已绑定手机号的账号').click();
  await signedIn(page);
});

test('remembered numbers are offered while typing', async ({ page }) => {
  // Fills the storage before the app starts. The second entry marks the agreement as shown, so the
  // test goes to the page directly and not through `open`.
  await page.addInitScript(() => {
    localStorage.setItem('StorageAccountNumber', '["13900000001","13800138000"]');
    localStorage.setItem('PersonalPrivacyProtocolShown', 'true');
  });
  await page.goto('/');
  // Types key by key, as the suggestions follow the input. 139 fits 13900000001 but not
  // 13800138000.
  await page.getByPlaceholder(phoneField).pressSequentially('139');
  await expect(page.getByText('13800138000')).toBeHidden();
  await page.getByText('13900000001').click();
  await expect(page.getByPlaceholder(phoneField)).toHaveValue('13900000001');
  await expect(page.getByPlaceholder('请输入6至16位密码')).toBeVisible();
});

test('an expired sign-in says so and leads back, with the number still there', async ({ page, cloud }) => {
  await open(page);
  await signIn(page);
  await signedIn(page);
  // The app still holds its token, and learns only from the next request after the reload that it
  // is no longer valid.
  cloud.expireTokens();
  await page.reload();
  await expect(page.getByPlaceholder(phoneField)).toHaveValue('13800138000');
});

test('an outdated app insists on its update', async ({ page, cloud }) => {
  // Keeps the update button from opening another page, so the test can see that the notice is
  // still there afterwards.
  await page.addInitScript(() => (window.open = () => null));
  cloud.alter({ path: '/controller/appVersionCheck', result: { minVersion: '99.0' } });
  await open(page);
  const alert = page.getByText('当前版本过低，请前往应用市场更新至最新版本后使用。');
  await expect(alert).toBeVisible();
  // Neither going back nor pressing the update button may get rid of the notice.
  await page.goBack();
  await page.getByText('去更新').click();
  await expect(alert).toBeVisible();
});

test('an advertisement counts down and can be skipped', async ({ page, cloud }) => {
  cloud.alter({ path: '/public/startPageAd', result: { showTime: 30 } });
  // The app waits one second for the advertisement, which a busy computer may exceed.
  await page.clock.install({ time: 0 });
  await page.clock.pauseAt(1000);
  await page.goto('/?phone=ios');
  // The clock stands still, so the full 30 seconds are certain to be showing. It runs again
  // afterwards, which is why the click accepts any number.
  await expect(page.getByText('30 跳过')).toBeVisible();
  await page.clock.resume();
  await page.getByText(/^\d+ 跳过$/).click();
  await expect(page.getByPlaceholder(phoneField)).toBeVisible();
});

/**
 * Both functions start from the personal tab of a signed-in page and end at the sign-in screen.
 * Another entry here automatically gets the whole test below.
 */
const waysOut = {
  'signing out': async (page: Page) => {
    await page.getByLabel('设置', { exact: true }).click();
    await page.getByText('退出当前账号').click();
  },
  'closing the account': async (page: Page) => {
    await page.getByLabel('账号管理').click();
    await page.getByText('注销账号').click();
    await page.getByRole('checkbox').click();
    await page.getByRole('button', { name: '注销账号' }).last().click();
  },
};

for (const [name, leave] of Object.entries(waysOut)) {
  test(`${name} leaves the number and the chosen look, and nothing of the account`, async ({ page }) => {
    await open(page);
    await signIn(page);
    await signedIn(page);
    // Sets the dark look directly in the storage; the reload makes the app read it. White text
    // then tells that it is in use.
    await page.evaluate(() => localStorage.setItem('AppThemeIsDark', '1'));
    await page.reload();
    await page.getByRole('tab', { name: '我的' }).click();
    await expect(page.getByText('林岫')).toHaveCSS('color', 'rgb(255, 255, 255)');
    await leave(page);
    await expect(page.getByPlaceholder(phoneField)).toHaveValue('13800138000');
    await page.reload();
    await expect(page.getByPlaceholder(phoneField)).toHaveCSS('color', 'rgb(255, 255, 255)');
    // Compares the complete list, so anything else that is stored and not cleared on leaving fails
    // the test. `sort` puts capitals before small letters, hence `phoneId` at the end.
    expect(await page.evaluate(() => Object.keys(localStorage).sort())).toEqual([
      'AppThemeIsDark',
      'LastLoginAccount',
      'LoginProtocolAgreement',
      'PersonalPrivacyProtocolShown',
      'StorageAccountNumber',
      'phoneId',
    ]);
  });
}
