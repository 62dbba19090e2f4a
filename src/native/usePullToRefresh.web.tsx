/*
 * Follows a finger that pulls a list down and shows a spinner in a space that grows with the pull.
 * A touch records where it began, its movements turn the distance into `pulled`, and lifting the
 * finger refreshes once that has reached `FAR_ENOUGH`. The caller needs both results: the props
 * for the list and the indicator to show.
 */
import { useRef, useState } from 'react';
import {
  ActivityIndicator,
  View,
  type GestureResponderEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';

const FAR_ENOUGH = 64;

interface Pull {
  onRefresh: () => void;
  isRefreshing: boolean;
  color: string;
}

/** Browsers draw no refresh control: the pull is followed by hand. */
export function usePullToRefresh({ onRefresh, isRefreshing, color }: Pull) {
  const [pulled, setPulled] = useState(0);
  const offset = useRef(0);
  const start = useRef<{ x: number; y: number }>(undefined);
  // During a refresh the space stays at 64, whatever the finger does.
  const reach = isRefreshing ? FAR_ENOUGH : pulled;

  const listProps = {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    onTouchStart: ({ nativeEvent: { touches } }: GestureResponderEvent) => {
      // Only a touch that begins with the list at its top can become a pull; for others the
      // movements are ignored.
      start.current = offset.current <= 0 ? { x: touches[0].pageX, y: touches[0].pageY } : undefined;
    },
    onTouchMove: ({ nativeEvent: { touches } }: GestureResponderEvent) => {
      if (start.current === undefined || isRefreshing) return;
      const distance = touches[0].pageY - start.current.y;
      // Moving 20 sideways and 12 down ends the pull, since 20 > 12. Up to 8 sideways is always
      // tolerated.
      if (Math.abs(touches[0].pageX - start.current.x) > Math.max(distance, 8)) {
        // A page is being turned.
        start.current = undefined;
        return setPulled(0);
      }
      // The space grows by half the finger's way, up to 96: 128 down gives 64, just enough to
      // refresh.
      if (distance > 0 || pulled > 0) setPulled(Math.min(Math.max(distance / 2, 0), FAR_ENOUGH * 1.5));
    },
    onTouchEnd: () => {
      if (pulled >= FAR_ENOUGH && !isRefreshing) onRefresh();
      setPulled(0);
    },
  };
  const indicator = (
    <View style={{ height: reach, overflow: 'hidden', alignItems: 'center', justifyContent: 'center' }}>
      {reach > 0 && (
        <ActivityIndicator
          color={color}
          animating={isRefreshing || pulled >= FAR_ENOUGH}
          hidesWhenStopped={false}
        />
      )}
    </View>
  );
  return { listProps, indicator };
}
