import { useState } from 'react';
import { TickRow } from '../../components/form/Rows';
import { Sheet } from '../../components/Sheet';
import type { Id } from '../../contract/call';
import type { ElectricityBox } from '../../contract/gateway/gateway';
import { sameId } from '../../utils/ids';

interface Props {
  boxes: ElectricityBox[];
  start?: Id;
  /** Runs with each tap, so that the choice is remembered even if the sheet is closed. */
  onChoose: (box: Id) => void;
  onDone: (box: Id) => void;
}

/** Asks for the electricity box into which gateways are moved. */
export function BoxSheet({ boxes, start, onChoose, onDone }: Props) {
  const [target, setTarget] = useState(start);
  return (
    <Sheet title="请选择电箱" done="完成" onDone={target === undefined ? undefined : () => onDone(target)}>
      {boxes.map(({ id, name }) => (
        <TickRow
          key={id}
          accessibilityRole="radio"
          label={name}
          on={sameId(id, target)}
          onPress={() => {
            setTarget(id);
            onChoose(id);
          }}
        />
      ))}
    </Sheet>
  );
}
