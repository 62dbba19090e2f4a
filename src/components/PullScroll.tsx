import { useState, type ReactNode } from 'react';
import { useLowerEdge } from '../native/screen/lowerEdge';
import { usePullToRefresh } from '../native/touch/usePullToRefresh';
import { belowField } from '../native/touch/belowField';
import { useTheme } from '../store/hooks';
import { ScrollArea } from './page/ScrollArea';

interface Props {
  /** Reloads what is shown. */
  onPull: () => Promise<void> | void;
  /** Whether a request is under way, if `onPull` doesn't wait for it. The indicator shows only after a pull. */
  isAsking?: boolean;
  /** Gets the lower end of the visible part, in points from the top of the content, after each scroll. */
  onSeen?: (bottom: number) => void;
  children: ReactNode;
}

/** Scrolling content that reloads when it is pulled down. */
export function PullScroll({ onPull, isAsking = false, onSeen, children }: Props) {
  const { colors } = useTheme();
  const edge = useLowerEdge();
  const [isRefreshing, setRefreshing] = useState(false);
  const [isPulled, setPulled] = useState(false);
  if (isPulled && !isRefreshing && !isAsking) setPulled(false);
  const pull = usePullToRefresh({
    isRefreshing: isPulled,
    color: colors.activeIndiColor,
    onRefresh: async () => {
      setPulled(true);
      setRefreshing(true);
      await onPull();
      setRefreshing(false);
    },
  });
  return (
    <ScrollArea
      contentContainerStyle={{ paddingBottom: edge + 24 }}
      scrollEventThrottle={50}
      {...belowField}
      {...pull.listProps}
      onScroll={(event) => {
        pull.listProps.onScroll?.(event);
        const { contentOffset, layoutMeasurement } = event.nativeEvent;
        onSeen?.(contentOffset.y + layoutMeasurement.height);
      }}
    >
      {pull.indicator}
      {children}
    </ScrollArea>
  );
}
