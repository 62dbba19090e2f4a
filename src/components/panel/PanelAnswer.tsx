import type { ComponentProps } from 'react';
import { AnswerArea } from '../loading/AnswerArea';
import type { PanelFrame } from './usePanel';

interface Props extends Omit<ComponentProps<typeof AnswerArea>, 'status' | 'reason' | 'onRetry'> {
  panel: PanelFrame;
  /** Whether the device has said anything. */
  isKnown: boolean;
}

/** The place of what has no look before the device says something. Until then the `Panel` leaves the rest to it. */
export function PanelAnswer({ panel: { retry, reason }, isKnown, ...area }: Props) {
  const status = isKnown ? 'ready' : retry ? 'failed' : 'loading';
  return <AnswerArea status={status} reason={reason} onRetry={retry} {...area} />;
}
