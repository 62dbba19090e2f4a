/*
 * Draws what stands in for a list without rows, and the last line below a list that has some. The
 * views for the whole area cover waiting, a failure with a tap to retry, and an empty list with
 * room for buttons. The footers share one row style, so a caller can swap them as paging goes on.
 * Nothing here keeps state or sends requests: the caller picks the view and passes the handler,
 * and the colors follow the theme.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, Image, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ImagesDark, ImagesLight } from '../../config/images';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

interface StateProps {
  text?: string;
  /** Replaces the container's own style. */
  style?: StyleProp<ViewStyle>;
}

/**
 * The defaults apply when a prop is left out. A caller that passes `style` therefore loses the
 * centering and the `flex: 1` of `fill`, and must bring its own.
 */
export function ListLoading({ text = '正在加载...', style = styles.fill }: StateProps) {
  const { tones } = useTheme();
  return (
    <View style={style}>
      <Text color={tones.second}>{text}</Text>
    </View>
  );
}

/** Shown in place of a list that failed to load. A tap tries again. */
export function ListError({
  text = '网络错误,刷新重试',
  style = styles.fill,
  onPress,
}: StateProps & { onPress?: () => void }) {
  // `isDark` picks between two image sets that share their keys, and between a theme color and a
  // fixed pale one for the button. The label may shrink, so a long `text` wraps beside the icon
  // and the button grows beyond its minimum height of 44.
  const { isDark, tones } = useTheme();
  return (
    <View style={style}>
      <Image source={(isDark ? ImagesDark : ImagesLight).error} style={styles.picture} resizeMode="contain" />
      <Touchable
        onPress={onPress}
        style={[styles.retry, { backgroundColor: isDark ? tones.well : '#E4E8F4' }]}
      >
        <Icon name="refresh" size={20} color={tones.link} />
        <Text bold color={tones.link} style={{ flexShrink: 1 }}>
          {text}
        </Text>
      </Touchable>
    </View>
  );
}

/** The name of a picture, which exists for both looks. */
export type EmptyPicture = keyof typeof ImagesLight;

interface NoContentProps {
  picture?: EmptyPicture;
  text?: string;
  /** Buttons for filling the empty list. */
  children?: ReactNode;
}

/**
 * Picture, text and children are independent, and what is left out takes no room. The check of
 * `text` ends in null so that an empty string doesn't become a bare child of the View, since React
 * Native wants strings inside a Text.
 */
export function ListNoContent({ picture, text, children }: NoContentProps) {
  const { isDark, tones } = useTheme();
  return (
    <View style={styles.empty}>
      <View style={styles.above} />
      {picture && (
        <Image
          source={(isDark ? ImagesDark : ImagesLight)[picture]}
          style={styles.picture}
          resizeMode="contain"
        />
      )}
      {text ? (
        <Text center color={tones.second} style={styles.text}>
          {text}
        </Text>
      ) : null}
      {children}
    </View>
  );
}

export function FooterLoading() {
  const { tones } = useTheme();
  return (
    <View style={styles.footer}>
      <ActivityIndicator size="small" color={tones.second} />
      <Text kind="caption" color={tones.second}>
        加载中...
      </Text>
    </View>
  );
}

/** Shown at the end of a list if the next page failed to load. */
export function FooterRetry({ onPress }: { onPress: () => void }) {
  const { tones } = useTheme();
  return (
    <Touchable onPress={onPress} style={styles.footer}>
      <Icon name="refresh" size={16} color={tones.link} />
      <Text kind="caption" color={tones.link}>
        加载失败，点击重试
      </Text>
    </Touchable>
  );
}

export function FooterEnd() {
  const { tones } = useTheme();
  return (
    <View style={styles.footer}>
      <Text kind="caption" color={tones.second}>
        没有更多了
      </Text>
    </View>
  );
}

interface GoAddProps {
  text?: string;
  onPress?: () => void;
}

/** A button for filling an empty list, shown below its text. */
export function GoAddButton({ text = '去添加', onPress }: GoAddProps) {
  const { tones } = useTheme();
  return (
    <Touchable onPress={onPress} style={[styles.goAdd, { borderColor: tones.link }]}>
      <Text bold color={tones.link}>
        {text}
      </Text>
      <Icon name="chevron_right" size={18} color={tones.link} />
    </Touchable>
  );
}

/**
 * In `above`, the ratio makes the gap 30% as high as it is wide. On a screen 360 wide it is 108
 * high and the picture 180. Shrinking is weighted by size, so 108 × 3 stands against 180 × 1: if
 * 84 are lacking, the gap gives up 54 and the picture 30.
 */
const styles = StyleSheet.create({
  fill: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  empty: { flex: 1, width: '100%', alignItems: 'center' },
  // On low phones this gap gives way to the words and buttons first, and then the picture.
  above: { width: '100%', aspectRatio: 1 / 0.3, flexShrink: 3 },
  picture: { width: deviceWidth / 2, height: deviceWidth / 2, flexShrink: 1 },
  text: { maxWidth: 280, marginTop: 16 },
  retry: {
    minHeight: 44,
    maxWidth: '86%',
    paddingVertical: 10,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    borderRadius: 22,
    paddingHorizontal: 18,
    marginTop: 16,
  },
  footer: { flexDirection: 'row', justifyContent: 'center', gap: 4, paddingTop: 25, paddingBottom: 15 },
  goAdd: {
    minWidth: 120,
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 22,
    borderWidth: 1,
    paddingLeft: 20,
    paddingRight: 12,
    marginTop: 20,
  },
});
