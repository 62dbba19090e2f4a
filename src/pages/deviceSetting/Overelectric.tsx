/*
 * Offers a fixed list of currents and saves the chosen one when the button is pressed. The choice
 * is held here in between, starting from the device's present value.
 */
import { useState } from 'react';
import { useParams } from '../../navigation/useNavigation';
import { Toast } from '../../utils/overlays';
import { ChoicePage } from './ChoicePage';
import { useSaveDevice } from './useSaveDevice';

const currents = [1, 3, 5, 6, 8, 10, 12, 15, 16, 20].map((value) => ({ text: `${value}A`, value }));
/**
 * Here 0 means that no overload current is set, so it is a real choice and must not be treated as
 * missing.
 */
const choices = [{ text: '不设置过载电流', value: 0 }, ...currents];

/** The current at which the device cuts its circuit. */
export default function Overelectric() {
  const params = useParams<'Setting_Overelectric'>();
  const [overcurrent, setOvercurrent] = useState(params.deviceData?.overcurrent);
  const save = useSaveDevice(params, { done: '过载电流设置成功' });
  return (
    <ChoicePage
      title="过载电流"
      buttonArrays={[
        {
          text: '保存',
          // Compares with undefined because a plain truth test would turn away the 0 of the first
          // choice.
          onPress: () => (overcurrent === undefined ? Toast.show('请选择电流') : void save({ overcurrent })),
        },
      ]}
      choices={choices}
      chosen={overcurrent}
      onChoose={(value) => {
        setOvercurrent(value);
        params.callBack?.(value);
      }}
    />
  );
}
