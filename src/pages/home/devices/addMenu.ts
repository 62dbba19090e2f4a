/*
 * Opens the menu behind the add button of the device screen and runs the row that was picked. Each
 * row carries its own `open`, which is handed the navigation, so rows that change screen and the
 * one that first calls the cloud are run alike.
 */
import type { Navigation } from '../../../navigation/useNavigation';
import { NotificationKeys } from '../../../config/constants';
import { NavigationBarHeight, StatusBarHeight } from '../../../native/screen/screen';
import { callCloud } from '../../../network/callCloud';
import { eventBus } from '../../../utils/eventBus';
import { PopMenu } from '../../../utils/overlays';

/** Adds a remote control whose keys are learned one by one. */
async function addCustomDevice({ navigate }: Navigation) {
  const answer = await callCloud('createRIStudyDevice', {}, { spinner: true });
  if (!answer.ok) return;
  // A successful call may still bring no result; then no screen opens, but the event below is sent
  // all the same.
  if (answer.result) navigate('RISelfLearn', { title: answer.result.name, deviceData: answer.result });
  eventBus.emit(NotificationKeys.kDeviceStatusNotification);
}

export const openDeviceLog = ({ navigate }: Navigation) => navigate('Logs', { title: '设备日志', type: 1 });

export async function openAddMenu(navigation: Navigation, isJuniorUser: boolean): Promise<void> {
  const log = { icon: 'history', title: '设备日志', open: openDeviceLog } as const;
  const rows = isJuniorUser
    ? [log]
    : ([
        {
          icon: 'qr_code_scanner',
          title: '扫码添加',
          open: ({ navigate }: Navigation) => navigate('AddDeviceQRCode'),
        },
        log,
        { icon: 'tune', title: '自定义设备', open: addCustomDevice },
        { icon: 'link', title: '设备授权', open: ({ navigate }: Navigation) => navigate('MideaAuthonList') },
      ] as const);
  // The menu starts 4 above the lower edge of the navigation bar.
  const frame = { top: StatusBarHeight + NavigationBarHeight - 4, right: 10, width: 150 };
  const chosen = await PopMenu.open({ frame, triangleRight: 15, items: [...rows] });
  // `chosen` is an index into `rows`, and the first row is 0, so it must be compared with
  // undefined and not tested for truth.
  if (chosen !== undefined) void rows[chosen].open(navigation);
}
