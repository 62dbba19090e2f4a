/*
 * Controls the house through its gateway on the local network, from the login page to the way out.
 * The steps are one long session and depend on each other: the scene run first sets the brightness
 * that the lamp's panel must show later, and the connection has to survive an interruption of the
 * gateway.
 */
import { button, expect, test, text, told } from './support';

test.use({ signedInAs: '' });

test('the house is controlled without internet and without an account', async ({ page, cloud }) => {
  const back = () => button(page, '返回').click();

  await page.goto('/');
  await text(page, '同意并继续').click();
  // An address in the field for the phone number leads to the connection form instead of a login.
  await page.getByPlaceholder('请输入11位手机号').fill('10.77.203.9');
  await text(page, '登录').click();

  await test.step('a wrong port is reported, and tried only once', async () => {
    await page.getByLabel('Port').fill('1');
    await text(page, '连接').click();
    await told(page, '连接错误');
    await expect(text(page, '连接已断开!')).toBeVisible();
  });

  await page.getByLabel('Port').fill('1235');
  await text(page, '连接').click();
  await expect(text(page, '连接正常')).toBeVisible();
  await text(page, '进入控制页面').click();

  await test.step('a scene of a room', async () => {
    await text(page, '1楼').first().click();
    await text(page, '客厅').click();
    await text(page, '观影时光').click();
    await back();
  });

  await text(page, '设备').click();
  await text(page, '灯光控制器').click();
  const lamp = page.getByRole('button', { name: '客厅主灯' });
  await expect(lamp).toBeVisible();

  await test.step('the gateway disconnects and comes back', async () => {
    const banner = page.getByRole('alert');
    // While the gateway is away the devices stay on screen under a banner. After its return the
    // banner must go without a tap, so the app has to reconnect by itself.
    await cloud.gateway.stop();
    await expect(banner).toHaveText('TCP链接已断开，请重新连接');
    await expect(lamp).toBeVisible();
    await cloud.gateway.start();
    await expect(banner).toBeHidden();
  });

  await test.step('the scene has dimmed the lamp, and its panel follows the house', async () => {
    // A second device tapped in the next frame isn't opened.
    const other = page.getByRole('button', { name: '客厅电视墙灯带' });
    // Both clicks run inside the page, one frame apart, which is closer together than two separate
    // clicks from the test would be.
    await lamp.evaluate(
      async (tapped, next) => {
        (tapped as HTMLElement).click();
        await new Promise(requestAnimationFrame);
        (next as HTMLElement).click();
      },
      await other.elementHandle(),
    );
    // The 30 percent comes from the scene, as nothing has touched the lamp on this panel yet.
    await expect(text(page, '30 %')).toBeVisible();
    await page.getByLabel('亮度 75').click();
    await expect(text(page, '75 %')).toBeVisible();
    await back();
    // Opening the panel again shows that 75 is the lamp's state and not just what the closed panel
    // displayed.
    await lamp.click();
    await expect(text(page, '75 %')).toBeVisible();
  });

  await test.step("the phone's back button keeps the connection, and asks before it ends", async () => {
    await back();
    await back();
    // The first press returns to the connection form, still connected. The second would end the
    // connection, so it has to ask.
    await page.keyboard.press('Escape');
    await expect(text(page, '连接正常')).toBeVisible();
    await page.keyboard.press('Escape');
    await text(page, '退出').click();
    await expect(page.getByPlaceholder('请输入11位手机号')).toBeVisible();
  });
});
