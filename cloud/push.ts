import type { WebsocketKeys } from '../src/config/constants';

export type PushMessage = {
  type: (typeof WebsocketKeys)[keyof typeof WebsocketKeys];
  [field: string]: unknown;
};
