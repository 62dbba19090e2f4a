import { Children, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react';
import {
  ScrollView,
  StyleSheet,
  View,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useReducedMotion } from '../native/screen/motion';
import { deviceWidth } from '../native/screen/screen';

interface Props {
  page: number;
  /** Runs when the person swipes to another page. */
  onChange: (page: number) => void;
  /** Turns swiping off. */
  isLocked?: boolean;
  children: ReactNode;
}

/**
 * Pages side by side. Each is rendered when it first comes into view, and then kept. They lie in a plain scroll view,
 * so that the system decides whether a touch moves the pages, or a list or slider in them.
 */
export function Pager({ page, onChange, isLocked, children }: Props) {
  const reduced = useReducedMotion();
  const strip = useRef<ScrollView>(null);
  /** The page that the strip is scrolling to by itself. Pages that it passes on the way don't count as chosen. */
  const target = useRef<number>(undefined);
  const position = useRef(page);
  const [seen, setSeen] = useState<readonly number[]>([page]);
  const see = (...pages: number[]) => {
    if (pages.some((each) => !seen.includes(each))) setSeen([...new Set([...seen, ...pages])]);
  };
  see(page);

  const turn = useEffectEvent(() => {
    if (target.current === undefined && Math.round(position.current) === page) return;
    target.current = page;
    strip.current?.scrollTo({ x: page * deviceWidth, animated: !reduced });
  });
  useEffect(() => turn(), [page]);

  const onScroll = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const { contentOffset, layoutMeasurement } = nativeEvent;
    // While another screen covers this one, browsers report a width and a position of 0.
    if (!layoutMeasurement.width) return;
    position.current = contentOffset.x / deviceWidth;
    const nearest = Math.round(position.current);
    if (target.current !== undefined) {
      if (Math.abs(position.current - target.current) < 0.01) target.current = undefined;
      return;
    }
    see(Math.floor(position.current), Math.ceil(position.current));
    if (nearest !== page) onChange(nearest);
  };

  return (
    <ScrollView
      ref={strip}
      horizontal
      pagingEnabled
      scrollEnabled={!isLocked}
      bounces={false}
      overScrollMode="never"
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={16}
      onScroll={onScroll}
      onTouchStart={() => (target.current = undefined)}
      style={styles.strip}
    >
      {Children.map(children, (child, index) => (
        <View collapsable={false} aria-hidden={index !== page} style={styles.page}>
          {seen.includes(index) && child}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flex: 1 },
  page: { width: deviceWidth, height: '100%' },
});
