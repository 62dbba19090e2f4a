import { useState, type ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { BottomSafeMargin } from '../../native/screen';
import { usePullToRefresh } from '../../native/usePullToRefresh';
import { useTheme } from '../../store/hooks';
import type { Panel } from './usePanel';

/** The content of a panel that is longer than the screen: pulled down, it asks for the status. */
export function PanelScroll({ panel, children }: { panel: Pick<Panel, 'reload'>; children: ReactNode }) {
  const { colors } = useTheme();
  const [isRefreshing, setRefreshing] = useState(false);
  const pull = usePullToRefresh({
    isRefreshing,
    color: colors.activeIndiColor,
    onRefresh: async () => {
      setRefreshing(true);
      await panel.reload();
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
