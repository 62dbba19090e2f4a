import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import type { BodyOf, CloudKey } from '../../contract';
import { Toast } from '../../utils/overlays';
import { AnswerArea } from '../loading/AnswerArea';
import type { HeaderProps } from './header';
import { Page } from './Page';
import type { Answer } from '../loading/useAnswer';
import { useSave } from '../loading/useSave';

interface Props<Key extends CloudKey> extends HeaderProps {
  /** The answer with what is edited. Nothing can be saved before it is there. Left out when creating something new. */
  loaded?: Pick<Answer, 'status' | 'reason' | 'reload'>;
  /** The answer has nothing to edit. */
  isEmpty?: boolean;
  saveTo: Key;
  /** Returns the body to save, or undefined if something is missing; the screen itself must then say what. */
  change: () => BodyOf<Key> | undefined | Promise<BodyOf<Key> | undefined>;
  onSaved: (msg?: string) => void;
  footer?: ReactNode;
  children: ReactNode;
}

/** A screen that edits or creates something, and saves it with "保存". */
export function SavePage<Key extends CloudKey>({
  loaded,
  isEmpty,
  saveTo,
  change,
  onSaved,
  children,
  ...page
}: Props<Key>) {
  const status = loaded?.status ?? 'ready';
  const send = useSave(saveTo, onSaved);
  const save = async () => {
    Keyboard.dismiss();
    if (status === 'loading') return Toast.show('数据加载中，请稍后');
    if (status === 'failed') return Toast.show(loaded?.reason ?? '网络错误,刷新重试');
    const body = await change();
    if (body) void send(body);
  };
  const isReady = status === 'ready';
  return (
    <Page
      {...page}
      scroll={isReady}
      buttonArrays={[!(isReady && isEmpty) && { text: '保存', onPress: () => void save() }]}
    >
      <AnswerArea status={status} reason={loaded?.reason} isEmpty={isEmpty} onRetry={loaded?.reload}>
        {children}
      </AnswerArea>
    </Page>
  );
}
