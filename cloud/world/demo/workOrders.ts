/*
 * Builds the sample work orders of a house, with all dates relative to its cloud's clock, so they
 * keep their age whenever the demo starts. One helper makes the part that the owner files, another
 * the engineer's visit, and each order in the list spreads these and adds its status and devices.
 */
import type { House } from '../house';
import { dayFrom, dayName } from '../time/periods';
import { orderCode, type WorkOrder } from '../workOrders';

const hour = 3_600_000;
/** The ids of their accounts: the owner, and an engineer. */
const [owner, chen] = [1, 5];

/**
 * Without names this gives an empty list, so an order may come without pictures.
 */
const photos = (...names: string[]) => names.map((name) => `/pictures/photo/${name}/day.png`);

/** The owner's orders, one in each state, the newest first. */
export function demoOrders({ address, cloud }: House): WorkOrder[] {
  const now = cloud.now();
  // `days` counts back from today and `at` is a decimal hour: 1 and 18.37 give yesterday at
  // 18:22:12. The order code is derived from that same time.
  const filed = (days: number, at: number, type: 1 | 2 | 100, feedDesc: string, ...pictures: string[]) => {
    const createTime = dayFrom(now, -days) + at * hour;
    const apply = { type, source: 3, createTime, feedDesc, attachments: photos(...pictures) };
    return { orderCode: orderCode(createTime), accountId: owner, hands: [chen], apply };
  };
  // Here `days` counts forward, unlike in `filed`: 1 is tomorrow, -20 is twenty days ago.
  const visit = (days: number, hours: string, serviceDesc: string, serviceCode: string) => ({
    accountId: chen,
    serviceCode,
    serviceDesc,
    serviceAddress: address,
    attachments: [],
    serviceDateString: `${dayName(now, days)} ${hours}`,
  });
  // In the finished visit, `attachments` must follow the spread, or the empty list from `visit`
  // would replace its photos.
  return [
    {
      ...filed(1, 18.37, 2, '书房开关面板的“阅读”键按下后，灯光没有变化。', 'panel', 'lamp'),
      status: 0,
      devices: ['书房开关面板'],
    },
    {
      ...filed(4, 9.68, 2, '主卫地暖升温很慢，温控面板显示的温度比实际低三度左右。'),
      status: 1,
      devices: ['主卫地暖', '主卧温控面板'],
      service: visit(1, '14:00~18:00', '请提前打开地暖，调试约需一小时。', '24170608'),
    },
    {
      ...filed(6, 20.52, 2, '影音室的灯光面板偶尔没有反应。', 'breakers'),
      status: 2,
      devices: ['影音室灯光面板'],
      service: visit(0, '9:00~12:00', '需要打开影音室的配电箱。', '24170593'),
    },
    {
      ...filed(24, 10.09, 100, '想把书房的灯改成可以调光的，不知道原来的线路能不能用。', 'lamp', 'breakers'),
      status: 3,
      devices: [],
      service: {
        ...visit(-20, '14:00~18:00', '线路可用，已更换为调光模块，并演示了调光。', '24170121'),
        attachments: photos('lamp', 'panel', 'breakers'),
        completeTime: dayFrom(now, -20) + 15.7 * hour,
      },
    },
    {
      ...filed(62, 14.26, 1, '希望卷帘能按楼层一起关闭。'),
      status: 3,
      devices: [],
      handle: {
        handleResult: 1,
        handleDesc: '新建一个场景，加入该楼层的全部卷帘，即可一起关闭。',
        handleUserName: '售后小陈',
        handleTime: `${dayName(now, -61)} 10:20`,
      },
    },
  ];
}
