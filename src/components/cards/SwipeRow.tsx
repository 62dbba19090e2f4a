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
  /** Its words, or what its symbol is called. */
  text: string;
  icon?: IconName;
  /** The symbol's filled form. */
  filled?: boolean;
  danger?: boolean;
  onPress: () => void;
}

interface Props {
  /** From left to right. */
  actions: SwipeAction[];
  /** Of one action. */
  width?: number;
  children: ReactNode;
}

type SetOpen = (open: boolean) => void;

/** There is one open row at most: another one that is touched closes it. */
let openRow: SetOpen | undefined;
const closeOthers = (row: SetOpen) => {
  if (openRow !== row) openRow?.(false);
  openRow = row;
};

/** For what is tapped beside the rows. */
export const closeRow = () => openRow?.(false);

/** Browsers take a mouse that is released after a drag for a click. */
function ignoreClick() {
  if (!isBrowser) return;
  const ignore = (event: Event) => event.stopPropagation();
  addEventListener('click', ignore, true);
  setTimeout(() => removeEventListener('click', ignore, true));
}

const RowActions = createContext<SwipeAction[]>([]);

/** What a swipe uncovers, for screen readers: for the touchable that stands for the row. */
export function useRowActions() {
  const actions = use(RowActions);
  return {
    accessibilityActions: actions.map(({ text }) => ({ name: text, label: text })),
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) =>
      actions.find(({ text }) => text === nativeEvent.actionName)?.onPress(),
  };
}

/** The same for keyboards, whose menu key browsers report like this. */
const menuKey = (actions: SwipeAction[]) =>
  isBrowser && {
    async onContextMenu(event: Event) {
      event.preventDefault();
      const chosen = await ActionSheet.open({ items: actions });
      if (chosen !== undefined) actions[chosen].onPress();
    },
  };

/** While it shows: the rows of a long list are too many to follow the screen. */
function WithoutVoiceButton() {
  useWithoutVoiceButton();
  return null;
}

/** A row that moves aside to the left and so uncovers what can be done with it. */
export function SwipeRow({ actions, width = 60, children }: Props) {
  const { colors } = useTheme();
  const [isOpen, setOpen] = useState(false);
  /** How far the finger has come, while it drags. */
  const [dragged, setDragged] = useState<number>();
  const [uncovered, setUncovered] = useState(false);
  const room = width * actions.length;
  const rest = isOpen ? -room : 0;
  const shift = Math.min(Math.max(rest + (dragged ?? 0), -room), 0);

  // Seen here, since a finger may return in the moment in which the row is covered again.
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
  // A closed row leaves the other direction to whatever lies around the list.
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
                      : // White text cannot be read on the brighter one.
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
          // Rows at rest stay plain: a long list feels each of them.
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
