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
  /** What is edited: before it is there, nothing is saved over it. Left out where something new is made. */
  loaded?: Pick<Answer, 'status' | 'reason' | 'reload'>;
  /** Nothing came that could be edited. */
  isEmpty?: boolean;
  saveTo: Key;
  /** Nothing while something is missing, which the screen itself has said. */
  change: () => BodyOf<Key> | undefined | Promise<BodyOf<Key> | undefined>;
  onSaved: (msg?: string) => void;
  footer?: ReactNode;
  children: ReactNode;
}

/** A screen that edits something, or makes something new, and sends it when "保存" is tapped. */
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
