/*
 * Lets a person tick one or more storeys and hands the choice back to the page that opened this
 * one. It starts from currentFloors, keeps the ticks in its own state and calls callBack just
 * before it closes.
 */
import { useState } from 'react';
import { Page } from '../../components/page/Page';
import { Rows, TickRow } from '../../components/form/Rows';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { Toast } from '../../utils/overlays';
import { storeys } from './storeys';

/** Chooses the storeys of a new room: it may lie on several. */
export default function SelectFloor() {
  const { currentFloors = [], callBack } = useParams<'SelectFloor'>();
  const { pop } = useNavigation();
  const [chosen, setChosen] = useState(currentFloors);

  const toggle = (floor: number) =>
    setChosen(chosen.includes(floor) ? chosen.filter((each) => each !== floor) : [...chosen, floor]);
  const finish = () => {
    if (!chosen.length) return Toast.show('请至少选择一个区域');
    // Sorts a copy, because sort works in place and would change the state. The comparison is
    // numeric, so 3 and -1 arrive as [-1, 3].
    callBack?.([...chosen].sort((a, b) => a - b));
    pop();
  };

  return (
    <Page scroll title="区域选择" buttonArrays={[{ text: '确定', onPress: finish }]}>
      <Rows>
        {storeys.map(({ value, text }) => (
          <TickRow key={value} label={text} on={chosen.includes(value)} onPress={() => toggle(value)} />
        ))}
      </Rows>
    </Page>
  );
}
