import type { PickerChoice, PickerOptions, WheelEntry } from './overlays';

type Columns = PickerOptions['columns'];

/** The texts of every wheel, given what is chosen in those before it. */
export function wheelTexts(columns: Columns, positions: readonly number[]): string[][] {
  if (!('tree' in columns)) return columns.map((column) => column.map(String));
  const wheels: string[][] = [];
  let entries: WheelEntry[] | undefined = columns.tree;
  while (entries?.length) {
    wheels.push(entries.map(({ text }) => text));
    entries = entries[Math.min(positions[wheels.length - 1] ?? 0, entries.length - 1)].next;
  }
  return wheels;
}

/** Positions that exist: a choice in one wheel can shorten the next. */
function withinWheels(columns: Columns, positions: readonly number[]): number[] {
  const valid: number[] = [];
  for (let wheel = 0; ; wheel++) {
    const texts = wheelTexts(columns, valid)[wheel];
    if (!texts) return valid;
    valid.push(Math.min(Math.max(positions[wheel] ?? 0, 0), Math.max(texts.length - 1, 0)));
  }
}

export function startPositions({ columns, selected = [] }: PickerOptions): number[] {
  let positions: number[] = [];
  for (let wheel = 0; ; wheel++) {
    const texts = wheelTexts(columns, positions)[wheel];
    if (!texts) return positions;
    positions = [...positions, Math.max(texts.indexOf(String(selected[wheel])), 0)];
  }
}

/** After one wheel was turned. Wheels that depend on it keep their place where they can. */
export function turnWheel(
  columns: Columns,
  positions: readonly number[],
  wheel: number,
  to: number,
): number[] {
  return withinWheels(
    columns,
    positions.map((position, index) => (index === wheel ? to : position)),
  );
}

export function wheelChoice(columns: Columns, positions: readonly number[]): PickerChoice {
  const wheels = wheelTexts(columns, positions);
  return { positions: [...positions], texts: wheels.map((texts, index) => texts[positions[index]] ?? '') };
}
