import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import { motion } from '../../config/look';
import { Animated } from '../../native/screen/motion';
import {
  BottomSafeMargin,
  deviceHeight,
  deviceWidth,
  screen,
  StatusBarHeight,
} from '../../native/screen/screen';
import { VoiceDisc } from './VoiceDisc';

const SIZE = 0.16 * deviceWidth;
const DISC = 52;

/** How far the button reaches up from the bottom of the screen at first, just above the tab bar. */
export const VOICE_TOP = BottomSafeMargin + screen.TabbarHeight + 8 + SIZE;

interface Place {
  left: number;
  top: number;
}

/** Moves a place to the nearer side, and away from the status bar and the safe area at the bottom. */
export function snap({ left, top }: Place): Place {
  return {
    left: left >= (deviceWidth - SIZE) / 2 ? deviceWidth - SIZE : 0,
    top: Math.min(Math.max(top, StatusBarHeight), deviceHeight - SIZE - BottomSafeMargin),
  };
}

// Not in the component's state, so that the button returns to where it was left.
let lastPlace: Place = { left: deviceWidth - SIZE, top: deviceHeight - VOICE_TOP };

function remember(place: Place): Place {
  lastPlace = place;
  return place;
}

interface Drag {
  setShown: (shown: boolean) => void;
  setText: (text: string) => void;
}

/** Shows or hides the floating voice button. Does nothing while there is none. */
export const DraggableControl = {
  drag: undefined as Drag | undefined,
  show: () => DraggableControl.drag?.setShown(true),
  hide: () => DraggableControl.drag?.setShown(false),
  changeText: (text: string) => DraggableControl.drag?.setText(text),
};

/** How many components currently need the button hidden. */
let covered = 0;

/** Hides the voice button while the screen shows, if `covers`: the button would cover something of it. */
export function useWithoutVoiceButton(covers = true) {
  const isHidden = useIsFocused() && covers;
  useEffect(() => {
    if (!isHidden) return;
    covered += 1;
    DraggableControl.hide();
    return () => {
      covered -= 1;
      if (!covered) DraggableControl.show();
    };
  }, [isHidden]);
}

/** The voice button, which floats over every screen after sign-in. */
export function DraggableComponent({ onPress }: { onPress: () => void }) {
  const [shown, setShown] = useState(true);
  const [text, setText] = useState('拽我');
  const [place, setPlace] = useState(lastPlace);
  const [drag, setDrag] = useState<{ x: number; y: number }>();

  useEffect(() => {
    const own: Drag = { setShown, setText };
    DraggableControl.drag = own;
    return () => {
      if (DraggableControl.drag === own) DraggableControl.drag = undefined;
    };
  }, []);

  if (!shown) return null;
  const pan = Gesture.Pan()
    .runOnJS(true)
    .minDistance(4)
    .onUpdate(({ translationX: x, translationY: y }) => setDrag({ x, y }))
    .onEnd(({ translationX: x, translationY: y }) => {
      setPlace(remember(snap({ left: place.left + x, top: place.top + y })));
    })
    .onFinalize(() => setDrag(undefined));
  const tap = Gesture.Tap().runOnJS(true).onEnd(onPress);

  return (
    <GestureDetector gesture={Gesture.Exclusive(pan, tap)}>
      <Animated.View
        accessible
        accessibilityRole="button"
        accessibilityLabel="语音控制"
        accessibilityHint={text}
        style={[
          styles.button,
          {
            transform: [
              { translateX: place.left + (drag?.x ?? 0) },
              { translateY: place.top + (drag?.y ?? 0) },
            ],
            transitionProperty: 'transform',
            transitionDuration: drag ? 0 : motion.follow,
          },
        ]}
      >
        <VoiceDisc size={DISC} />
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: SIZE,
    height: SIZE,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
