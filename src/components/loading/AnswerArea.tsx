import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ListError, ListLoading } from './listStates';
import type { AnswerStatus } from './useAnswer';

interface Props {
  status: AnswerStatus;
  /** Why it failed, where that wasn't the network. */
  reason?: string;
  isEmpty?: boolean;
  /** Of what stands in for the content; without it, that fills its place. */
  height?: number;
  onRetry?: () => void;
  children?: ReactNode;
}

/** The place of an answer: it is awaited, it failed, it holds nothing, or it is there. */
export function AnswerArea({ status, reason, isEmpty, height, onRetry, children }: Props) {
  if (status === 'ready' && !isEmpty) return children;
  const style = height ? [styles.area, { height }] : undefined;
  if (status === 'failed') return <ListError text={reason} style={style} onPress={onRetry} />;
  return <ListLoading style={style} text={status === 'loading' ? '数据加载中...' : '暂无数据'} />;
}

const styles = StyleSheet.create({
  area: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', paddingVertical: 12 },
});
