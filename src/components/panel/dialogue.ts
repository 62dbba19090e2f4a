import { noted, type News } from '../../utils/news';

/**
 * What a device last said, and what was asked of it since. Answers and pushes come in any order, so each one settles
 * only what it knows about. Shown is what was said, over it what was asked for, over that what a finger holds.
 */
export interface Dialogue<State> {
  /** As far as anything is known. */
  said: Partial<State>;
  /** The part of it that came after the question for the status that is on its way. */
  news?: News<Partial<State>>;
  /** Without an answer yet, the oldest first. Values that were settled otherwise have left them. */
  commands: { id: number; values: Partial<State> }[];
  /** Under a finger, and not asked for yet. */
  held?: Partial<State>;
}

export const shownOf = <State>({ said, commands, held }: Dialogue<State>): Partial<State> =>
  Object.assign({}, said, ...commands.map(({ values }) => values), held);

function without<State>(values: Partial<State>, others: Partial<State>): Partial<State> {
  return Object.fromEntries(Object.entries(values).filter(([name]) => !(name in others))) as Partial<State>;
}

/** What follows from what was said, or holds anyway. */
export type Values<State> = Partial<State> | ((said: Partial<State>) => Partial<State>);

/** These values hold now, whatever the commands up to this one asked for. */
export function learn<State>(now: Dialogue<State>, learnt: Values<State>, upTo = Infinity): Dialogue<State> {
  const valuesOf = typeof learnt === 'function' ? learnt : () => learnt;
  const values = valuesOf(now.said);
  return {
    ...now,
    said: { ...now.said, ...values },
    news: noted(now.news, (said) => ({ ...said, ...valuesOf(said) })),
    commands: now.commands.map((command) =>
      command.id > upTo ? command : { ...command, values: without(command.values, values) },
    ),
  };
}

/** A push. */
export function hear<State>(now: Dialogue<State>, reported: Partial<State>): Dialogue<State> {
  return (Object.keys(reported) as (keyof State)[]).reduce((next, name) => {
    const value = reported[name];
    const asking = now.commands.filter(({ values }) => name in values);
    // It still works, and repeats how it was.
    if (asking.length && value === now.said[name]) return next;
    // It has done one of the commands, and later ones stand; or somebody else had the last word.
    const done = asking.find(({ values }) => values[name] === value);
    return learn(next, { [name]: value } as Partial<State>, done?.id);
  }, now);
}

/** The answer to a command. */
export function conclude<State>(now: Dialogue<State>, id: number, isDone: boolean): Dialogue<State> {
  const values = now.commands.find((command) => command.id === id)?.values;
  const next = isDone && values ? learn(now, values, id) : now;
  return { ...next, commands: next.commands.filter((command) => command.id !== id) };
}
