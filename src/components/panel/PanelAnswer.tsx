import type { ComponentProps } from 'react';
import { AnswerArea } from '../loading/AnswerArea';
import type { PanelFrame } from './usePanel';

interface Props extends Omit<ComponentProps<typeof AnswerArea>, 'status' | 'reason' | 'onRetry'> {
  panel: PanelFrame;
  /** Whether the device has reported anything. */
  isKnown: boolean;
}

/** Content that can't be drawn before the device has reported. Needs `ownRetry` on the `Panel`. */
export function PanelAnswer({ panel: { retry, reason }, isKnown, ...area }: Props) {
  const status = isKnown ? 'ready' : retry ? 'failed' : 'loading';
  return <AnswerArea status={status} reason={reason} onRetry={retry} {...area} />;
}
