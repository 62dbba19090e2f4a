import { useState } from 'react';
import { Keyboard } from 'react-native';
import { CustomPicker } from '../../utils/overlays';
import { DAY, formatHouseTime } from '../../utils/timeLabels';

/** Asks when an engineer is to come: on one of the next `days` days, at one of the `hours`. */
export function useVisitTime(days: number, hours: readonly string[], title?: string) {
  const [chosen, setChosen] = useState<string[]>();
  // A form that stays open past midnight keeps offering the same days.
  const [columns] = useState(() => {
    const dates = Array.from({ length: days }, (_, index) =>
      formatHouseTime(Date.now() + (index + 1) * DAY, 'M月d日'),
    );
    return [dates, hours].map((texts) => texts.map((text) => ({ text, value: text })));
  });
  const chooseTime = async () => {
    Keyboard.dismiss();
    const choice = await CustomPicker.open<string[]>({ title, columns, selected: chosen });
    if (choice) setChosen(choice.values);
  };
  return { time: chosen?.join(' '), chooseTime: () => void chooseTime() };
}
