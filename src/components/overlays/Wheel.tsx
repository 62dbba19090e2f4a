import { memo, useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { space } from '../../config/look';
import { textWidth } from '../../utils/textWidth';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

const ROW = 40;
const ROWS = 5;
const GAP = 3;
/** In two lines of this font size even the longest names of regions fit into a third of a narrow phone. */
const SMALLEST = 11;
/** How many entries on each side of the chosen one are rendered, since thousands would take seconds. */
const DRAWN = 100;

interface Props {
  texts: string[];
  position: number;
  onChange: (position: number) => void;
  color: string;
  faint: string;
  /** In points, so that long texts can become smaller. Without it, wheels side by side are equally wide. */
  width?: number;
  /** Uses large figures, for a wheel on a page. */
  figures?: boolean;
}

// Only for browsers; on phones `snapToInterval` does this.
const snap = { scrollSnapType: 'y mandatory', scrollbarWidth: 'none' } as ViewStyle;
const snapRow = { scrollSnapAlign: 'center' } as ViewStyle;

interface EntryProps extends Pick<Props, 'color' | 'faint' | 'figures' | 'width'> {
  text: string;
  index: number;
  /** The distance from the chosen entry, limited because all further ones look the same. */
  distance: number;
  onPress: (index: number) => void;
}

/** Renders again only when its look changes, since a turning wheel passes many entries. */
const Entry = memo(function Entry(props: EntryProps) {
  const { text, index, distance, color, faint, figures, width = Infinity, onPress } = props;
  const fitting = Math.floor((20 * (width - 2 * GAP)) / textWidth(text, 'title'));
  const fontSize = Math.max(Math.min(distance === 0 ? 20 : 17, fitting), SMALLEST);
  const isSmallest = fontSize === SMALLEST;
  return (
    <Touchable
      accessibilityRole="menuitem"
      accessibilityState={{ selected: distance === 0 }}
      onPress={() => onPress(index)}
      style={[styles.row, snapRow]}
    >
      <Text
        center
        numberOfLines={isSmallest ? 2 : 1}
        color={distance === 0 ? color : faint}
        style={[
          { fontSize, lineHeight: isSmallest ? 16 : 26, opacity: distance > 1 ? 0.7 : 1 },
          figures && {
            fontSize: distance === 0 ? 26 : 23,
            lineHeight: 32,
            fontFamily: 'Barlow_500Medium',
          },
        ]}
      >
        {text}
      </Text>
    </Touchable>
  );
});

/** One wheel: the entry in the middle is chosen. */
export function Wheel({ texts, position, onChange, color, faint, width, figures }: Props) {
  const list = useRef<ScrollView>(null);
  // The position that the parent knows. If it passes another one, the wheel turns there.
  const shown = useRef(-1);
  // The position to which the wheel is turning by itself. Entries that it passes aren't chosen.
  const target = useRef<number | null>(null);

  const turn = (to: number, animated: boolean) => {
    shown.current = to;
    target.current = animated ? to : null;
    list.current?.scrollTo({ y: to * ROW, animated });
  };

  useEffect(() => {
    if (shown.current !== position) turn(position, shown.current >= 0);
  }, [position]);

  const tell = useRef(onChange);
  useEffect(() => void (tell.current = onChange));
  const choose = (next: number) => {
    if (next === shown.current) return;
    shown.current = next;
    tell.current(next);
  };
  const press = (index: number) => {
    choose(index);
    turn(index, true);
  };

  const settle = (offset: number) => {
    const next = Math.min(Math.max(Math.round(offset / ROW), 0), texts.length - 1);
    if (next === target.current) target.current = null;
    if (target.current === null) choose(next);
  };

  const take = () => {
    target.current = null;
  };

  return (
    <ScrollView
      ref={list}
      style={[styles.wheel, { flexGrow: width ?? 1, flexBasis: 0 }, snap]}
      contentContainerStyle={styles.content}
      contentOffset={{ x: 0, y: position * ROW }}
      showsVerticalScrollIndicator={false}
      snapToInterval={ROW}
      decelerationRate="fast"
      scrollEventThrottle={32}
      onTouchStart={take}
      {...{ onWheel: take }}
      onScroll={({ nativeEvent }) => settle(nativeEvent.contentOffset.y)}
    >
      {texts.map((text, index) => {
        const distance = Math.abs(index - position);
        if (distance > DRAWN) return <View key={index} style={[styles.row, snapRow]} />;
        return (
          <Entry
            key={index}
            text={text}
            index={index}
            color={color}
            faint={faint}
            figures={figures}
            width={width}
            distance={Math.min(distance, 2)}
            onPress={press}
          />
        );
      })}
    </ScrollView>
  );
}

/** Wheels side by side, with a band behind their chosen entries. */
export function WheelBand({ color, children }: { color: string; children: React.ReactNode }) {
  return (
    <View style={styles.wheels}>
      <View pointerEvents="none" style={[styles.band, { backgroundColor: color }]} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', height: ROW * ROWS, marginHorizontal: space.page },
  band: { position: 'absolute', left: 0, right: 0, top: ROW * 2, height: ROW, borderRadius: 10 },
  wheel: { height: ROW * ROWS },
  content: { paddingVertical: ROW * 2 },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center', paddingHorizontal: GAP },
});
