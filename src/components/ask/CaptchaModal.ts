import { NetUrls } from '../../config/netUrls';
import { WebUrls } from '../../network/hosts';
import { Toast } from '../../utils/overlays';
import { askPage } from './askPage';

export const CaptchaModal = {
  /** Lets the person solve the cloud's challenge. Returns a uuid, with which a code by SMS can be requested. */
  async open(): Promise<string | undefined> {
    const answer = await askPage({
      title: '安全验证',
      address: WebUrls(NetUrls.captchah5),
      // A uuid, or nothing when the challenge failed.
      answers: /^([\w-]{16,64})?$/,
      height: 0.75,
    });
    if (answer === '') Toast.show('验证失败');
    return answer && answer !== 'cancel' ? answer : undefined;
  },
};
