import { useState, type ReactNode } from 'react';
import { useLowerEdge } from '../native/screen/lowerEdge';
import { usePullToRefresh } from '../native/touch/usePullToRefresh';
import { belowField } from '../native/touch/belowField';
import { useTheme } from '../store/hooks';
import { ScrollArea } from './page/ScrollArea';

interface Props {
  /** Asks again for what is shown. */
  onPull: () => Promise<void> | void;
  /**
   * An answer is on its way: for an `onPull` that doesn't wait for it. One that nobody pulled for moves nothing.
   */
  isAsking?: boolean;
  /** How far down the content can be seen, whenever that changes. */
  onSeen?: (bottom: number) => void;
  children: ReactNode;
}

/** Content that may be longer than the screen, and is asked for again when it is pulled down. */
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
