import { useEffect, useRef, type ComponentProps } from 'react';
import { RippleButton, type RippleHandle } from './RippleButton';

interface Props extends Pick<ComponentProps<typeof RippleButton>, 'rippleColor' | 'style'> {
  /** Seconds left; undefined before the start. */
  left?: number;
  onStart?: () => void;
}

/** Starts waiting for a device, and then shows the seconds that are left. */
export function CountdownButton({ left, onStart, ...look }: Props) {
  const ripple = useRef<RippleHandle>(null);
  const isWaiting = left !== undefined;
  useEffect(() => {
    if (isWaiting) ripple.current?.startAnimation();
    else ripple.current?.stopAnimation();
  }, [isWaiting]);
  return (
    <RippleButton
      ref={ripple}
      centerLabel={isWaiting ? `${Math.max(left, 1)}s ` : '点击开始'}
      onClick={onStart}
      {...look}
    />
  );
}
