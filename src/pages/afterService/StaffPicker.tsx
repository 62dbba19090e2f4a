import { useState } from 'react';
import { TickRow } from '../../components/form/Rows';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { AlwaysLight } from '../../components/page/AlwaysLight';
import { Sheet } from '../../components/Sheet';
import type { StaffRecord } from '../../contract/afterService/afterService';
import { sameId } from '../../utils/ids';
import { openView, Toast } from '../../utils/overlays';
import { maskPhone } from './workOrder';

interface Props {
  title: string;
  data?: StaffRecord[];
  selectData?: StaffRecord;
  onConfirmClick: (chosen: StaffRecord) => void;
}

function StaffPicker({ title, data = [], selectData, onConfirmClick }: Props) {
  const [chosen, setChosen] = useState(selectData);
  return (
    <AlwaysLight>
      <Sheet title={title} done="确定" onDone={() => (chosen ? onConfirmClick(chosen) : Toast.show(title))}>
        <AnswerArea status="ready" isEmpty={!data.length} height={160}>
          {data.map((person) => (
            <TickRow
              key={person.id}
              accessibilityRole="radio"
              picture={null}
              label={person.userName ?? ''}
              second={maskPhone(person.phone)}
              on={sameId(person.id, chosen?.id)}
              onPress={() => setChosen(person)}
            />
          ))}
        </AnswerArea>
      </Sheet>
    </AlwaysLight>
  );
}

/** Somebody of the staff, or nobody. */
export const chooseStaff = (options: Omit<Props, 'onConfirmClick'>) =>
  openView<StaffRecord>({
    from: 'bottom',
    render: (close) => <StaffPicker {...options} onConfirmClick={close} />,
  });
