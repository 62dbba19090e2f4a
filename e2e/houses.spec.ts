/*
 * Checks that a change of house or rights reaches the screens it concerns, often with a second
 * phone opened by `openAs` beside the first. Buttons for adding things serve as the sign of an
 * administrator's rights. Other tests hold answers back, push messages or start without a house,
 * to see that no old content stays and that the person isn't stuck.
 */
import { button, drag, expect, test, text, told, turnTheAppTo } from './support';

test('changing the house changes devices and rights, until the member leaves it', async ({
  page,
  openAs,
}) => {
  await page.goto('/');
  const otherPhone = await openAs('13800138000');
  // The other phone uses the same account. It is told of each change by a dialog, and shows the
  // new house after confirming it.
  const follow = async (house: string) => {
    await text(otherPhone, '确定').click();
    await button(otherPhone, `切换房屋 ${house}`).waitFor();
  };
  await button(otherPhone, '切换房屋 云栖花园').waitFor();
  await expect(button(page, '添加')).toBeVisible();
  await button(page, '切换房屋 云栖花园').click();
  await text(page, '滨江青年公寓').click();
  await told(page, '房屋切换成功');
  await button(page, '切换房屋 滨江青年公寓').waitFor();
  await expect(button(page, '添加')).toBeHidden();
  await follow('滨江青年公寓');
  // The reload shows that the choice of house is kept, beyond what the running page remembers.
  await page.reload();
  await page.getByRole('tab', { name: '设备' }).first().click();
  await expect(text(page, '落地灯')).toBeVisible();
  await expect(text(page, '客厅主灯')).toBeHidden();

  await button(page, '切换房屋 滨江青年公寓').click();
  // Pulling the entry to the left uncovers the button that removes the member's own access. The
  // house being left is the current one, so the app must fall back to another.
  await drag(text(page, '滨江青年公寓'), -150);
  await button(page, '移除权限').click();
  await text(page, '确定').click();
  await told(page, '房屋权限已移除');
  await expect(text(page, '客厅主灯')).toBeVisible();
  await expect(button(page, '添加')).toBeVisible();
  await follow('云栖花园');
});

test('until another house is there, nothing of the one before shows, also after a refusal', async ({
  page,
  cloud,
}) => {
  await page.goto('/');
  await text(page, '观影时光').waitFor();
  let answer = () => {};
  // The promise is a gate for the favourites. Its executor runs at once, so `answer` already opens
  // the gate by the time a request waits at it.
  const isDue = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/home/infoTop10Favorite', async (route) => {
    await isDue;
    // After the gate opens, the request goes on to be answered as usual.
    await route.fallback();
  });
  cloud.alter({ path: '/home/houseInfo', refuse: '系统繁忙', times: Infinity });
  await button(page, '切换房屋 云栖花园').click();
  await text(page, '滨江青年公寓').click();
  await told(page, '系统繁忙');
  // The new name must show although the details of the house are refused, and the scenes and
  // energy of the old one must be gone while the favourites are still held back.
  await expect(button(page, '切换房屋 滨江青年公寓')).toBeVisible();
  await expect(text(page, '观影时光')).toBeHidden();
  await expect(text(page, 'kWh')).toBeHidden();
  answer();
  await expect(text(page, '您还没有创建场景哦')).toBeVisible();
});

test('a member sees at once what else they may use', async ({ page, openAs }) => {
  await page.goto('/');
  const member = await openAs('13800138001');
  await member.getByRole('tab', { name: '设备' }).first().click();
  await text(member, '客厅主灯').waitFor();

  await page.getByRole('tab', { name: '我的' }).last().click();
  await text(page, '成员管理').click();
  await button(page, /设置/).first().click();
  await text(page, '设备权限').click();
  // The lamp was among the member's devices, so this tap takes it away; the air conditioner, left
  // alone, must stay.
  await text(page, '客厅主灯').click();
  await text(page, '保存').click();
  await told(page, '设置成功');
  await expect(text(member, '客厅主灯')).toBeHidden();
  await expect(text(member, '主卧空调')).toBeVisible();
});

test('a former administrator loses the buttons of one with the first refusal', async ({ page, openAs }) => {
  // The uncle's screen is opened before his role changes, so its button is out of date when he
  // uses it below.
  const uncle = await openAs('13800138002');
  await uncle.getByRole('tab', { name: '我的' }).click();
  await text(uncle, '设备管理').click();
  await button(uncle, '添加电箱').waitFor();

  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '成员管理').click();
  await button(page, '设置13800138002').click();
  await text(page, '成员类型').click();
  await text(page, '普通成员').last().click();
  await text(page, '保存').click();
  await expect(text(page, '成员设置')).toBeHidden();

  await button(uncle, '添加电箱').click();
  await uncle.getByRole('textbox').last().fill('阁楼');
  await text(uncle, '确定').click();
  await told(uncle, '普通成员无法修改，请联系户主');
  await button(uncle, '返回').click();
  // The refusal is how his app learns of the new role, so going back must show him as an ordinary
  // member without a reload.
  await text(uncle, '普通成员').waitFor();
  await expect(text(uncle, '设备管理')).toBeHidden();
});

test('a message that returns to the home page leaves every tab usable', async ({ page, cloud }) => {
  await page.goto('/');
  for (const [tab, opener] of [
    ['房间', '添加房间'],
    ['智能', '新增智能'],
    ['我的', '设置'],
  ]) {
    // The same steps run before and after the message, because a tab that still believes its
    // screen is open would ignore the second tap.
    const open = async () => {
      await page.getByRole('tab', { name: tab }).last().tap();
      await button(page, opener).tap();
      await button(page, '返回').waitFor();
    };
    await open();
    cloud.push({ message: { type: 'change_house' } });
    await text(page, '确定').tap();
    await open();
    await button(page, '返回').tap();
  }
});

test.describe('without a house', () => {
  test.use({ signedInAs: '13800138003' });
  test('a new house must be made first, and its address is found nearby or by a search', async ({ page }) => {
    await page.goto('/');
    await text(page, '点击选择房屋所在地址').waitFor();
    // Neither way back may leave the form, since there is no house behind it to return to.
    await page.goBack();
    await page.keyboard.press('Escape');
    await text(page, '点击选择房屋所在地址').click();
    await text(page, '同意').click();
    await text(page, '云栖花园二期').waitFor();

    const search = page.getByPlaceholder('请输入地址搜索');
    // The signs & and # have a meaning in web addresses, so unescaped they would cut the search
    // short. The house emoji checks the empty result between two searches that succeed.
    for (const [words, found] of [
      ['江汉路 A&B座', /大厦A&B座$/],
      ['🏡', '暂无数据'],
      ['江汉路 3#楼', /新村3#楼$/],
    ] as const) {
      await search.fill(words);
      await search.press('Enter');
      await page.getByText(found).first().waitFor();
    }
    await page
      .getByText(/新村3#楼$/)
      .first()
      .click();
    await page.getByLabel('房屋名称').fill('新朋友的家');
    await text(page, '保存').click();
    await told(page, '添加成功');
    await expect(button(page, '切换房屋 新朋友的家')).toBeVisible();
    await expect(text(page, '滨江区')).toBeVisible();
  });

  test('a person who was added to a house meanwhile needn’t make one', async ({ page, cloud }) => {
    await page.goto('/');
    await text(page, '点击选择房屋所在地址').waitFor();
    await turnTheAppTo(page, 'hidden');
    // The house appears while the app is hidden, so the form has to give way when the app returns.
    cloud.alter({ path: '/home/houseInfo', result: { id: 1, name: '云栖花园' }, times: Infinity });
    await turnTheAppTo(page, 'visible');
    await expect(button(page, '切换房屋 云栖花园')).toBeVisible();
  });
});
