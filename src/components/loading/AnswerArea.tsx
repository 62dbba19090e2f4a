import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ListError, ListLoading } from './listStates';
import type { AnswerStatus } from './useAnswer';

interface Props {
  status: AnswerStatus;
  /** The cloud's reason for a failure. Undefined after a network error. */
  reason?: string;
  isEmpty?: boolean;
  /** The height of the placeholder. Without it, the placeholder fills its parent. */
  height?: number;
  onRetry?: () => void;
  children?: ReactNode;
}

/** Shows the content once its answer is there, and before that a placeholder: loading, failed or empty. */
export function AnswerArea({ status, reason, isEmpty, height, onRetry, children }: Props) {
  if (status === 'ready' && !isEmpty) return children;
  const style = height ? [styles.area, { height }] : undefined;
  if (status === 'failed') return <ListError text={reason} style={style} onPress={onRetry} />;
  return <ListLoading style={style} text={status === 'loading' ? '数据加载中...' : '暂无数据'} />;
}

const styles = StyleSheet.create({
  area: { alignSelf: 'stretch', alignItems: 'center', justifyContent: 'center', paddingVertical: 12 },
});
