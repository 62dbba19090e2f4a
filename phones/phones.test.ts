import {
  afterAll,
  afterEach,
  beforeAll,
  beforeEach,
  describe,
  expect,
  inject,
  onTestFinished,
  test,
  vi,
} from 'vitest';
import { forStaff, home, paramsFor } from '../bench/params';
import { startCloud, type Cloud } from '../cloud/server';
import { signIn } from '../cloud/signIn';
import { energyToday } from '../cloud/world/measures/energy';
import { screensIn } from '../src/app/screens';
import { allTabs, type RouteName } from '../src/navigation/routes';
import { takeBrowser } from './browser';
import { models } from './models';
import { takePhone } from './phone';
import { differences } from './seen';

/** A picture of one transparent pixel. */
const photo = Buffer.from(
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==',
  'base64',
);

let cloud: Cloud;
beforeAll(async () => void (cloud = await startCloud({ site: inject('site'), quiet: true })));
beforeEach(() => cloud.reset());
afterEach(() => expect(cloud.faults(), 'requests that break the contract').toEqual([]));
afterAll(() => cloud.close());

const model = models[inject('platform')];
const newPhone = () => takePhone(inject('build'), inject('platform'), cloud.url);

type Phone = ReturnType<typeof newPhone>;
type Browser = Awaited<ReturnType<typeof takeBrowser>>;

/** A phone that is signed in and shows the home page. @param kits Native modules of other makers. */
async function phoneAtHome(number = '13800138000', kits: Phone['modules'] = {}) {
  const phone = newPhone();
  Object.assign(phone.modules, kits);
  phone.start(await signIn(cloud.url, number));
  await phone.sees('回家模式');
  return phone;
}

test('switches a lamp on its panel', async () => {
  const phone = await phoneAtHome();
  for (const words of ['设备', '客厅主灯', '亮度 100']) await phone.tap(words);
  await expect
    .poll(() => cloud.requests({ path: '/device/controlCommon' }))
    .toMatchObject([{ body: { light: 100 } }]);
});

test('uploads a photo', async () => {
  const phone = await phoneAtHome();
  phone.files.set('file:///photo.png', photo);
  for (const words of ['我的', '账号管理', '个人头像', '从相册中选择', '同意', '完成'])
    await phone.tap(words);
  await phone.sees('用户头像已更新');
});

test('finds addresses near the phone', async () => {
  const phone = await phoneAtHome();
  await phone.open('AddHouse', {});
  for (const words of ['点击选择房屋所在地址', '同意']) await phone.tap(words);
  await phone.sees('清荷公寓');
});

test('sends recordings without keeping them, and speaks the answer', async () => {
  const phone = await phoneAtHome();
  await phone.open('VoiceControlPage', {});
  await phone.tap('同意');
  await phone.hold('按住说话');
  await phone.sees('抱歉，小岫没有听清，请按住话筒再说一次。');
  // By now the app has loaded the setting that answers are spoken.
  await phone.hold('按住说话');
  await phone.sees('停止播放');
  expect([...phone.files]).toEqual([]);
});

test('the way back works while something loads', async () => {
  const phone = await phoneAtHome();
  await phone.open('RemoteVibrateSetting', { getwayData: { id: 1129 } });
  cloud.alter({ path: '/device/queryWavelength', delay: 60_000 });
  await phone.tap('查询');
  await phone.sees('请稍候');
  await phone.tap('返回');
  await phone.misses('波长设置');
});

test('signs in through WeChat', async () => {
  const phone = newPhone();
  phone.modules.UMShareModule = {
    auth: (type: number, tell: (code: number, account: object) => void) =>
      tell(200, { uid: `bound-${type}` }),
  };
  phone.start({ PersonalPrivacyProtocolShown: 'true' });
  const agreement = '同意用户协议和隐私政策';
  await phone.tap(agreement);
  await expect
    .poll(async () => (await phone.sees(agreement)).props.accessibilityState)
    .toEqual({ checked: true });
  await phone.tap('微信');
  await phone.sees('回家模式');
});

test('the wake word opens the voice settings', async () => {
  // Only iPhones need a module for such events.
  const phone = await phoneAtHome(undefined, inject('platform') === 'ios' ? { TevoRNUtils: {} } : {});
  phone.emit('kEnterVoiceSetting');
  await phone.sees('语音唤醒功能');
});

test('the Wi-Fi is changed in the list that a kit opens', async () => {
  const gotoSystemWifiList = vi.fn();
  const phone = await phoneAtHome(undefined, { TevoConnectWifiUtils: { gotoSystemWifiList } });
  await phone.open('WiFiPassword', paramsFor('WiFiPassword'));
  await phone.tap('更换WiFi');
  await expect.poll(() => gotoSystemWifiList.mock.calls.length).toBe(1);
});

test('the site of a gateway can send messages to the app', async () => {
  const phone = await phoneAtHome();
  await phone.tap('我的');
  await phone.open('BleConfigWebPage', { url: `${cloud.url}/h5Index` });
  expect((await phone.shows('RNCWebView')).props).toMatchObject({ messagingEnabled: true });
});

test.runIf(inject('platform') === 'android')(
  'asks for permission before it shows notifications',
  async () => {
    const phone = await phoneAtHome();
    await phone.tap('我的');
    await phone.sees('账号管理');
    await phone.open('Message', {});
    await phone.tap('立即开启');
    await phone.misses('立即开启');
  },
);

const noBars = { insets: { top: 0, right: 0, bottom: 0, left: 0 }, frame: { x: 0, y: 0, ...model } };

test.each([
  { what: 'nothing', initialWindowMetrics: null },
  { what: '0', initialWindowMetrics: noBars },
])('keeps clear of bars whose heights are $what at first', async ({ initialWindowMetrics }) => {
  const RNCSafeAreaContext = { getConstants: () => ({ initialWindowMetrics }) };
  const phones = await Promise.all([phoneAtHome(), phoneAtHome(undefined, { RNCSafeAreaContext })]);
  const [known, late] = await Promise.all(phones.map((phone) => phone.visit('PriceSetting', {})));
  expect(differences(late.texts, known.texts(0), model)).toEqual([]);
});

test('starts anew for another display size, and for nothing less', async () => {
  const phone = await phoneAtHome();
  const { width, height } = model;
  const restartsAfter = (window: number[], screen = window) => {
    const [windowPhysicalPixels, screenPhysicalPixels] = [window, screen].map(([width, height]) => ({
      ...{ width, height, scale: 1, fontScale: 1, densityDpi: 160 },
    }));
    phone.emit('didUpdateDimensions', { windowPhysicalPixels, screenPhysicalPixels });
    return phone.restarts();
  };
  expect(restartsAfter([width / 2, height], [width, height]), 'beside another app').toBe(0);
  expect(restartsAfter([height, width]), 'turned').toBe(0);
  expect(restartsAfter([width + 0.4, height + 0.9]), 'with other pixels').toBe(0);
  expect(restartsAfter([width * 0.9, height * 0.9]), 'with larger things').toBe(1);
});

/** All screens after and before signing in; new ones are included by themselves. */
const inside = new Set(allTabs.flatMap(screensIn));
const outside = screensIn('Login').filter((name) => !inside.has(name));

/** Screens that rightly show a message in place of their content. */
const without: { [Name in RouteName]?: string[] } = {
  // The demo house has nothing to show on these.
  AssociateGatewayList: ['暂无网关'],
  FirmwareUpgradeLog: ['暂无升级日志'],
  HouseLayout: ['您还未上传房屋布线图'],
  MessageDetailList: ['暂无消息'],
  MideaAuthonList: ['暂无授权', '添加授权'],
  Setting_Dependency: ['暂无依赖设备', '添加设备'],
  Setting_Share: ['暂无分享'],
  Setting_TimingList: ['暂无设置定时', '添加定时'],
  SettingOtherName: ['暂无别名', '添加别名'],
  TimingManager: ['暂无定时'],
  // A new day has used nothing yet in its first minutes.
  get ElectricityRank() {
    return energyToday(home) ? [] : ['暂无数据'];
  },
  // These need a gateway in the local network.
  TCPDeviceList: ['重新获取数据'],
  TCPHome: ['重新获取数据'],
  TCPSceneList: ['重新获取数据'],
  // These need the native module of the locks' maker.
  TTLockScanInfo: ['当前版本暂不支持蓝牙门锁'],
  TTLockWifiConfig: ['当前版本暂不支持蓝牙门锁'],
  WifiDoorLockConfig: ['当前版本暂不支持蓝牙门锁'],
  WifiDoorUnlockModePage: ['当前版本暂不支持蓝牙门锁'],
};

/** Screens that the browser draws otherwise on purpose. */
const others: RouteName[] = [
  // Played phones have no camera, and don't draw web pages.
  ...(['AddDeviceQRCode', 'AboutUs', 'Authorize', 'BleConfigWebPage'] as const),
  // The browser plays the kits of other makers, and the networks around the house.
  ...(['TTLockScanInfo', 'WiFiConnecting', 'WiFiUDPConnecting', 'WiFiList'] as const),
  // Its map follows a robot, which has gone on by the time that the other looks.
  'RobotLocation',
];

/**
 * Opens a screen, or what its button opens over it, both on a phone and in the browser, whose layout people have looked
 * at, and compares them.
 */
async function visitBoth(phone: Phone, browser: Browser, name: RouteName, button?: string) {
  // Passes the cloud's time, so that no test waits while a gateway searches.
  const haste = setInterval(() => cloud.pass({ ms: 10_000 }), 1000);
  onTestFinished(() => clearInterval(haste));
  const params = paramsFor(name);
  const [{ said, texts }, drawn] = await Promise.all([
    phone.visit(name, params, button),
    !others.includes(name) && browser.visit(name, params, button),
  ]);
  expect(said, 'in place of what bench/params.ts should open').toEqual(without[name] ?? []);
  if (drawn)
    expect(differences(texts, drawn, model), 'what stands elsewhere than in the browser').toEqual([]);
}

describe.each([
  { whom: 'the owner', number: '13800138000', names: [...inside].filter((name) => !forStaff.includes(name)) },
  { whom: 'the after-sales staff', number: '13800138004', names: forStaff },
])('every screen of $whom', ({ number, names }) => {
  let phone: Phone;
  let browser: Browser;
  beforeAll(async () => {
    // The browser may show notifications from the start.
    const PermissionsAndroid = { checkPermission: async () => true };
    [phone, browser] = await Promise.all([
      phoneAtHome(number, { PermissionsAndroid }),
      takeBrowser(cloud.url, model, number),
    ]);
    // A tab must have been opened before its screens can be.
    for (const [tab, words] of [
      ['房间', '玄关'],
      ['智能', '有人经过时楼梯踏步灯慢慢亮起'],
      ['我的', '账号管理'],
    ]) {
      for (const both of [phone, browser]) {
        await both.tap(tab);
        await both.sees(words);
      }
    }
  });
  afterAll(() => browser.close());
  test.each(names)('%s', (name) => visitBoth(phone, browser, name));

  /** One of each kind that lies over screens. */
  const opened = [
    ['DaliCCTLightSetting', '上电亮度'],
    ['ElectricityRank', '自定义'],
    ['Home', '添加'],
    ['RobotCall', '请选择取物点'],
    ['Setting_AddTiming', '自定义'],
    ['Setting_ParamsSetting', '电量清零'],
    ['UserSetting', '个人头像'],
  ] as const;
  test.each(opened.filter(([name]) => names.includes(name)))('%s after a tap on %s', (name, button) =>
    visitBoth(phone, browser, name, button),
  );
});

describe('before the sign-in', () => {
  let browser: Browser;
  beforeAll(async () => void (browser = await takeBrowser(cloud.url, model)));
  afterAll(() => browser.close());
  test.each(outside)('%s', async (name) => {
    const phone = newPhone();
    phone.start({ PersonalPrivacyProtocolShown: 'true' });
    await visitBoth(phone, browser, name);
  });
});
