import { createContext, use, useEffect, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, View, type AccessibilityActionEvent } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { motion, radius } from '../../config/look';
import { Animated } from '../../native/screen/motion';
import { isBrowser } from '../../native/platform';
import { useTheme } from '../../store/hooks';
import { ActionSheet } from '../../utils/overlays';
import { Icon, type IconName } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { useWithoutVoiceButton } from '../voice/voiceButton';

export interface SwipeAction {
  /** The button's text, or the name of its symbol for screen readers. */
  text: string;
  icon?: IconName;
  /** Draws the symbol filled. */
  filled?: boolean;
  danger?: boolean;
  onPress: () => void;
}

interface Props {
  /** From left to right. */
  actions: SwipeAction[];
  /** The width of one action. */
  width?: number;
  children: ReactNode;
}

type SetOpen = (open: boolean) => void;

/** The only open row: touching another one closes it. */
let openRow: SetOpen | undefined;
const closeOthers = (row: SetOpen) => {
  if (openRow !== row) openRow?.(false);
  openRow = row;
};

/** Closes the open row, for taps elsewhere on the page. */
export const closeRow = () => openRow?.(false);

/** Drops the click that browsers report when the mouse is released after a drag. */
function ignoreClick() {
  if (!isBrowser) return;
  const ignore = (event: Event) => event.stopPropagation();
  addEventListener('click', ignore, true);
  setTimeout(() => removeEventListener('click', ignore, true));
}

const RowActions = createContext<SwipeAction[]>([]);

/** Offers the row's actions to screen readers. The row's main touchable must take these props. */
export function useRowActions() {
  const actions = use(RowActions);
  return {
    accessibilityActions: actions.map(({ text }) => ({ name: text, label: text })),
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      actions.find(({ text }) => text === nativeEvent.actionName)?.onPress(),
  };
}

/** Offers the actions to keyboards: their menu key fires `contextmenu`. */
const menuKey = (actions: SwipeAction[]) =>
  isBrowser && {
    async onContextMenu(event: Event) {
      event.preventDefault();
      const chosen = await ActionSheet.open({ items: actions });
      if (chosen !== undefined) actions[chosen].onPress();
    },
  };

/** Hides the voice button while rendered. A component, so that only the open row of a long list pays for the hook. */
function WithoutVoiceButton() {
  useWithoutVoiceButton();
  return null;
}

/** A row that slides to the left and uncovers buttons. */
export function SwipeRow({ actions, width = 60, children }: Props) {
  const { colors } = useTheme();
  const [isOpen, setOpen] = useState(false);
  /** How far the finger has moved during a drag, else undefined. */
  const [dragged, setDragged] = useState<number>();
  const [uncovered, setUncovered] = useState(false);
  const room = width * actions.length;
  const rest = isOpen ? -room : 0;
  const shift = Math.min(Math.max(rest + (dragged ?? 0), -room), 0);

  // Set while rendering, because a finger may return at the very moment in which the buttons are removed.
  if (shift !== 0 && !uncovered) setUncovered(true);
  useEffect(() => {
    if (!uncovered || shift !== 0) return;
    const covered = setTimeout(() => setUncovered(false), motion.switch);
    return () => clearTimeout(covered);
  }, [uncovered, shift]);

  const gesture = Gesture.Pan()
    .runOnJS(true)
    .activeOffsetX(isOpen ? [-10, 10] : -10)
    .failOffsetY([-10, 10])
    .onBegin(() => closeOthers(setOpen))
    .onUpdate(({ translationX }) => setDragged(translationX))
    .onEnd(({ translationX, velocityX }) => setOpen(rest + translationX + velocityX * 0.1 < -room / 2))
    .onFinalize((_, moved) => {
      setDragged(undefined);
      if (moved) ignoreClick();
    });
  // While closed, the row leaves drags to the right to what is around the list.
  if (!isOpen) gesture.failOffsetX(10);

  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View {...menuKey(actions)}>
        {uncovered && (
          <View style={[styles.actions, { width: room + radius.card }]}>
            {actions.map(({ text, icon, filled, danger, onPress }, position) => (
              <Touchable
                key={text}
                label={text}
                onPress={() => {
                  setOpen(false);
                  onPress();
                }}
                style={[
                  styles.action,
                  { width: position ? width : width + radius.card, paddingLeft: position ? 0 : radius.card },
                  {
                    backgroundColor: danger
                      ? '#E0213A'
                      : // White text is unreadable on the brighter blue, so only symbols get it.
                        position % 2 || !icon
                        ? colors.themeButton
                        : colors.newBtnBlueBg,
                  },
                ]}
              >
                {icon ? (
                  <Icon name={icon} filled={filled} size={24} color={colors.white} />
                ) : (
                  <Text bold color={colors.white}>
                    {text}
                  </Text>
                )}
              </Touchable>
            ))}
          </View>
        )}
        <Animated.View
          // Rows at rest have no style, which keeps long lists fast.
          style={
            uncovered && {
              transform: [{ translateX: shift }],
              transitionProperty: 'transform',
              transitionDuration: dragged === undefined ? motion.switch : 0,
            }
          }
        >
          <RowActions value={actions}>{children}</RowActions>
          {isOpen && (
            <>
              <WithoutVoiceButton />
              <Pressable aria-label="收起" onPress={() => setOpen(false)} style={StyleSheet.absoluteFill} />
            </>
          )}
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  actions: {
    position: 'absolute',
    top: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    overflow: 'hidden',
    borderTopRightRadius: radius.card,
    borderBottomRightRadius: radius.card,
  },
  action: { alignItems: 'center', justifyContent: 'center' },
});
