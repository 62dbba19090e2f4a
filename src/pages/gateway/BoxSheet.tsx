import { useState } from 'react';
import { TickRow } from '../../components/form/Rows';
import { Sheet } from '../../components/Sheet';
import type { Id } from '../../contract/call';
import type { ElectricityBox } from '../../contract/gateway/gateway';
import { sameId } from '../../utils/ids';

interface Props {
  boxes: ElectricityBox[];
  start?: Id;
  /** It is remembered also when the sheet is left. */
  onChoose: (box: Id) => void;
  onDone: (box: Id) => void;
}

/** Where gateways go. */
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
