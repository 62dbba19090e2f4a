import { sameId } from './ids';
import type { PickerChoice, PickerOptions, WheelEntry } from './overlays';

type Columns = PickerOptions['columns'];

/** The entries of every wheel, given what is chosen in those before it. */
export function wheelEntries(columns: Columns, positions: readonly number[]): WheelEntry[][] {
  if (!('tree' in columns)) return columns;
  const wheels: WheelEntry[][] = [];
  let entries: WheelEntry[] | undefined = columns.tree;
  while (entries?.length) {
    wheels.push(entries);
    entries = entries[Math.min(positions[wheels.length - 1] ?? 0, entries.length - 1)].next;
  }
  return wheels;
}

/** One position a wheel, chosen from the first to the last, since a choice in one can change the next. */
function settle(columns: Columns, choose: (entries: WheelEntry[], wheel: number) => number): number[] {
  const positions: number[] = [];
  for (let wheel = 0; ; wheel++) {
    const entries = wheelEntries(columns, positions)[wheel];
    if (!entries) return positions;
    positions.push(Math.min(Math.max(choose(entries, wheel), 0), Math.max(entries.length - 1, 0)));
  }
}

/** The positions of the selected values. 5 and "5" are the same. */
export const startPositions = ({ columns, selected = [] }: PickerOptions) =>
  settle(columns, (entries, wheel) => entries.findIndex(({ value }) => sameId(value, selected[wheel])));

const saysTheSame = (one: WheelEntry) => (other: WheelEntry) =>
  other.text === one.text && sameId(other.value, one.value);

/**
 * The positions after one wheel was turned. Wheels that depend on it keep their choice: the 15th stays the 15th, and
 * the 31st becomes the last day of a shorter month. Without any matching entry a wheel starts at its first.
 */
export function turnWheel(columns: Columns, positions: readonly number[], turned: number, to: number) {
  const before = wheelEntries(columns, positions);
  return settle(columns, (entries, wheel) => {
    if (wheel === turned) return to;
    if (entries === before[wheel]) return positions[wheel];
    const known = before[wheel]?.slice(0, positions[wheel] + 1) ?? [];
    const last = known.findLast((entry) => entries.some(saysTheSame(entry)));
    return last ? entries.findIndex(saysTheSame(last)) : 0;
  });
}

export const wheelChoice = (columns: Columns, positions: readonly number[]): PickerChoice => ({
  values: wheelEntries(columns, positions).map((entries, wheel) => entries[positions[wheel]]?.value),
});
