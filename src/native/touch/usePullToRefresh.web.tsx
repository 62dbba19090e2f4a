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

/** Browsers have no refresh control, so this follows the finger itself. */
export function usePullToRefresh({ onRefresh, isRefreshing, color }: Pull) {
  const [pulled, setPulled] = useState(0);
  const offset = useRef(0);
  const start = useRef<{ x: number; y: number }>(undefined);
  const reach = isRefreshing ? FAR_ENOUGH : pulled;

  const pulledTo = ({ pageX, pageY }: { pageX: number; pageY: number }) => {
    if (!start.current) return 0;
    // The pull starts only once the list is at its top.
    if (offset.current > 0) start.current = { x: pageX, y: pageY };
    const distance = pageY - start.current.y;
    // A mostly sideways movement turns a page instead.
    if (Math.abs(pageX - start.current.x) <= Math.max(distance, 8))
      return Math.min(Math.max(distance / 2, 0), FAR_ENOUGH * 1.5);
    start.current = undefined;
    return 0;
  };

  const listProps = {
    scrollEventThrottle: 16,
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      offset.current = nativeEvent.contentOffset.y;
    },
    onTouchStart: ({ nativeEvent: { touches } }: GestureResponderEvent) => {
      start.current = { x: touches[0].pageX, y: touches[0].pageY };
    },
    onTouchMove: ({ nativeEvent: { touches } }: GestureResponderEvent) => {
      if (!isRefreshing) setPulled(pulledTo(touches[0]));
    },
    // From the finger's last position: a quick finger lifts before its last movement was drawn.
    onTouchEnd: ({ nativeEvent: { changedTouches } }: GestureResponderEvent) => {
      if (pulledTo(changedTouches[0]) >= FAR_ENOUGH && !isRefreshing) onRefresh();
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
