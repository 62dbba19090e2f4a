import { Envs } from '../config/environment';
import type { OutsidePlatform } from '../contract/account/account';
import type { ShareInfo } from '../contract/device/device';
import { ActionSheet, Spinner } from '../utils/overlays';
import type { AuthAnswer } from './umShareModule';

const names: Record<OutsidePlatform, string> = { 2: '微信', 0: 'QQ', 3: 'Apple' };

/** A sheet with possible outcomes in place of the other app. The stand-in cloud knows the first account. */
export const UMShareModule = {
  init(): void {},
  async auth(platform: OutsidePlatform): Promise<AuthAnswer> {
    Spinner.close();
    const choice = await ActionSheet.open({
      title: `${names[platform]}授权`,
      items: [
        { text: '已绑定手机号的账号' },
        { text: '未绑定手机号的账号' },
        { text: '拒绝授权', danger: true },
      ],
    });
    if (choice === 0) return { account: { uid: `bound-${platform}` } };
    if (choice === 1) return { account: { uid: `new-${platform}-${Date.now()}` } };
    return { message: '已取消授权' };
  },
  /** The card leads to a page of the cloud, so the demo can also open it as the friend who gets it. */
  async shareToMinProgram({ shareTitle, miniprogramLink = '' }: ShareInfo): Promise<boolean> {
    const choice = await ActionSheet.open({
      title: `分享到微信：${shareTitle}`,
      items: [{ text: '发送' }, { text: '发送，并替好友打开' }, { text: '发送失败', danger: true }],
    });
    if (choice === 1) window.open(new URL(miniprogramLink, Envs.host), '_blank', 'noopener');
    return choice !== 2;
  },
};
