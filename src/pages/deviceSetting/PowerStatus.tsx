/*
 * Saves one of three states as soon as it is tapped, without a button. The mark moves after the
 * cloud has accepted the change, so a refused one leaves the old state chosen.
 */
import { useState } from 'react';
import { useParams } from '../../navigation/useNavigation';
import { sameId } from '../../utils/ids';
import { ChoicePage } from './ChoicePage';
import { useSaveDevice } from './useSaveDevice';

export const powerStates = [
  { text: '常亮', value: 0 },
  { text: '常灭', value: 1 },
  { text: '记忆', value: 2 },
];

/** What the device does when power returns. */
export default function PowerStatus() {
  const params = useParams<'Setting_PowerStatus'>();
  const [chosen, setChosen] = useState(params.powerOnStatusValue);
  const save = useSaveDevice(params, { stays: true });
  const choose = async (value: number) => {
    // Tapping the state already chosen sends nothing. sameId allows for the route giving the value
    // in another form than the number here.
    if (!sameId(value, chosen) && (await save({ powerOnStatusValue: value }))) setChosen(value);
  };
  return (
    <ChoicePage
      title="通电状态"
      choices={powerStates}
      chosen={chosen}
      onChoose={(value) => void choose(value)}
    />
  );
}
