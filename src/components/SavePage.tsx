import type { ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { callCloud } from '../network/callCloud';
import type { BodyOf, CloudKey } from '../network/contract';
import { Toast } from '../utils/overlays';
import { AnswerArea } from './AnswerArea';
import type { HeaderProps } from './header';
import { Page } from './Page';
import type { Answer } from './useAnswer';

interface Props<Key extends CloudKey> extends HeaderProps {
  /** What is edited. Before it is there, nothing is saved over it. */
  loaded: Pick<Answer, 'status' | 'reload'>;
  /** Nothing came that could be edited. */
  isEmpty?: boolean;
  saveTo: Key;
  /** Nothing while something is missing, which the screen itself has said. */
  change: () => BodyOf<Key> | undefined;
  onSaved: () => void;
  children: ReactNode;
}

/** A screen that loads something, lets it be edited, and sends it when "保存" is tapped. */
export function SavePage<Key extends CloudKey>({
  loaded: { status, reload },
  isEmpty,
  saveTo,
  change,
  onSaved,
  children,
  ...header
}: Props<Key>) {
  const save = async () => {
    Keyboard.dismiss();
    if (status === 'loading') return Toast.show('数据加载中，请稍后');
    if (status === 'failed') return Toast.show('网络错误,刷新重试');
    const body = change();
    if (body && (await callCloud(saveTo, body, { spinner: true })).ok) onSaved();
  };
  const isReady = status === 'ready';
  return (
    <Page
      {...header}
      scroll={isReady}
      buttonArrays={[!(isReady && isEmpty) && { text: '保存', onPress: () => void save() }]}
    >
      <AnswerArea status={status} isEmpty={isEmpty} onRetry={reload}>
        {children}
      </AnswerArea>
    </Page>
  );
}
