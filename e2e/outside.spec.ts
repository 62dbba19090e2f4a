/*
 * Brings content from outside into the app, namely an agreement, a colour page and pictures, and
 * checks how little it can do. The test plays the outsider through replaced answers, stray
 * messages or aborted requests, and then looks at the screen and at the commands sent.
 */
import { button, commands, expect, test, text, webPage } from './support';

test('the text of an agreement cannot read what the app stores', async ({ page, cloud }) => {
  // The script adds up the entries it can see in the storage of the page around it and in its own.
  // A read that throws counts as none, so any access to stored entries shows as a number above 0.
  const agreement = `<p>协议</p><script>
    const read = (from) => { try { return from().localStorage.length; } catch { return 0; } };
    document.body.append('found ' + (read(() => parent) + read(() => self)));
  </script>`;
  cloud.expireTokens();
  await page.route('**/public/getProtocol', (route) =>
    route.fulfill({ json: { code: 0, result: agreement } }),
  );
  await page.goto('/');
  await page.getByText('《用户协议》').click();
  await expect(page.frameLocator('iframe').locator('body')).toContainText('found 0');
});

test('a colour comes from the colour page alone', async ({ page, cloud }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await button(page, '全部设备').click();
  await button(page, '搜索').click();
  await page.getByPlaceholder('请输入关键字').fill('阳台花园彩灯');
  await page.keyboard.press('Enter');
  await text(page, '阳台花园彩灯').click();
  await button(page, '更多颜色').click();

  const colours = await webPage(page);
  await colours.getByRole('slider', { name: '颜色' }).press('ArrowLeft');
  const chosen = (await colours.getByRole('status').textContent())!;
  // A message from another sender, and one that is no colour, change nothing.
  await page.evaluate(() => window.postMessage('#123456'));
  // This one does come from the colour page's frame, so only its content can rule it out.
  await colours.locator('body').evaluate(() => parent.postMessage('red', '*'));
  await colours.getByText('确定').click();
  await expect(text(page, chosen)).toBeVisible();
  // Exactly one command was sent, with the colour shown on the page when it was confirmed.
  expect(commands(cloud)).toEqual([{ light: 0, color_hex: chosen.toLowerCase() }]);
});

test('a picture that fails to load is replaced by the default one', async ({ page }) => {
  await page.route('**/pictures/**', (route) => route.abort());
  await page.goto('/');
  const pictures = page.locator('img[alt=""]');
  // An empty list would pass the next check, so some pictures must be there first.
  await expect.poll(() => pictures.evaluateAll((all) => all.length)).toBeGreaterThan(3);
  // A picture that has not loaded has a natural width of 0. Polling gives the default ones time to
  // replace them.
  await expect
    .poll(() => pictures.evaluateAll((all) => all.filter((one) => !(one as HTMLImageElement).naturalWidth)))
    .toEqual([]);
});
