/*
 * Follows service orders from the customer's request to the end of the visit, and checks at each
 * stage who can see, assign or begin them. The customer passes on a number with which the visit
 * begins, and from then until it is closed the engineer can enter the customer's house. Most
 * requests go through signed-in callers; uploads and camera pictures use `fetch` on the cloud's
 * address, and the cloud's clock is moved on by hand.
 */
import { expect, test } from 'vitest';
import { testCloud } from '../../testCloud';

const home = testCloud();
const { signIn } = home;
const staff = '13800138004';

/** Returns the picture's address. */
async function upload() {
  const form = new FormData();
  // The upload bypasses the signed-in callers, so it has to bring its token itself, as a field of
  // the form.
  form.append('token', '1-phone');
  // Latin-1 keeps `\x89` as the single byte with which a PNG begins; UTF-8 would turn it into two.
  form.append('files', new Blob(['\x89PNG'].map((text) => Buffer.from(text, 'latin1'))), 'a.png');
  const response = await fetch(`${home.cloud.url}/api/minio/upload/batch`, { method: 'POST', body: form });
  return (await response.json()).result[0].url;
}

test('customer and staff see the same order, and nobody else can open it', async () => {
  const [customer, member, helper] = [await signIn(), await signIn('13800138001'), await signIn(staff)];
  const { result: home } = await customer('/device/list_v3', { showRobot: 1 });
  const [{ deviceId: businessId, deviceName }] = home.list;
  const url = await upload();
  const order = { platform: 1, type: '2', houseId: 1, feedDesc: '闪', attachments: [{ type: 1, url }] };
  const items = [{ businessId, businessType: 1, remark: '' }];
  // `wrong` is spread last and so overrides the order. The first case has no items, which an order
  // of type '2' needs, and the second has a picture that wasn't uploaded to this cloud.
  for (const wrong of [{ items: [] }, { items, attachments: [{ type: 1, url: 'http://x/y.png' }] }])
    expect(await customer('/after/feedback/apply', { ...order, ...wrong })).toMatchObject({ code: 1 });
  await customer('/after/feedback/apply', { ...order, items });
  // Files the same order again, so that the codes have to differ even where the contents don't.
  await customer('/after/feedback/apply', { ...order, items });

  const { result } = await customer('/after/feedback/record', { type: 1, platform: 1 });
  const codes = result.list.map(({ orderCode }: { orderCode: string }) => orderCode);
  expect(new Set(codes).size).toBe(result.list.length);
  const [orderCode] = codes;
  // The first is a member of the same house, so sharing a house with the customer isn't enough to
  // open the order.
  for (const other of [member, await signIn('13700137001')])
    expect(await other('/after/feedback/detail', { orderCode })).toMatchObject({ code: 1 });
  // The cloud reshapes what was sent: attachments come back as plain addresses, and items are
  // grouped by `businessType` with the device's name filled in.
  expect(await helper('/after/feedback/detail', { orderCode })).toMatchObject({
    result: {
      status: 0,
      apply: { applyUserPhone: '13800138000', feedDesc: '闪', attachments: [url] },
      faultDetails: [{ businessType: 1, items: [{ businessName: deviceName }] }],
    },
  });

  const { result: colleagues } = await helper('/after/user/list', { businessType: 1 });
  const appointment = { orderCode, appointAccountId: colleagues[0].accountId };
  expect(await customer('/after/feedback/appoint', appointment)).toMatchObject({ code: 1 });
  expect(await helper('/after/feedback/appoint', appointment)).toMatchObject({ code: 0 });
  // An order can be appointed once, so the very request that has just succeeded is now refused.
  expect(await helper('/after/feedback/appoint', appointment)).toMatchObject({ code: 1 });
});

test('a visit begins with the number that only the customer can see', async () => {
  const [customer, helper] = [await signIn(), await signIn(staff)];
  const { result } = await customer('/after/feedback/record', { type: 1, platform: 1 });
  // Status 1 is an order whose visit can begin; once it has begun, the status is 2, as the last
  // line of the test checks.
  const { orderCode } = result.list.find(({ status }: { status: number }) => status === 1);
  const serviceOf = async (ask: typeof customer) =>
    (await ask('/after/feedback/detail', { orderCode })).result.service;
  const { serviceCode } = await serviceOf(customer);
  // Searches the whole answer as text, so the number would also be noticed under another field's
  // name.
  expect(JSON.stringify(await serviceOf(helper))).not.toContain(serviceCode);

  const begin = (ask: typeof customer, code: string) =>
    ask('/after/abutment/service', { orderCode, serviceCode: code });
  // Even with the right number, the customer can't begin the visit.
  expect(await begin(customer, serviceCode)).toMatchObject({ code: 1 });
  expect(await begin(helper, '1')).toMatchObject({ code: 1 });
  // A space before the number, as copying may leave it, does no harm.
  expect(await begin(helper, ` ${serviceCode}`)).toMatchObject({ code: 0 });
  expect(await customer('/after/feedback/detail', { orderCode })).toMatchObject({ result: { status: 2 } });
});

test('the number of a visit cannot be guessed by trying', async () => {
  const [customer, helper] = [await signIn(), await signIn(staff)];
  const { result } = await customer('/after/feedback/record', { type: 1, platform: 1 });
  const { orderCode } = result.list.find(({ status }: { status: number }) => status === 1);
  const { serviceCode } = (await customer('/after/feedback/detail', { orderCode })).result.service;
  const begin = (code: unknown) => helper('/after/abutment/service', { orderCode, serviceCode: code });
  // Waits for each attempt, so all five have failed before the right number is tried.
  for (const wrong of [1, 2, 3, 4, 5]) await begin(wrong);
  // The right number is refused now too, so this answer gives nothing away about it.
  expect(await begin(serviceCode)).toMatchObject({ code: 1 });
  // One hour and one millisecond. The same number works afterwards, so the failures only block it
  // for a time and don't replace it.
  home.cloud.pass({ ms: 3_600_001 });
  expect(await begin(serviceCode)).toMatchObject({ code: 0 });
});

test('a customer who has left a house lets nobody into it, and orders take nothing but texts', async () => {
  const [member, helper] = [await signIn('13800138001'), await signIn(staff)];
  const order = { platform: 1, type: '1', houseId: 1, feedDesc: '闪', items: [], attachments: null };
  // An object in place of a text, an unknown type, and a house that this customer doesn't belong
  // to. Each is refused, although the rest of the order is valid.
  for (const wrong of [{ feedDesc: { a: 1 } }, { type: '3' }, { houseId: 2 }])
    expect(await member('/after/feedback/apply', { ...order, ...wrong })).toMatchObject({ code: 1 });
  await member('/after/feedback/apply', order);
  // Relies on the list beginning with the latest order, which is the one just filed.
  const [{ orderCode }] = (await member('/after/feedback/record', { type: 1, platform: 1 })).result.list;
  const visit = {
    serviceDate: '1月4日 9:00~12:00',
    serviceAddress: '湖边',
    serviceDesc: '好',
    attachments: null,
  };
  await helper('/after/debug/apply', { orderCode, serviceAccountId: 5, ...visit });
  // Fetched while the customer is still a member, so that the refusal below can't come from a
  // wrong number.
  const { serviceCode } = (await member('/after/feedback/detail', { orderCode })).result.service;
  // From a member who doesn't hold the house, this request means leaving it; the house itself
  // stays.
  await member('/house/del', { id: 1 });
  // Membership is checked when the visit begins, not just when the order is filed.
  expect(await helper('/after/abutment/service', { orderCode, serviceCode })).toMatchObject({
    msg: '客户已不是该房屋的成员',
  });
});

test('an engineer has access until the visit ends, and cannot get anything that opens the house later', async () => {
  const [owner, helper, engineer] = [await signIn(), await signIn(staff), await signIn('13700137000')];
  const order = { platform: 1, type: '1', houseId: 1, feedDesc: '闪', items: [], attachments: null };
  const visit = { serviceDate: '1月4日', serviceAddress: '湖边', serviceDesc: '好', attachments: null };
  /** Lets a customer file an order, and begins the engineer's visit to them. */
  const begin = async (customer: typeof owner) => {
    await customer('/after/feedback/apply', order);
    const [{ orderCode }] = (await customer('/after/feedback/record', { type: 1, platform: 1 })).result.list;
    const { result: people } = await helper('/after/user/list', { businessType: 2 });
    const { accountId } = people.find(({ phone }: { phone: string }) => phone === '13700137000');
    await helper('/after/debug/apply', { orderCode, serviceAccountId: accountId, ...visit });
    const { serviceCode } = (await customer('/after/feedback/detail', { orderCode })).result.service;
    // Adds the order's code to the engineer's answer, so callers can check `code` or `msg` and
    // close the visit later.
    return { orderCode, ...(await engineer('/after/abutment/service', { orderCode, serviceCode })) };
  };
  const { orderCode, code } = await begin(owner);
  expect(code).toBe(0);
  // The visit alone opens the house to the engineer: the same request is refused once it is
  // closed.
  expect(await engineer('/house/changeUpdate', { id: 1 })).toMatchObject({ code: 0 });

  const [{ deviceId }, { deviceId: door }] = [
    await owner.device('阳台门锁'),
    await owner.device('入户智能门锁'),
  ];
  const [{ devices }] = (await owner('/controller/setmanage_v2', { key: '一楼Zigbee网关' })).result;
  const parentId = devices[0].id;
  await owner('/device/downWIFI_v2', { parentId, ssid: '家', pwd: '12345678' });
  // `toEqual` allows no further fields, so this fails if the password stored just above comes
  // along with the network's name.
  expect((await engineer('/device/getWifi_v2', { parentId })).result).toEqual({ ssid: '家' });
  const [camera] = (await engineer('/account/cameraListTrust')).result.cameraList;
  // Keeps the camera's token from the visit. The same address is asked again at the end, when it
  // must no longer give a picture.
  const look = () =>
    fetch(`${home.cloud.url}/camera/${camera.serialNumber}/live.svg?token=${camera.ysAccessToken}`);
  expect((await look()).status).toBe(200);

  // These requests would yield something that outlasts the visit, such as keys, door codes or new
  // members, or tell about the people of the house. The exact text matters: a refusal for another
  // reason, such as an unknown device, would not pass.
  for (const [path, body] of [
    ['/wifi/lock/keyGet', { deviceId }],
    ['/wifi/lock/pwd', { deviceId, pageNo: 1, pageSize: 20 }],
    ['/wifi/lock/pwd/edit', { deviceId, type: 3, keyboardPwdName: '我', keyboardPwd: '1234' }],
    ['/wifi/lock/identityCard/add', { deviceId, cardName: '我', cardNumber: 7 }],
    ['/wifi/lock/initialize', { lockData: 'X1/mine', lockAlias: '门' }],
    ['/device/changeDoorPwd', { id: door, name: '我', password: '123456' }],
    ['/account/memberPermission/list', {}],
    ['/account/memberLoginRecord_V2', { accountId: 2 }],
    ['/member/qr/generate', { houseId: 1, type: 2 }],
    ['/account/memberPermission/createAndUpdate', { phone: '13700137000', type: 2, code: '1' }],
    ['/device/share/add', { deviceId: 1, uuid: 'a', type: 4 }],
    ['/debug/create', { authDays: 3 }],
  ] as const)
    expect(await engineer(path, body)).toMatchObject({ msg: '该操作仅限房屋成员' });
  expect(await engineer('/house/del', { id: 1 })).toMatchObject({ code: 1 });
  const aboutPeople = { type: 7, page: 1 };
  // The owner's list must have entries, or the engineer's empty one would prove nothing.
  expect((await owner('/message/listLevel_v3', aboutPeople)).result.list).not.toEqual([]);
  expect((await engineer('/message/listLevel_v3', aboutPeople)).result.list).toEqual([]);
  // Here the engineer is customer and visitor at once. Access to the house isn't membership, so a
  // visit can't be used to begin another one.
  expect(await begin(engineer)).toMatchObject({ msg: '客户已不是该房屋的成员' });
  // Closes the first visit, by its `orderCode`. With that the engineer loses both the house and
  // the camera's picture, without having signed out.
  await engineer('/after/debug/close', { orderCode, serviceDesc: '好', attachments: null });
  expect(await engineer('/house/changeUpdate', { id: 1 })).toMatchObject({ msg: '您不是该房屋的成员' });
  expect((await look()).status).toBe(404);
});
