/*
 * Lets somebody pick one of the staff in a sheet that rises from the bottom, and hands the pick
 * back to the awaiting caller. The hook fetches the list on demand, keeps it in a ref and opens
 * the sheet with it. The sheet holds the pending pick in its own state, so nothing reaches the
 * caller until 确定 passes the whole record to `close`.
 */
import { useRef, useState } from 'react';
import { TickRow } from '../../components/form/Rows';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { AlwaysLight } from '../../components/page/AlwaysLight';
import { Sheet } from '../../components/Sheet';
import type { StaffRecord } from '../../contract/afterService/afterService';
import type { Id } from '../../contract/call';
import { callCloud } from '../../network/callCloud';
import { sameId } from '../../utils/ids';
import { openView, Toast } from '../../utils/overlays';
import { maskPhone } from './workOrder';

export type Person = Pick<StaffRecord, 'id' | 'userName' | 'phone'>;

interface PeopleProps<Row> {
  people: Row[];
  chosen?: Id;
  onPress: (person: Row) => void;
}

/** A list of people, of whom one can be chosen. */
export function People<Row extends Person>({ people, chosen, onPress }: PeopleProps<Row>) {
  return (
    <AnswerArea status="ready" isEmpty={!people.length} height={160}>
      {people.map((person) => (
        <TickRow
          key={person.id}
          accessibilityRole="radio"
          picture={null}
          label={person.userName ?? ''}
          second={maskPhone(person.phone)}
          on={sameId(person.id, chosen)}
          onPress={() => onPress(person)}
        />
      ))}
    </AnswerArea>
  );
}

interface Props {
  title: string;
  data: StaffRecord[];
  selectData?: StaffRecord;
  onConfirmClick: (chosen: StaffRecord) => void;
}

function StaffPicker({ title, data, selectData, onConfirmClick }: Props) {
  // `selectData` only seeds the state when the sheet mounts. With no pick, 确定 tells the title as a
  // hint and leaves the sheet open.
  const [chosen, setChosen] = useState(selectData);
  return (
    <AlwaysLight>
      <Sheet title={title} done="确定" onDone={() => (chosen ? onConfirmClick(chosen) : Toast.show(title))}>
        <People people={data} chosen={chosen?.id} onPress={setChosen} />
      </Sheet>
    </AlwaysLight>
  );
}

/** Asks for one of the staff: 1 those who take orders over, 2 those who go to customers. Fetches their list once. */
export function useStaff(businessType: 1 | 2, title: string) {
  const known = useRef<StaffRecord[]>([]);
  return async (selectData?: StaffRecord) => {
    // An empty list counts as not fetched, so the next call asks the cloud again.
    if (!known.current.length) {
      const answer = await callCloud('afterStaffList', { businessType }, { spinner: true, whenLeft: 'end' });
      // A failed request ends here without a sheet. The ref stays empty, so another call can try
      // afresh.
      if (!answer.ok) return undefined;
      known.current = answer.result ?? [];
    }
    const options = { title, data: known.current, selectData };
    return openView<StaffRecord>({
      from: 'bottom',
      render: (close) => <StaffPicker {...options} onConfirmClick={close} />,
    });
  };
}
