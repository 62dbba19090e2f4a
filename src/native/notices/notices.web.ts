/*
 * Keeps the played phone's notification permission in memory, so a reload allows notifications
 * again.
 */
import { ActionSheet } from '../../utils/overlays';
import { addToPhone } from '../playedPhone.web';

let allowed = true;

addToPhone({ allowNotices: (isAllowed = true) => (allowed = isAllowed) });

/** `phone.allowNotices(false)` forbids notifications. A sheet stands for the phone's settings. */
export const notices = {
  areAllowed: async () => allowed,
  async openSettings(): Promise<void> {
    const items = [{ text: '允许通知' }, { text: '禁止通知', danger: true }];
    const choice = await ActionSheet.open({ title: '手机设置', items });
    // Index 0 is the allowing entry; without a choice the permission stays as it was.
    if (choice !== undefined) allowed = choice === 0;
  },
};
