import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { isIOS } from '../../native/platform';
import { useLowerEdge } from '../../native/screen/lowerEdge';
import { deviceHeight, isLow } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';

const FADE = 20;
const ARROW = 20;

interface Props extends ScrollViewProps {
  /** The background's color as "#RRGGBB". By default that of the page. */
  background?: string;
}

/** Scrolling content. On low phones an arrow shows that more follows, since their edge often runs between two texts. */
export function ScrollArea({ background, style, ...rest }: Props) {
  return isLow ? (
    <LowArea background={background} style={style} {...rest} />
  ) : (
    <ScrollView style={style} {...rest} />
  );
}

function LowArea({ background, style, onScroll, ...rest }: Props) {
  const { colors, tones } = useTheme();
  const edge = useLowerEdge();
  const area = useRef<View>(null);
  /** How much of the area's lower end is covered, if it reaches the bottom of the screen. */
  const [covered, setCovered] = useState(0);
  const [hasMore, setHasMore] = useState(false);
  const lengths = useRef({ height: 0, content: 0, passed: 0, isTyping: false });
  const color = background ?? colors.themeBaseBg;
  // Room for the home indicator.
  const below = Math.max(covered - 14, 0);

  const note = (changed: Partial<typeof lengths.current>) => {
    const { height, content, passed, isTyping } = Object.assign(lengths.current, changed);
    const { paddingBottom } = StyleSheet.flatten(rest.contentContainerStyle) ?? {};
    // The padding below the content doesn't count as more content.
    setHasMore(!isTyping && content - height - passed > Number(paddingBottom ?? 0) + 1);
  };
  return (
    <View
      ref={area}
      onLayout={() =>
        area.current?.measureInWindow((_x, y, _width, height) =>
          setCovered(y + height < deviceHeight - 1 ? 0 : edge),
        )
      }
      style={[styles.area, style]}
    >
      <ScrollView
        scrollEventThrottle={100}
        {...rest}
        onLayout={({ nativeEvent }) =>
          note({
            height: nativeEvent.layout.height,
            // Android shrinks the area for the keyboard, and scrolls the field to its lower end, where the arrow is.
            isTyping: !isIOS && Keyboard.isVisible(),
          })
        }
        onContentSizeChange={(_width, content) => note({ content })}
        onScroll={(event) => {
          onScroll?.(event);
          note({ passed: event.nativeEvent.contentOffset.y });
        }}
      />
      {hasMore && (
        <LinearGradient
          pointerEvents="none"
          colors={[`${color}00`, color]}
          // Opaque behind the arrow.
          locations={[0, FADE / (FADE + ARROW + below)]}
          style={[styles.more, { paddingBottom: below }]}
        >
          <Icon name="keyboard_arrow_down" size={ARROW} color={tones.link} />
        </LinearGradient>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flexGrow: 1, flexShrink: 1 },
  more: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: FADE, alignItems: 'center' },
});
