/*
 * Takes people into a house and hands a house on, and keeps pictures of its wiring. An invitation
 * is read from the real pixels on one phone and opened on another, and the rights given on the
 * first then decide what the second shows. The picture test depends on its order: two uploads, a
 * look at the second, then one deletion.
 */
import { readCode } from '../tools/readCode';
import { button, expect, openScreen, proveByCode, test, text, told, touch } from './support';

test('a person who scans the code on another phone joins, and sees what they are then granted', async ({
  page,
  openAs,
}) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).tap();
  await text(page, '成员管理').tap();
  await text(page, '添加成员').tap();
  const code = page.getByLabel('邀请二维码');
  let qrCode: string | undefined;
  // The code may not be drawn yet, so new screenshots are taken until one can be read. The
  // assignment inside keeps the text for the other phone.
  await expect(async () => expect((qrCode = readCode(await code.screenshot()))).toBeTruthy()).toPass();

  const father = await openAs('13800138005');
  await expect(text(father, '爸妈在萧山的房子')).toBeVisible();
  // The scanned text is handed straight to the screen for joining, so this phone needs no camera.
  await openScreen(father, 'JoinHouse', { qrCode });
  await text(father, '立即加入').tap();
  await told(father, /^加入成功/);

  await text(page, '去分配').tap();
  await page.getByLabel('设置13800138005').tap();
  await text(page, '设备权限').tap();
  await text(page, '玄关射灯').tap();
  await text(page, '保存').tap();
  await told(page, '设置成功');

  await father.getByLabel(/^切换房屋/).tap();
  await text(father, '云栖花园').tap();
  await told(father, '房屋切换成功');
  await father.reload();
  await expect(text(father, '云栖花园')).toBeVisible();
  await father.getByRole('tab', { name: '设备' }).tap();
  await button(father, '全部设备').tap();
  await expect(text(father, '玄关射灯')).toBeVisible();
  // Joining alone grants no devices: the one ticked is there, and another of the same house isn't.
  await expect(text(father, '客厅主灯')).toBeHidden();
});

test('an owner who hands a house over sees their next one', async ({ page, cloud }) => {
  await page.goto('/');
  await button(page, '全部场景').tap();
  await button(page, '返回').waitFor();
  // The message arrives while another screen is open, and its button must lead to the members from
  // there.
  cloud.push({ message: { type: 'join_house', message: '林建国已加入“云栖花园”' } });
  await text(page, '去分配').tap();
  await text(page, '过户').tap();
  await text(page, '过户房产到其他账号').tap();
  await page.getByPlaceholder('请输入接收方账号').fill('13800138005');
  await proveByCode(page, cloud, '13800138005');
  await text(page, '确认过户').tap();
  // The page's own button has the same words, so the search is limited to the dialog.
  await page.getByRole('alertdialog').getByText('确认过户', { exact: true }).tap();
  await told(page, '过户成功');
  await expect(text(page, '西湖小寓')).toBeVisible();
  await page.getByRole('tab', { name: '我的' }).tap();
  await expect(text(page, '成员管理')).toBeVisible();
});

test('a plan of the wiring is uploaded, looked at closely and deleted', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).tap();
  await text(page, '房屋布线').tap();
  await expect(text(page, '您还未上传房屋布线图')).toBeVisible();
  await page.getByText('+上传图片').tap();
  await text(page, '拍一张').tap();
  await text(page, '同意').tap();
  await told(page, '添加成功');

  // The permission was granted before, so the app doesn't explain it again.
  await page.getByText('+继续上传图片').tap();
  // The wait begins before the tap, so the file chooser can't open unnoticed.
  const album = page.waitForEvent('filechooser');
  await text(page, '从相册中选择').tap();
  await (await album).setFiles('assets/icon.png');
  await told(page, '添加成功');

  await page.getByLabel('布线图2').tap();
  const viewer = page.getByRole('dialog', { name: '查看图片' });
  const finger = await touch(viewer.getByRole('slider'));
  // The viewer opened on the second picture, so a move to the right brings back the first.
  await finger.move(130);
  await finger.lift();
  await expect(viewer.getByText('1/2')).toBeVisible();
  await viewer.tap();
  await expect(viewer).toBeHidden();

  const swipe = await touch(page.getByLabel('布线图1'));
  await swipe.move(-100);
  await swipe.lift();
  await text(page, '删除').tap();
  await told(page, '删除成功');
  // Either number is accepted, as what matters is that one picture is left.
  await expect(page.getByLabel(/布线图\d/)).toHaveCount(1);
});
