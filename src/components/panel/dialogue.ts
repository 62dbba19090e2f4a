import { noted, type News } from '../../utils/news';

/**
 * The state of a panel: what the device last reported, and the commands since. Answers and pushes arrive in any order,
 * so each settles only the values that it has. The panel shows reported values, over them those of commands, and on top
 * the value that a finger is moving.
 */
export interface Dialogue<State> {
  /** The reported values, as far as any are known. */
  said: Partial<State>;
  /** Changes since the status was requested, to apply them to its answer. */
  news?: News<Partial<State>>;
  /** Commands without an answer, oldest first. Values that a report has settled are removed from them. */
  commands: { id: number; values: Partial<State> }[];
  /** Values that a finger is moving, which haven't been sent. */
  held?: Partial<State>;
  /** The status couldn't be loaded, and nothing has become known since it was requested. */
  isLost?: boolean;
}

export const shownOf = <State>({ said, commands, held }: Dialogue<State>): Partial<State> =>
  Object.assign({}, said, ...commands.map(({ values }) => values), held);

function without<State>(values: Partial<State>, others: Partial<State>): Partial<State> {
  return Object.fromEntries(Object.entries(values).filter(([name]) => !(name in others))) as Partial<State>;
}

/** New values, or a function that derives them from the reported ones. */
export type Values<State> = Partial<State> | ((said: Partial<State>) => Partial<State>);

/** Takes over values as reported, and removes them from the commands up to `upTo`. */
export function learn<State>(now: Dialogue<State>, learnt: Values<State>, upTo = Infinity): Dialogue<State> {
  const valuesOf = typeof learnt === 'function' ? learnt : () => learnt;
  const values = valuesOf(now.said);
  return {
    ...now,
    isLost: false,
    said: { ...now.said, ...values },
    news: noted(now.news, (said) => ({ ...said, ...valuesOf(said) })),
    commands: now.commands.map((command) =>
      command.id > upTo ? command : { ...command, values: without(command.values, values) },
    ),
  };
}

/** Applies a push. */
export function hear<State>(now: Dialogue<State>, reported: Partial<State>): Dialogue<State> {
  return (Object.keys(reported) as (keyof State)[]).reduce((next, name) => {
    const value = reported[name];
    const asking = now.commands.filter(({ values }) => name in values);
    // The device is still working on the command and repeats its old value.
    if (asking.length && value === now.said[name]) return next;
    // If the value is that of a command, only later commands stay. Otherwise somebody else has changed it.
    const done = asking.find(({ values }) => values[name] === value);
    return learn(next, { [name]: value } as Partial<State>, done?.id);
  }, now);
}

/** Applies the answer to a command. */
export function conclude<State>(now: Dialogue<State>, id: number, isDone: boolean): Dialogue<State> {
  const values = now.commands.find((command) => command.id === id)?.values;
  const next = isDone && values && Object.keys(values).length ? learn(now, values, id) : now;
  return { ...next, commands: next.commands.filter((command) => command.id !== id) };
}
