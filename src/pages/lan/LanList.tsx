/*
 * Shows entries that come from the gateway as rows to press, with a separate banner for a lost
 * connection. `LanList` distinguishes three cases: no answer yet, an empty answer, and rows. The
 * first two share a view that fades in and offers to ask again; while there is no answer it waits
 * for `PATIENCE`, so a quick answer shows no error at all. The parent owns the entries and does
 * the asking through `onRetry`.
 */
import { useNavigation } from '@react-navigation/native';
import { useState, type ReactNode } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Button } from '../../components/Button';
import { FooterEnd, ListError, ListNoContent, type EmptyPicture } from '../../components/loading/listStates';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { motion, radius, space } from '../../config/look';
import { Animated } from '../../native/screen/motion';
import { BottomSafeMargin } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { useLanState } from './useLan';

/** How long an answer may take before the list offers to ask again. */
const PATIENCE = 800;
const retry = '重新获取数据';
const appear = { from: { opacity: 0 }, to: { opacity: 1 } };
/**
 * The end height has to equal the height in `styles.banner`, or the banner would jump when the
 * animation is over.
 */
const unfold = { from: { height: 0 }, to: { height: 44 } };

export interface Entry {
  /**
   * Serves as the key of the row, so it must be unique within the list.
   */
  id: string;
  name: string;
  /** After the name, for example the floor. */
  place?: string;
  picture?: ReactNode;
  onPress: () => void;
}

interface Props {
  /** Undefined until the gateway has answered. */
  entries: Entry[] | undefined;
  /** Shown when the list is empty. */
  text: string;
  emptyPicture: EmptyPicture;
  onRetry: () => void;
  /** Icon of rows that run something instead of opening a screen. */
  sign?: 'play_arrow';
}

export function LanList({ entries, text, emptyPicture, onRetry, sign }: Props) {
  const { colors, tones } = useTheme();
  const { isFocused } = useNavigation();
  // Counts the presses on retry. Its value matters only as a key: a new one mounts the view again,
  // which restarts the animation.
  const [tries, setTries] = useState(0);
  // While `entries` is still undefined, the new key also restarts the delay: the error vanishes on
  // the press and returns after 800 ms if no answer has come. With an empty list the delay is 0,
  // so the view fades in at once.
  const askAgain = () => {
    setTries(tries + 1);
    onRetry();
  };
  // True for undefined as well as for an empty list; the two are told apart inside. The fill mode
  // 'both' keeps the view transparent during the delay, where it would otherwise be visible before
  // fading in.
  if (!entries?.length) {
    return (
      <Animated.View
        // Fades in again after each try.
        key={tries}
        style={[
          styles.empty,
          { animationName: appear, animationDuration: motion.fade, animationFillMode: 'both' },
          { animationDelay: entries ? 0 : PATIENCE },
        ]}
      >
        {entries ? (
          <ListNoContent picture={emptyPicture} text={text}>
            <Button text={retry} onPress={askAgain} style={styles.retry} />
          </ListNoContent>
        ) : (
          <ListError text={retry} onPress={askAgain} />
        )}
      </Animated.View>
    );
  }
  // `isFocused` is called at the moment of the press, not while rendering, so it tells whether
  // this screen is in front right then.
  return (
    <FlatList
      data={entries}
      keyExtractor={({ id }) => id}
      renderItem={({ item: { name, place, picture, onPress } }) => (
        // A second tap, while the next screen slides in, would switch that screen to another device.
        <Touchable
          onPress={() => isFocused() && onPress()}
          style={[styles.row, { backgroundColor: colors.themeBg }, tones.card]}
        >
          {picture}
          <View style={styles.texts}>
            <Text kind="row" bold numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            {place && (
              <Text kind="caption" color={tones.second} style={styles.place}>
                {place}
              </Text>
            )}
          </View>
          <Icon name={sign ?? 'chevron_right'} size={20} color={tones.quiet} />
        </Touchable>
      )}
      ListFooterComponent={FooterEnd}
      contentContainerStyle={styles.content}
    />
  );
}

/** While the connection is lost. */
export function LostBanner() {
  // Stands before the early return because hooks must run in the same order on every render. Every
  // state other than 'connected' shows the banner, not just a final loss.
  const { colors } = useTheme();
  if (useLanState() === 'connected') return null;
  return (
    <Animated.View
      accessibilityRole="alert"
      style={[styles.banner, { animationName: unfold, animationDuration: motion.switch }]}
    >
      <Icon name="link_off" size={20} color={colors.white} />
      <Text bold color={colors.white}>
        TCP链接已断开，请重新连接
      </Text>
    </Animated.View>
  );
}

/**
 * `overflow: 'hidden'` in `banner` clips the icon and text while the height grows from 0. In a row
 * the name may shrink but the place may not, so a long name is cut and the floor stays readable.
 */
const styles = StyleSheet.create({
  content: { padding: space.page, paddingTop: 12, gap: space.row, paddingBottom: BottomSafeMargin },
  row: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderRadius: radius.card,
    paddingHorizontal: 16,
  },
  texts: { flex: 1, flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  name: { flexShrink: 1 },
  place: { flexShrink: 0 },
  empty: { flex: 1 },
  retry: { marginTop: 20 },
  banner: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    overflow: 'hidden',
    backgroundColor: '#E0213A',
  },
});
