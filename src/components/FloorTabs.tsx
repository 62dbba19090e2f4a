/*
 * Shows a horizontally scrolling strip of floors and scrolls it so that the current one sits in
 * the middle. Positions are known only after layout, so the strip and its tabs store their
 * measurements in refs, and `center` runs from whichever event completes them. Later changes of
 * `currentIndex` scroll with animation. The selection itself belongs to the parent, which learns
 * of a tap through `onClick`.
 */
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { FloorRecord } from '../network/contract/home';
import { useTheme } from '../store/hooks';
import { sameId } from '../utils/ids';
import { TitleLine } from './header';
import { Text } from './Text';
import { Touchable } from './Touchable';

interface Props {
  floors: FloorRecord[];
  /**
   * Decides which tab is highlighted, while `currentIndex` decides which one is centered, so both
   * must refer to the same floor.
   */
  currentFloor: number;
  currentIndex: number;
  onClick: (floor: number, index: number) => void;
  /** A dot under the chosen one, in place of the line. */
  dot?: boolean;
}

/** The floors above a list; the chosen one stays in the middle. */
export function FloorTabs({ floors, currentFloor, currentIndex, onClick, dot }: Props) {
  const { colors, tones, isDark } = useTheme();
  const others = dot ? tones.second : colors.themeTextLight;
  const strip = useRef<ScrollView>(null);
  // Measurements live in refs because they only steer scrolling and need no new render.
  const width = useRef(0);
  const tabs = useRef<{ x: number; width: number }[]>([]);

  const center = (index: number, animated: boolean) => {
    const tab = tabs.current[index];
    // Does nothing until both widths are known. For a tab at x 200 that is 60 wide, in a strip 300
    // wide, it scrolls to 200 + 30 - 150 = 80.
    if (tab && width.current)
      strip.current?.scrollTo({ x: tab.x + tab.width / 2 - width.current / 2, animated });
  };
  useEffect(() => center(currentIndex, true), [currentIndex]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.content}
      onLayout={({ nativeEvent }) => {
        // Stored first, because `center` reads it.
        width.current = nativeEvent.layout.width;
        center(currentIndex, false);
      }}
    >
      {floors.map(({ floor, floorText }, index) => {
        const chosen = sameId(floor, currentFloor);
        return (
          <Touchable
            key={`${floor}${floorText}`}
            accessibilityRole="tab"
            accessibilityState={{ selected: chosen }}
            onPress={() => onClick(floor, index)}
            onLayout={({ nativeEvent }) => {
              // The chosen tab has larger, bold text, so its size changes with the selection; this
              // new layout centers it again with the right width.
              tabs.current[index] = nativeEvent.layout;
              if (index === currentIndex) center(index, false);
            }}
            style={styles.tab}
          >
            <View>
              {chosen && !dot && <TitleLine />}
              <Text bold={chosen} color={chosen ? colors.themeText : others} style={chosen && styles.chosen}>
                {floorText}
              </Text>
            </View>
            {chosen && dot && (
              <View style={[styles.dot, { backgroundColor: isDark ? '#6C93FF' : colors.blue }]} />
            )}
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingLeft: 10, paddingRight: 20, gap: 5 },
  tab: { height: '100%', justifyContent: 'center', paddingHorizontal: 10 },
  chosen: { fontSize: 18, lineHeight: 26 },
  dot: { position: 'absolute', bottom: 2, alignSelf: 'center', width: 6, height: 6, borderRadius: 3 },
});
