import { useState } from 'react';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { numberEntries } from '../../utils/choose';
import { ChoicePage } from './ChoicePage';

const OFF = 0;
const choices = [{ text: '关闭', value: OFF }, ...numberEntries(1, 4, '小时')];

/** After how many hours the app reminds of a device that is still on: the opener saves the choice. */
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
