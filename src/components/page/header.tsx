/*
 * Draws the bar at the top of a screen from one set of props, which `Header` hands whole to the
 * background, the title, the left side and the right side. Each of these takes the props it needs
 * and gets its colors from `useHeaderColors`. The title lies in a layer of its own, while the two
 * sides share the row. No part keeps state: presses run the caller's functions, or `pop` for a
 * back arrow without `onBack`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ColorsLight, type Palette } from '../../config/palettes';
import { NavigationBarHeight, StatusBarHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon, type IconName } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { useNavigation } from '../../navigation/useNavigation';

interface Night {
  /** Keeps the header light in the dark look. */
  disableNight?: boolean;
}

export interface HeaderButton {
  icon?: IconName;
  /** Draws the icon filled. */
  filled?: boolean;
  text?: string;
  /** The name of an icon without a text, for screen readers. */
  label?: string;
  /** Adds a dot, for something new or unread. */
  dot?: boolean;
  /**
   * Wins over the header's own color, and so over `tint`, for this button's icon and text.
   */
  tintColor?: string;
  onPress: () => void;
}

export interface HeaderProps extends Night {
  /** Centered. */
  title?: string;
  /**
   * Shown only together with `title`, which then becomes smaller to make room.
   */
  subTitle?: string;
  /** Bold, after the back arrow. A tap on it goes back, too. */
  backTitle?: string;
  /** Bold, in place of the back arrow, for the first screen of a tab. */
  bigTitle?: string;
  /**
   * True by default. If false, `backTitle` alone leads back.
   */
  showBackImg?: boolean;
  /** Runs instead of going back. */
  onBack?: () => void;
  /** Replaces the back arrow. */
  leftButton?: HeaderButton;
  /** The buttons at the right. Empty entries are skipped, so that buttons can be conditional. */
  buttonArrays?: (HeaderButton | null | undefined | false)[];
  /**
   * A transparent header has no border in either case.
   */
  hiddenBorder?: boolean;
  transparent?: boolean;
  /** The color of all texts and icons, for a colored page. */
  tint?: string;
}

/**
 * The tint replaces `themeText` alone, and does so last, so it also wins in a header that
 * `disableNight` keeps light. The palette is copied, since the theme's own object is shared with
 * other components.
 */
function useHeaderColors({ disableNight, tint }: Pick<HeaderProps, 'disableNight' | 'tint'>): Palette {
  const theme = useTheme();
  const colors = disableNight ? ColorsLight : theme.colors;
  return tint ? { ...colors, themeText: tint } : colors;
}

export function HeaderBackground({
  hiddenBorder,
  transparent,
  disableNight,
  children,
}: Pick<HeaderProps, 'hiddenBorder' | 'transparent'> & Night & { children?: ReactNode }) {
  const colors = useHeaderColors({ disableNight });
  return (
    <View
      style={[
        styles.bar,
        !transparent && { backgroundColor: colors.themeBg },
        !transparent && !hiddenBorder && { borderBottomWidth: 1, borderColor: colors.themeBaseBg },
      ]}
    >
      {children}
    </View>
  );
}

/**
 * The first match wins: `bigTitle`, then `leftButton`, then the back arrow. An empty `bigTitle`
 * still counts, so it removes the arrow and shows no text. The colors are fetched before the first
 * return because hooks must run in the same order each time.
 */
export function HeaderLeft(props: HeaderProps) {
  const { bigTitle, onBack, leftButton } = props;
  const colors = useHeaderColors(props);
  if (bigTitle !== undefined) {
    return (
      <Text
        role="heading"
        kind="page"
        bold
        numberOfLines={1}
        color={colors.themeText}
        style={styles.bigTitle}
      >
        {bigTitle}
      </Text>
    );
  }
  if (leftButton) {
    return (
      <View style={styles.left}>
        <HeaderAction {...leftButton} color={colors.themeText} />
      </View>
    );
  }
  return onBack ? <BackArrow {...props} back={onBack} /> : <ToScreenBefore {...props} />;
}

/** A component of its own, since `useNavigation` fails in an overlay. Headers there must have an `onBack`. */
function ToScreenBefore(props: HeaderProps) {
  const { pop } = useNavigation();
  return <BackArrow {...props} back={pop} />;
}

/**
 * The caller decides what `back` does; the arrow and the text both run it. Without either of them
 * an empty space at least 52 wide remains.
 */
function BackArrow({ backTitle, showBackImg = true, back, ...look }: HeaderProps & { back: () => void }) {
  const colors = useHeaderColors(look);
  return (
    <View style={[styles.back, backTitle ? styles.wide : undefined]}>
      {showBackImg && (
        <Touchable label="返回" onPress={back} style={styles.arrow}>
          <Icon name="arrow_back_ios_new" size={20} color={colors.themeText} />
        </Touchable>
      )}
      {backTitle ? (
        <Text
          role="heading"
          kind="title"
          bold
          numberOfLines={1}
          suppressHighlighting
          color={colors.themeText}
          onPress={back}
          style={styles.backTitle}
        >
          {backTitle}
        </Text>
      ) : null}
    </View>
  );
}

/**
 * The title spans the middle of the bar and lets touches through, so it can't block a button that
 * it overlaps.
 */
export function HeaderTitle({ title, subTitle, ...look }: HeaderProps) {
  const colors = useHeaderColors(look);
  const { tones } = useTheme();
  if (!title) return null;
  return (
    <View pointerEvents="none" style={styles.title}>
      <Text
        role="heading"
        kind={subTitle ? 'dialog' : 'title'}
        bold
        center
        numberOfLines={1}
        color={colors.themeText}
      >
        {title}
      </Text>
      {subTitle ? (
        <Text kind="caption" center numberOfLines={1} color={tones.second}>
          {subTitle}
        </Text>
      ) : null}
    </View>
  );
}

type ActionProps = HeaderButton & { color: string };

/**
 * Screen readers get `label`, or else the visible text, so a button with only an icon needs a
 * `label`. The dot keeps the theme's red whatever the tint.
 */
function HeaderAction({ icon, filled, text, label, tintColor, dot, color, onPress }: ActionProps) {
  const { colors } = useTheme();
  return (
    <Touchable label={label ?? text} onPress={onPress} style={styles.button}>
      {icon && <Icon name={icon} filled={filled} size={22} color={tintColor ?? color} />}
      {text ? <Text color={tintColor ?? color}>{text}</Text> : null}
      {dot && <View aria-label="未读" style={[styles.dot, { backgroundColor: colors.red }]} />}
    </Touchable>
  );
}

/**
 * The icon's name, or else the text, is the key. Buttons of one header must therefore differ in
 * it, or React mixes them up.
 */
export function HeaderRight({ buttonArrays, ...look }: HeaderProps) {
  const colors = useHeaderColors(look);
  return (
    <View style={styles.right}>
      {buttonArrays?.map(
        (button) =>
          button && <HeaderAction key={button.icon ?? button.text} {...button} color={colors.themeText} />,
      )}
    </View>
  );
}

/** The bar at the top of a screen. Most screens get it from `Page`. */
export function Header(props: HeaderProps) {
  // The title comes first so that the sides are drawn above it.
  return (
    <HeaderBackground {...props}>
      <HeaderTitle {...props} />
      <HeaderLeft {...props} />
      <HeaderRight {...props} />
    </HeaderBackground>
  );
}

/**
 * The title keeps 60 free on both sides, which centers it on the screen however wide the buttons
 * are. The dot starts 13 above and 3 right of the button's center and is 9 wide, so it covers 3 to
 * 12 across and 4 to 13 up: the upper right corner of a lone icon, which reaches 11 each way.
 */
const styles = StyleSheet.create({
  bar: {
    height: StatusBarHeight + NavigationBarHeight,
    paddingTop: StatusBarHeight,
    flexDirection: 'row',
    alignItems: 'stretch',
    justifyContent: 'space-between',
  },
  bigTitle: { flexShrink: 1, alignSelf: 'center', marginLeft: 16 },
  back: { flexDirection: 'row', alignItems: 'center', minWidth: 52 },
  wide: { flexShrink: 1, paddingRight: 12 },
  arrow: { height: '100%', width: 40, justifyContent: 'center', paddingLeft: 12 },
  backTitle: { flexShrink: 1 },
  title: {
    position: 'absolute',
    top: StatusBarHeight,
    bottom: 0,
    left: 60,
    right: 60,
    justifyContent: 'center',
  },
  left: { flexDirection: 'row', paddingLeft: 5 },
  right: { flexDirection: 'row', paddingRight: 5 },
  button: {
    minWidth: 44,
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
    flexDirection: 'row',
    gap: 5,
  },
  dot: {
    position: 'absolute',
    top: '50%',
    left: '50%',
    width: 9,
    height: 9,
    marginTop: -13,
    marginLeft: 3,
    borderRadius: 5,
  },
});
