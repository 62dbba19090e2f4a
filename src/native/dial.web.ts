import { ActionSheet } from '../utils/overlays';

/** A sheet in place of the phone's dialer. */
export async function dial(number: string): Promise<boolean> {
  const items = [{ text: '呼叫' }, { text: '此手机不能打电话', danger: true }];
  return (await ActionSheet.open({ title: `电话：${number}`, items })) !== 1;
}
