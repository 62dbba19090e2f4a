import { useState } from 'react';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { numberEntries } from '../../utils/choose';
import { ChoicePage } from './ChoicePage';

const OFF = 0;
const choices = [{ text: '关闭', value: OFF }, ...numberEntries(1, 4, '小时')];

/** After how many hours to remind the person: `callBack` hands the choice to the opener, which saves it. */
export default function Timeout() {
  const { callBack } = useParams<'Setting_Timeout'>();
  const { pop } = useNavigation();
  const [chosen, setChosen] = useState(OFF);
  const choose = (hours: number) => {
    setChosen(hours);
    callBack?.(hours || undefined);
  };
  return (
    <ChoicePage
      title="超时提醒"
      disableNight
      buttonArrays={[{ text: '保存', onPress: pop }]}
      choices={choices}
      chosen={chosen}
      onChoose={choose}
    />
  );
}
