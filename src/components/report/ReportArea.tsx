import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Colors } from '../../config/palettes';
import { Button } from '../Button';
import { Text } from '../Text';
import type { AnswerStatus } from '../useAnswer';

interface Props {
  status: AnswerStatus;
  isEmpty?: boolean;
  /** Of the texts that stand for the content. */
  height?: number;
  onRetry: () => void;
  children: ReactNode;
}

/** The place of an answer: it is awaited, it failed, it holds nothing, or it is there. */
export function ReportArea({ status, isEmpty, height = 220, onRetry, children }: Props) {
  if (status === 'ready' && !isEmpty) return children;
  return (
    <View style={[styles.area, { height }]}>
      {status === 'failed' ? (
        <Button quiet text="网络错误,刷新重试" onPress={onRetry} />
      ) : (
        <Text kind="extra" color={Colors.themeTextLightGray}>
          {status === 'loading' ? '数据加载中...' : '暂无数据'}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ area: { alignItems: 'center', justifyContent: 'center' } });
