/*
 * Draws a window with a blind and, in `DraggedBlind`, lets a finger or the accessibility actions
 * move it. `Blind` only draws what `closed` says and reports its height. `DraggedBlind` feeds that
 * height back into `useDrag`, whose callbacks come from `levelOf`, and the resulting value returns
 * to `Blind` as `closed`.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { levelOf } from '../../../components/panel/LevelControl';
import { positionWord } from '../../../components/panel/readings';
import type { Panel } from '../../../components/panel/usePanel';
import { sliderAccess } from '../../../components/Slider';
import { useDrag } from '../../../components/useDrag';
import { px2DP } from '../../../native/screen/screen';
import { BottomBar, Drawn, type Held } from './covers';
import { useWood, WindowView } from './WindowView';

interface BlindProps extends Held {
  /**
   * In percent: 0 is fully raised, 100 fully down.
   */
  closed: number;
  /** Draws a handle at the lower edge. */
  handle?: boolean;
  onColor?: boolean;
  /**
   * Called on every layout of the slats with their height.
   */
  onHeight?: (height: number) => void;
  /** The slats or the cloth. */
  children: ReactNode;
}

/** A window with a blind that comes down from its rail. */
export function Blind({ closed, isHeld, handle, onColor, onHeight, children }: BlindProps) {
  const { rail } = useWood(onColor);
  return (
    <WindowView
      shape="blind"
      onColor={onColor}
      front={<BottomBar closed={closed} isHeld={isHeld} color={rail} handle={handle} />}
    >
      <Drawn from="top" closed={closed} isHeld={isHeld}>
        <View style={styles.slats} onLayout={({ nativeEvent }) => onHeight?.(nativeEvent.layout.height)}>
          {children}
        </View>
      </Drawn>
    </WindowView>
  );
}

interface DraggedProps<State> extends Pick<BlindProps, 'onColor' | 'children'> {
  /**
   * The panel's state must have a numeric `closed`, since `DraggedBlind` reads and moves that
   * field by name.
   */
  panel: Panel<State & object>;
}

/** A `Blind` that follows a finger anywhere on the window. */
export function DraggedBlind<State extends { closed: number }>({ panel, ...look }: DraggedProps<State>) {
  // The distance for a drag. The scaled 250 only serves until the first layout reports the real
  // height through `onHeight`; without that, finger and blind would drift apart on windows of
  // another size.
  const [travel, setTravel] = useState(px2DP(250));
  // Drawing, gesture and accessibility share this one `value`, so they can't disagree during a
  // drag.
  const { value, onSlide, onRelease, onCancel } = levelOf(panel, 'closed');
  const { gesture, set } = useDrag({
    value,
    min: 0,
    max: 100,
    travel,
    vertical: true,
    onValueChange: onSlide,
    onSlidingComplete: onRelease,
    onCancel,
  });
  // `touchAction` keeps a browser from scrolling the page with the same finger. Where
  // `positionWord` has no word for a value, it is read out as a number, such as 40%.
  return (
    <GestureDetector gesture={gesture} touchAction="none">
      <View
        {...sliderAccess({
          label: '拉动帘子',
          value,
          text: positionWord(value) ?? `${value}%`,
          min: 0,
          max: 100,
          // The up key raises the blind, which lowers `closed`.
          step: -1,
          set,
        })}
        style={styles.area}
      >
        <Blind closed={value} isHeld={panel.isHeld} handle onHeight={setTravel} {...look} />
      </View>
    </GestureDetector>
  );
}

/**
 * `slats` fills the space it is given, so the measured height is that of the covered area rather
 * than of its children.
 */
const styles = StyleSheet.create({
  area: { flexShrink: 1 },
  slats: { flex: 1 },
});
