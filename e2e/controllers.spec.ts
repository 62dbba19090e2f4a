/*
 * Teaches the app to control appliances it has no ready keys for. The first test finds the right
 * line by trial sends, saves a command for one key and uses it. The second puts a self-learning
 * device into learning mode, presses a key on a real remote through the cloud, and replays what
 * was learnt.
 */
import { button, expect, test, text, told } from './support';

test('a new controller switches the projector once its line is right', async ({ page, cloud }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '我的' }).click();
  await text(page, '设备管理').click();
  await text(page, '影音室指令网关').click();
  await text(page, '添加设备').click();
  const command = page.getByPlaceholder('测试码');
  await page.getByRole('radio', { name: '字符串+回车' }).click();
  await command.fill('POWER ON');
  // Sent over the line that was set at the start, which gets no response. The same command
  // succeeds after the change to RS232, so the line made the difference.
  await text(page, '测试发送').click();
  await told(page, '设备无响应，请检查连接设置');
  await page.getByRole('radio', { name: 'RS232' }).click();
  await text(page, '测试发送').click();
  await told(page, '设备返回：OK');
  await text(page, '下一步').click();

  await text(page, 'OFF').click();
  // The locator is looked up again at each use, and last() takes the final field with this
  // placeholder.
  await command.last().fill('POWER OFF');
  await text(page, '保存').click();
  await told(page, '保存成功');
  await button(page, '返回').last().click();
  await text(page, '投影仪').click();
  await text(page, 'OFF').click();
  await told(page, '操作成功');
  await text(page, 'ON').click();
  // A command was saved for OFF alone. The POWER ON typed earlier was a trial and must not have
  // become the ON key.
  await told(page, '该按键未配置');
  expect(cloud.requests({ path: '/device/addInstructionProtocol_v2' })).toHaveLength(1);

  await button(page, '返回').last().click();
  await button(page, '返回').last().click();
  await text(page, '影音室指令网关').waitFor();
});

test('a self-learning remote learns a key from the real one', async ({ page, cloud }) => {
  await page.goto('/');
  await page.getByRole('tab', { name: '设备' }).first().click();
  await button(page, '全部设备').click();
  await button(page, '添加').last().click();
  await text(page, '自定义设备').click();
  await text(page, '编辑').click();
  await text(page, '添加').click();
  await text(page, '学习').click();
  await text(page, '按键1').click();
  await button(page, '点击开始').click();
  // Matches a label from 10s to 19s, such as 15s. Waiting for it ensures that learning has begun
  // before the remote is pressed.
  await button(page, /^1\ds/).waitFor();
  cloud.pressRemote({ remote: '书房风扇遥控', key: '电源' });
  await told(page, '按键1绑定成功');
  await text(page, '控制').click();
  await text(page, '按键1').click();
  await told(page, '控制成功');
  // Asks the cloud about the fan itself, since the app's message alone wouldn't prove that the
  // learnt key works.
  expect(cloud.lookAt({ appliance: '书房落地扇' })).toMatchObject({ status: 1 });
});
