import { NotificationKeys } from '../../config/constants';
import { addDeviceOrderToSiriShortCut } from '../../native/siriShortcuts';
import type { Id } from '../../contract/call';
import { useEvent } from '../../utils/eventBus';
import { ActionSheet, Toast } from '../../utils/overlays';

/** Asks what Siri is to do with a device, and adds that as a shortcut. */
export async function addDeviceToSiri(id: Id, name: string): Promise<void> {
  const items = [{ text: '打开设备' }, { text: '关闭设备' }];
  const choice = await ActionSheet.open({ title: '选择需要执行的操作', items });
  if (choice !== undefined) addDeviceOrderToSiriShortCut(id, name, choice === 0 ? 1 : 0);
}

/** Shows whether a Siri shortcut was added, changed or deleted. */
export function useSiriOutcome(): void {
  useEvent(NotificationKeys.kRNAddSiriSuccess, (outcome) =>
    Toast.show(['添加快捷成功', '快捷已更新', '删除快捷成功'][Number(outcome) - 1]),
  );
}
