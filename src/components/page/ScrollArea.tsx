import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ScrollViewProps } from 'react-native';
import { isLow } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';

/** What may be hidden without anybody missing it: the room that a page leaves below its content. */
const SPARE = 24;

interface Props extends ScrollViewProps {
  /** What stands below it, as "#RRGGBB". */
  background: string;
  /** How much of its lower end is covered. */
  edge?: number;
}

/** Moves what has no room. On a low phone its edge often runs between two texts, so there it says that more follows. */
export function ScrollArea({ background, edge = 0, ...rest }: Props) {
  const { tones } = useTheme();
  const [hasMore, setHasMore] = useState(false);
  const lengths = useRef({ height: 0, content: 0, passed: 0 });
  const note = (changed: Partial<typeof lengths.current>) => {
    const { height, content, passed } = Object.assign(lengths.current, changed);
    setHasMore(content - height - passed > edge + SPARE);
  };
  if (!isLow) return <ScrollView style={styles.area} {...rest} />;
  return (
    <View style={styles.area}>
      <ScrollView
        style={styles.area}
        onLayout={({ nativeEvent }) => note({ height: nativeEvent.layout.height })}
        onContentSizeChange={(_, content) => note({ content })}
        onScroll={({ nativeEvent }) => note({ passed: nativeEvent.contentOffset.y })}
        scrollEventThrottle={100}
        {...rest}
      />
      {hasMore && (
        <LinearGradient
          pointerEvents="none"
          colors={[`${background}00`, background]}
          locations={[0, 0.7]}
          style={[styles.more, { paddingBottom: edge }]}
        >
          <Icon name="keyboard_arrow_down" size={24} color={tones.link} />
        </LinearGradient>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1 },
  more: { position: 'absolute', left: 0, right: 0, bottom: 0, paddingTop: 24, alignItems: 'center' },
});
