/*
 * Draws a row of tabs and scrolls it so that the chosen one is in the middle. Layout events store
 * the width of the row and the place of each tab in refs, and `center` reads both. These events
 * can come in either order, so both handlers call `center`, and it scrolls only once both sizes
 * are known. Later choices scroll with an animation, through the effect.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { space } from '../config/look';
import { belowField } from '../native/touch/belowField';
import { useTheme } from '../store/hooks';
import { TabButtons, type TabsProps } from './TabButtons';
import { Text } from './Text';

interface Props extends TabsProps {
  /** The mark of the chosen name: a teal bar behind it, or a blue line, dot or stroke under it. */
  mark?: 'bar' | 'line' | 'dot' | 'stroke';
  /** For parts of a page, whose names are larger than those of floors. */
  large?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Names in a row. If they don't fit, the row scrolls and keeps the chosen one in the middle. */
export function Tabs({ names, chosen, onChoose, mark = 'bar', large, style }: Props) {
  const { colors, tones } = useTheme();
  const strip = useRef<ScrollView>(null);
  // 0 means not measured yet. A ref is enough, since nothing drawn depends on it and a new width
  // needs no render.
  const width = useRef(0);
  const tabs = useRef<{ x: number; width: number }[]>([]);

  // Puts the middle of the tab at the middle of the row. A tab at x 300 with a width of 60, in a
  // row 360 wide, gives 300 + 30 - 180 = 150.
  const center = (position: number, animated: boolean) => {
    const tab = tabs.current[position];
    if (tab && width.current)
      strip.current?.scrollTo({ x: tab.x + tab.width / 2 - width.current / 2, animated });
  };
  // If this runs before the sizes are known, `center` does nothing, and the layout handlers below
  // set the first position without an animation.
  useEffect(() => center(chosen, true), [chosen]);

  return (
    <ScrollView
      ref={strip}
      horizontal
      {...belowField}
      showsHorizontalScrollIndicator={false}
      accessibilityRole="tablist"
      style={style}
      contentContainerStyle={[styles.content, !large && styles.apart]}
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
        center(chosen, false);
      }}
    >
      <TabButtons
        names={names}
        chosen={chosen}
        onChoose={onChoose}
        onLayout={(position, { nativeEvent }) => {
          // `x` counts from the start of the scrolled content, because `TabButtons` adds no view
          // around the buttons. The chosen name is bold, so a choice can change widths and move
          // tabs; the new layout then centers the chosen one again.
          tabs.current[position] = nativeEvent.layout;
          if (position === chosen) center(position, false);
        }}
        style={() => styles.tab}
      >
        {(name, isChosen) => (
          <>
            <View>
              {isChosen && mark === 'bar' && (
                <LinearGradient
                  colors={['#25cad2', 'rgba(37,202,210,0)']}
                  start={{ x: 0, y: 0 }}
                  end={{ x: 1, y: 0 }}
                  style={styles.bar}
                />
              )}
              <Text
                bold={isChosen}
                color={isChosen ? (mark === 'line' ? tones.link : colors.themeText) : tones.second}
                style={isChosen && mark !== 'line' && (large ? styles.largest : styles.larger)}
              >
                {name}
              </Text>
            </View>
            {isChosen && mark !== 'bar' && (
              <View
                style={[
                  styles[mark],
                  { backgroundColor: mark === 'stroke' ? colors.themeButton : tones.link },
                ]}
              />
            )}
          </>
        )}
      </TabButtons>
    </ScrollView>
  );
}

/**
 * `paddingLeft` is 10 less than the page's margin because each tab adds 10 itself, so the first
 * name starts exactly at the margin. `line`, `dot` and `stroke` are looked up by `styles[mark]`
 * and must keep the names of the marks. The marks are positioned absolutely, so they take no room
 * beside the names.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingLeft: space.page - 10, paddingRight: 20 },
  apart: { gap: 5 },
  tab: { height: '100%', justifyContent: 'center', paddingHorizontal: 10 },
  larger: { fontSize: 18, lineHeight: 26 },
  largest: { fontSize: 20, lineHeight: 26 },
  bar: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 8, borderRadius: 4 },
  line: { position: 'absolute', bottom: 3, alignSelf: 'center', width: 25, height: 3, borderRadius: 1.5 },
  stroke: { position: 'absolute', bottom: 4, alignSelf: 'center', width: 20, height: 4, borderRadius: 2 },
  dot: { position: 'absolute', bottom: 2, alignSelf: 'center', width: 6, height: 6, borderRadius: 3 },
});
