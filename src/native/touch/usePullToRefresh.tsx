import type { ReactElement } from 'react';
import { RefreshControl, type ScrollViewProps } from 'react-native';

interface Pull {
  onRefresh: () => void;
  isRefreshing: boolean;
  color: string;
}

/** Props for the list, and what shows above it during a pull: here nothing, since the system draws that. */
export function usePullToRefresh({ onRefresh, isRefreshing, color }: Pull): {
  listProps: Partial<ScrollViewProps>;
  indicator: ReactElement | null;
} {
  const refreshControl = (
    <RefreshControl refreshing={isRefreshing} onRefresh={onRefresh} tintColor={color} colors={[color]} />
  );
  return { listProps: { refreshControl }, indicator: null };
}
