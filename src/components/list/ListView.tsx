import { memo, type ReactElement, type ReactNode } from 'react';
import { FlatList, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen';
import { usePullToRefresh } from '../../native/usePullToRefresh';
import { useTheme } from '../../store/hooks';
import { FooterEnd, FooterLoading, FooterRetry, ListError } from '../listStates';
import type { List } from './useList';

interface Props<Row> {
  list: List<Row>;
  /** Draws the row of an id; it reads the row itself with `useRow`. */
  row: (id: string, index: number) => ReactElement;
  /** Height of a row, or of a line of tiles, without the gap. Rows that grow have none. */
  rowHeight?: number;
  columns?: 1 | 2;
  /** Between the rows. */
  gap?: number;
  /** Stands for a row that is still to come. */
  skeleton: ReactNode;
  skeletons?: number;
  empty: ReactElement;
  header?: ReactElement;
  /** Besides the list itself, for what else shows the same things. */
  onRefresh?: () => void;
  /** Room for what floats over its end. */
  bottom?: number;
  footer?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The toolkit lays a style of its own over what stands in an empty list. */
const Empty = ({ children }: { children: ReactNode }) => children;

interface CellProps extends Pick<Props<unknown>, 'row'> {
  id: string;
  index: number;
  tile: boolean;
}

/** The toolkit draws every cell anew when it adds some; this keeps what did not change out of it. */
const Cell = memo(function Cell({ id, index, row, tile }: CellProps) {
  return <View style={tile ? styles.tile : styles.row}>{row(id, index)}</View>;
});

/** A list with everything that can happen to it: loading, empty, failed, pulled, more to come, at its end. */
export function ListView<Row>({
  list,
  row,
  rowHeight,
  columns = 1,
  gap = columns === 2 ? space.tile : space.row,
  skeleton,
  skeletons = 10,
  empty,
  header,
  onRefresh,
  bottom = BottomSafeMargin + 10,
  footer = true,
  style,
}: Props<Row>) {
  const { colors } = useTheme();
  const { ids, status, hasMore, isRefreshing } = list;
  const pull = usePullToRefresh({
    isRefreshing,
    color: colors.activeIndiColor,
    onRefresh: () => {
      if (isRefreshing) return;
      list.refresh();
      onRefresh?.();
    },
  });

  if (!ids && status === 'failed') {
    const retry = () => {
      list.reload();
      onRefresh?.();
    };
    return <ListError onPress={retry} />;
  }
  if (!ids) {
    return (
      <View aria-busy accessibilityLabel="正在加载" style={[styles.content, styles.skeletons]}>
        {Array.from({ length: skeletons }, (_, index) => (
          <View key={index} style={columns === 2 ? styles.tile : styles.row}>
            {skeleton}
          </View>
        ))}
      </View>
    );
  }
  const lineHeight = rowHeight && rowHeight + gap;
  const more = status === 'failed' ? <FooterRetry onPress={list.loadNext} /> : <FooterLoading />;
  const end = hasMore ? more : <FooterEnd />;
  return (
    <FlatList
      // The toolkit cannot change the number of columns of a list.
      key={columns}
      data={ids}
      keyExtractor={(id) => id}
      numColumns={columns}
      renderItem={({ item, index }) => <Cell id={item} index={index} row={row} tile={columns === 2} />}
      getItemLayout={
        lineHeight ? (_, index) => ({ length: lineHeight, offset: lineHeight * index, index }) : undefined
      }
      columnWrapperStyle={columns === 2 ? styles.line : undefined}
      initialNumToRender={10 / columns}
      windowSize={7}
      onEndReached={list.loadNext}
      onEndReachedThreshold={0.1}
      ListHeaderComponent={
        <>
          {pull.indicator}
          {header}
        </>
      }
      ListEmptyComponent={<Empty>{empty}</Empty>}
      ListFooterComponent={footer && ids.length > 0 ? end : null}
      contentContainerStyle={[styles.content, { paddingBottom: bottom }, ids.length === 0 && styles.fill]}
      style={style}
      {...pull.listProps}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.page, paddingTop: space.row },
  skeletons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.tile, overflow: 'hidden', flex: 1 },
  fill: { flexGrow: 1 },
  line: { gap: space.tile },
  row: { width: '100%', marginBottom: space.row },
  tile: { flex: 1, flexBasis: '45%', marginBottom: space.tile },
});
