import type { ActionOption } from '../../contract/smart/actions';
import type { Id } from '../../contract/call';
import { sameId } from '../../utils/ids';
import { CustomPicker } from '../../utils/overlays';

interface Question {
  title: string;
  delays: ActionOption[];
  /** What happens after the delay. */
  options: ActionOption[];
  /** The texts at which the wheels start: the delay and the option. */
  start?: readonly [delay?: string, option?: string];
}

export interface TimedChoice {
  delay: ActionOption;
  option: ActionOption;
}

export const optionOf = (options: ActionOption[], id: unknown) =>
  options.find((option) => sameId(option.id, id));

export const entriesOf = (options: ActionOption[]) => options.map(({ id, text }) => ({ text, value: id }));

/** Opens two wheels, for a delay and for what happens after it. Does nothing if one of them would be empty. */
export async function chooseTimed(question: Question): Promise<TimedChoice | undefined> {
  const { title, delays, options, start = [] } = question;
  if (!delays.length || !options.length) return;
  const columns = [delays, options];
  const choice = await CustomPicker.open<Id[]>({
    title,
    columns: columns.map(entriesOf),
    selected: columns.map((entries, wheel) => entries.find(({ text }) => text === start[wheel])?.id),
  });
  const [delay, option] = columns.map((entries, wheel) => optionOf(entries, choice?.values[wheel]));
  return delay && option && { delay, option };
}
