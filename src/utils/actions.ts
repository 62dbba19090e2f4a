import type { Id } from '../contract/call';
import { parseJson } from './json';

/** What a device is to do: for each attribute's key the value to set, and the delay before it. */
export type ExecuteActionMap = Record<string, { value: Id; delay?: Id }>;

/** Scenes and automations store actions as {"light":"60,3"}, timers without the delays. */
export function readActions(text: string | null | undefined): ExecuteActionMap {
  const stored = Object.entries(parseJson<Record<string, Id | null>>(text, {}));
  return Object.fromEntries(
    stored.flatMap(([key, choice]) => {
      if (choice === null || choice === '') return [];
      // A colour may hold commas of its own: rgb(1,2,3).
      const [, value, delay] = /^(.+),([^,)]+)$/.exec(String(choice)) ?? [];
      return [[key, value ? { value, delay } : { value: choice }]];
    }),
  );
}

export const writeActions = (actions: ExecuteActionMap): string =>
  JSON.stringify(
    Object.fromEntries(
      Object.entries(actions).map(([key, { value, delay }]) => [
        key,
        delay === undefined ? value : `${value},${delay}`,
      ]),
    ),
  );
