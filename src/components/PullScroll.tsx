import { useState, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { BottomSafeMargin } from '../native/screen/screen';
import { usePullToRefresh } from '../native/touch/usePullToRefresh';
import { useTheme } from '../store/hooks';

interface Props {
  /** Asks again for what is shown. */
  onPull: () => Promise<void> | void;
  /** An answer is on its way: for an `onPull` that doesn't wait for it. */
  isAsking?: boolean;
  children: ReactNode;
}

/** Content that may be longer than the screen, and is asked for again when it is pulled down. */
export function PullScroll({ onPull, isAsking = false, children }: Props) {
  const { colors } = useTheme();
  const [isRefreshing, setRefreshing] = useState(false);
  const pull = usePullToRefresh({
    isRefreshing: isRefreshing || isAsking,
    color: colors.activeIndiColor,
    onRefresh: async () => {
      setRefreshing(true);
      await onPull();
      setRefreshing(false);
    },
  });
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: BottomSafeMargin + 24 }} {...pull.listProps}>
      {pull.indicator}
      {children}
    </ScrollView>
  );
}
