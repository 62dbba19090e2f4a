import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { motion } from '../../config/look';
import { Animated } from '../../native/screen/motion';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { sliderAccess } from '../Slider';
import { Text } from '../Text';
import { useDrag } from '../useDrag';

const height = Math.round(0.2523 * 0.6 * deviceWidth);
const gap = 4;
/** Points that the thumb can travel. A drag over half of them opens or locks the door. */
export const travel = 2 * Math.round((0.6 * deviceWidth - height) / 2);

const hint = '滑动到右边开锁';

interface Props {
  /** Undefined while unknown. */
  isOpen?: boolean;
  /** For locks that lock themselves: an open door can't be locked by sliding back. */
  opensOnly?: boolean;
  /** Runs when the person wants to open or lock the door. The thumb returns unless `isOpen` changes at once. */
  onSlide: (isOpen: boolean) => void;
}

/** A slider that opens a door, so that an accidental tap can't. */
export function SlideToUnlock({ isOpen: known, opensOnly, onSlide }: Props) {
  const isOpen = known ?? false;
  const { colors, tones } = useTheme();
  /** The door's state when the drag began, since the door may be opened in another way meanwhile. */
  const [rest, setRest] = useState(isOpen);
  const ask = (wanted: boolean) => wanted !== known && onSlide(wanted);
  const { shown, dragging, gesture } = useDrag({
    value: rest ? travel : 0,
    min: 0,
    max: travel,
    travel,
    springs: true,
    onSlidingComplete: (at) => {
      const isFar = 2 * Math.abs(at - (rest ? travel : 0)) >= travel;
      if (isFar) ask(!rest);
    },
  });
  if (rest !== isOpen && !dragging) setRest(isOpen);
  const isFixed = isOpen && opensOnly;
  return (
    <GestureDetector gesture={gesture.enabled(!isFixed)} touchAction="pan-y">
      <View
        {...sliderAccess({
          label: '门锁',
          value: Number(isOpen),
          text: isOpen ? '已开锁' : opensOnly || known === undefined ? hint : '已上锁',
          min: 0,
          max: 1,
          set: (to) => !isFixed && ask(to > 0),
        })}
        style={[styles.track, { backgroundColor: isOpen ? colors.themeButton : colors.sktBg }]}
      >
        {!isOpen && (
          <Text color={tones.second} style={styles.hint}>
            {hint}
          </Text>
        )}
        <Animated.View
          style={[
            styles.thumb,
            {
              backgroundColor: isOpen ? '#FFFFFF' : colors.themeButton,
              transform: [{ translateX: shown }],
              transitionProperty: 'transform',
              transitionDuration: dragging ? 0 : motion.follow,
            },
          ]}
        >
          <Icon
            name={known === undefined ? 'arrow_forward' : isOpen ? 'lock_open' : 'lock'}
            filled={!isOpen}
            size={24}
            color={isOpen ? colors.themeButton : '#FFFFFF'}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  track: { width: travel + height, height, borderRadius: height / 2, justifyContent: 'center' },
  hint: { position: 'absolute', left: height, right: 0, textAlign: 'center' },
  thumb: {
    width: height - 2 * gap,
    height: height - 2 * gap,
    marginLeft: gap,
    borderRadius: height / 2,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 6px rgba(24,39,75,.24)',
  },
});
