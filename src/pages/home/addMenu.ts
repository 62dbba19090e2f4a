/*
 * Opens a small menu under the title row, waits for the choice and runs the `open` of the chosen
 * row.
 */
import type { Navigation } from '../../navigation/useNavigation';
import { StatusBarHeight } from '../../native/screen/screen';
import { PopMenu } from '../../utils/overlays';

/** What can be added to the house. The lists open below the editors, so that going back shows where the new thing is. */
export async function openAddMenu(
  { navigate, push, switchTab }: Navigation,
  numColumns: 1 | 2,
): Promise<void> {
  // The menu answers with an index into this array, so the rows need no ids.
  const rows = [
    {
      icon: 'wand_stars',
      title: '添加场景',
      // The list must come first: opened second, it would cover the editor.
      open() {
        navigate('Scene', { title: '全部场景', numColumns });
        push('AddScene', { title: '添加场景' });
      },
    },
    {
      icon: 'add_circle',
      title: '添加设备',
      open() {
        navigate('Device', { title: '全部设备', numColumns });
        push('AddDeviceQRCode');
      },
    },
    {
      icon: 'automation',
      title: '添加智能',
      open: () => switchTab('Smart', 'AddSmart', { title: '新增智能' }),
    },
    {
      icon: 'qr_code_scanner',
      title: '扫一扫',
      // The same screen as for adding a device, here opened with `isOnlyQr`.
      open: () => push('AddDeviceQRCode', { title: '扫一扫', isOnlyQr: true }),
    },
  ] as const;
  const frame = { top: StatusBarHeight + 40, right: 10, width: 140 };
  const chosen = await PopMenu.open({ frame, triangleRight: 15, items: [...rows] });
  // Compared with undefined because the first row has the index 0, which a plain truth test would
  // drop.
  if (chosen !== undefined) rows[chosen].open();
}
