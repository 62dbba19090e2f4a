import { memo, type ReactElement, type ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { radius, space } from '../../config/look';
import { useLowerEdge } from '../../native/screen/lowerEdge';
import { BottomSafeMargin, deviceWidth } from '../../native/screen/screen';
import { belowField } from '../../native/touch/belowField';
import { usePullToRefresh } from '../../native/touch/usePullToRefresh';
import { useTheme } from '../../store/hooks';
import { FooterEnd, FooterLoading, FooterRetry, ListError } from '../loading/listStates';
import { useRow, type RowStore } from './rowStore';
import type { List } from './useCloudList';

interface Props<Row> {
  list: List<Row>;
  /** Renders a row. Runs again when that row changes. */
  row: (row: Row, index: number) => ReactNode;
  /** Shown above all rows, and scrolls with them. */
  top?: ReactNode;
  /** The heading above a row that starts a new group, such as a day or a floor. `before` is the row above it. */
  heading?: (row: Row, before?: Row) => ReactNode;
  /** Keeps the current heading at the top while scrolling. */
  stickyHeadings?: boolean;
  /** Puts the rows under a heading into one card, with lines between them that start so far in; 'plain' has none. */
  joined?: number | 'plain';
  /**
   * The height of a row, or of a line of tiles, without the gap. A function if rows differ; undefined if heights aren't
   * known before rendering.
   */
  rowHeight?: number | ((row: Row) => number);
  /** Needed with `rowHeight` if joined rows have headings, so that a long list knows the position of each row. */
  headingHeight?: number;
  columns?: 1 | 2;
  /** The list's width, if something is beside it. */
  width?: number;
  /** The gap between rows. */
  gap?: number;
  /** Shown in place of each row while the list loads. */
  skeleton: ReactNode;
  skeletons?: number;
  empty: ReactElement;
  /** Runs when the list is pulled down, to reload other views of the same things. */
  onRefresh?: () => void;
  /** Stops the loading of further pages while rows are being selected. */
  isHeld?: boolean;
  /** Room at the end of the list for what floats over it. */
  bottom?: number;
}

/** Without this, React Native adds a style of its own to the content of an empty list. */
const Empty = ({ children }: { children: ReactNode }) => children;

/** A row or a heading. */
interface Line {
  key: string;
  index: number;
  height?: number;
  heading?: ReactNode;
}

function linesOf<Row>(
  { ids = [], store }: List<Row>,
  { heading, rowHeight }: Pick<Props<Row>, 'heading' | 'rowHeight'>,
): Line[] {
  return ids.flatMap((id, index) => {
    const row = store.get(id)!;
    const height = typeof rowHeight === 'function' ? rowHeight(row) : rowHeight;
    const line: Line = { key: id, index, height };
    const title = heading?.(row, index ? store.get(ids[index - 1]) : undefined);
    return title ? [{ key: `above ${id}`, index, heading: title }, line] : line;
  });
}

interface CellProps<Row> extends Pick<Props<Row>, 'row'> {
  store: RowStore<Row>;
  id: string;
  index: number;
}

/** The position of each line. Joined rows have no gap between them, but there is one after each card. */
function layoutOf(lines: Line[], headingHeight: number, gap?: number) {
  let offset = 0;
  return lines.map((line, index) => {
    const next = lines[index + 1];
    const below = gap ?? (!next || next.heading ? space.group : 0);
    const length = line.heading ? headingHeight : line.height! + below;
    offset += length;
    return { index, length, offset: offset - length };
  });
}

/** React Native renders all rows again when it adds some. `memo` spares those that didn't change. */
const Cell = memo(function Cell<Row>({ store, id, index, row }: CellProps<Row>) {
  const record = useRow(store, id);
  return record && row(record, index);
}) as <Row>(props: CellProps<Row>) => ReactNode;

interface PartProps {
  isFirst: boolean;
  isLast: boolean;
  /** Where the line above the row starts. */
  line: number | 'plain';
  height?: number;
  children: ReactNode;
}

/** The part of a shared card that a row takes. */
function CardPart({ isFirst, isLast, line, height, children }: PartProps) {
  const { colors, tones } = useTheme();
  return (
    <View
      style={[
        { height, backgroundColor: colors.themeBg },
        isFirst && styles.cardTop,
        isLast && styles.cardBottom,
      ]}
    >
      {!isFirst && line !== 'plain' && (
        <View style={[styles.split, { left: line, backgroundColor: tones.line }]} />
      )}
      {children}
    </View>
  );
}

/** A list with all its states: loading, empty, failed, pulled down, loading more, at its end. */
export function ListView<Row>({
  list,
  row,
  top,
  heading,
  stickyHeadings,
  joined,
  rowHeight,
  headingHeight = 0,
  columns = 1,
  width = deviceWidth,
  gap = columns === 2 ? space.tile : space.row,
  skeleton,
  skeletons = 10,
  empty,
  onRefresh,
  isHeld,
  bottom,
}: Props<Row>) {
  const { colors } = useTheme();
  const edge = useLowerEdge();
  /** Room below a message, which the voice button at the side doesn't cover. */
  const safeEdge = Math.min(edge, BottomSafeMargin);
  const { store, ids, status, hasMore, isRefreshing } = list;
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
    return (
      <View style={[styles.whole, { paddingBottom: safeEdge }]}>
        <ListError text={list.reason} onPress={retry} />
      </View>
    );
  }
  // A fixed width, since the last line may have only one tile.
  const tile = { width: (width - 2 * space.page - space.tile) / 2 };
  const cell = [columns === 2 ? tile : styles.row, { marginBottom: gap }];
  if (!ids) {
    return (
      <View aria-busy accessibilityLabel="正在加载" style={[styles.content, styles.skeletons]}>
        {Array.from({ length: skeletons }, (_, index) => (
          <View key={index} style={cell}>
            {skeleton}
          </View>
        ))}
      </View>
    );
  }
  const lines = linesOf(list, { heading, rowHeight });
  const lineHeight = joined === undefined && typeof rowHeight === 'number' && rowHeight + gap;
  const layout =
    rowHeight && !lineHeight && layoutOf(lines, headingHeight, joined === undefined ? gap : undefined);
  const more = status === 'failed' ? <FooterRetry onPress={list.loadNext} /> : <FooterLoading />;
  // When the footer returns, the list reports its end again, and so requests the page that was held back.
  const end = hasMore ? !isHeld && more : <FooterEnd />;

  const drawLine = (line: Line, place: number) => {
    if (line.heading) return line.heading;
    const drawn = <Cell store={store} id={line.key} index={line.index} row={row} />;
    if (joined === undefined) return <View style={cell}>{drawn}</View>;
    const isEnd = (other?: Line) => !other || Boolean(other.heading);
    return (
      <CardPart
        isFirst={isEnd(lines[place - 1])}
        isLast={isEnd(lines[place + 1])}
        line={joined}
        height={line.height}
      >
        {drawn}
      </CardPart>
    );
  };
  return (
    <FlatList
      // A new list for other columns, which `FlatList` can't change, and for another name, to start at the top.
      key={`${columns} ${list.name}`}
      data={lines}
      keyExtractor={({ key }) => key}
      numColumns={columns}
      renderItem={({ item, index }) => <>{drawLine(item, index)}</>}
      // `place + 1`, since the header counts as the first item even if it is empty.
      stickyHeaderIndices={
        stickyHeadings ? lines.flatMap((line, place) => (line.heading ? place + 1 : [])) : undefined
      }
      getItemLayout={
        layout
          ? (_, index) => layout[index]!
          : lineHeight
            ? (_, index) => ({ length: lineHeight, offset: lineHeight * index, index })
            : undefined
      }
      columnWrapperStyle={columns === 2 ? styles.line : undefined}
      initialNumToRender={10 / columns}
      windowSize={7}
      // Not after a failure: the footer's height changes then, and `FlatList` would report its end again and again.
      onEndReached={isHeld || status === 'failed' ? undefined : list.loadNext}
      onEndReachedThreshold={0.1}
      ListHeaderComponent={
        <>
          {pull.indicator}
          {top}
        </>
      }
      ListEmptyComponent={<Empty>{empty}</Empty>}
      ListFooterComponent={ids.length > 0 && end ? end : null}
      contentContainerStyle={[
        styles.content,
        { paddingBottom: bottom ?? (ids.length ? edge : safeEdge) + 10 },
        ids.length === 0 && (top ? styles.fill : styles.whole),
      ]}
      style={list.isOld && styles.old}
      {...belowField}
      {...pull.listProps}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.page, paddingTop: space.row },
  skeletons: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.tile, overflow: 'hidden', flex: 1 },
  // Never higher than the list, so that the picture of an empty one makes room for the words and buttons below.
  whole: { flex: 1 },
  // What stands above may be higher than the list, and phones scroll no further than this reaches.
  fill: { flexGrow: 1 },
  old: { opacity: 0.5 },
  line: { gap: space.tile },
  row: { width: '100%' },
  cardTop: { borderTopLeftRadius: radius.card, borderTopRightRadius: radius.card },
  cardBottom: {
    borderBottomLeftRadius: radius.card,
    borderBottomRightRadius: radius.card,
    marginBottom: space.group,
  },
  split: { position: 'absolute', top: 0, right: 16, height: 1 },
});
