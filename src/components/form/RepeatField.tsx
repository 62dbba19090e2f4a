/*
 * Offers the kinds of repetition as a list of choices, and opens a sheet of weekdays for type 5.
 * The days travel as one comma-separated string, `cyclic`, which is empty for the other types. The
 * sheet reports each tap straight to the parent, so its button merely closes it.
 */
import { useState } from 'react';
import { repeats, weekdays, type Repeat } from '../../utils/repeat';
import { openView } from '../../utils/overlays';
import { ChoiceRow, Rows, TickRow } from './Rows';
import { Sheet } from '../Sheet';

interface Props {
  value: Repeat;
  onChange: (value: Repeat) => void;
  /** For a period: "only once" isn't offered, and at least one weekday must be chosen. */
  isPeriod?: boolean;
}

/**
 * Splitting an empty string gives one empty entry, which the filter drops, so '' means no days.
 */
const daysOf = (cyclic: string) => cyclic.split(',').filter(Boolean);

/** Sets the days on which something repeats. */
export function RepeatField({ value: { type, cyclic }, onChange, isPeriod }: Props) {
  const names = weekdays.filter(({ code }) => daysOf(cyclic).includes(code)).map(({ text }) => text);

  const choose = (chosen: Repeat['type']) => {
    if (chosen !== 5) return onChange({ type: chosen, cyclic: '' });
    const take = (days: string) => onChange({ type: 5, cyclic: days });
    // Type 5 is set before the sheet opens, with the days known so far, so the choice holds even
    // if no weekday is tapped.
    take(cyclic);
    void openView({
      from: 'bottom',
      render: (close) => (
        <WeekdaySheet cyclic={cyclic} onChange={take} needsOne={isPeriod} onDone={() => close()} />
      ),
    });
  };

  // The first entry of `repeats` is the one left out for a period, so its place in that list
  // matters.
  return (
    <Rows title="重复">
      {repeats.slice(isPeriod ? 1 : 0).map((repeat) => (
        <ChoiceRow
          key={repeat.type}
          label={repeat.text}
          on={repeat.type === type}
          detail={repeat.type === 5 ? names.join('、') : undefined}
          onPress={() => choose(repeat.type)}
        />
      ))}
    </Rows>
  );
}

interface SheetProps {
  cyclic: string;
  onChange: (cyclic: string) => void;
  needsOne?: boolean;
  onDone: () => void;
}

function WeekdaySheet({ cyclic, onChange, needsOne, onDone }: SheetProps) {
  // The sheet needs its own copy, since `cyclic` was captured when it opened and doesn't follow
  // later changes.
  const [days, setDays] = useState(() => daysOf(cyclic));
  const toggle = (code: string) => {
    // Sorting keeps the string independent of the order of taps: adding "3" to "2,4" gives
    // "2,3,4".
    const next = days.includes(code) ? days.filter((day) => day !== code) : [...days, code].sort();
    setDays(next);
    onChange(next.join());
  };
  // With `needsOne` and no day ticked, the button does nothing and the sheet stays open.
  return (
    <Sheet title="自定义" done="确定" onDone={() => (days.length || !needsOne) && onDone()}>
      {weekdays.map(({ text, code }) => (
        <TickRow key={code} label={text} on={days.includes(code)} onPress={() => toggle(code)} />
      ))}
    </Sheet>
  );
}
