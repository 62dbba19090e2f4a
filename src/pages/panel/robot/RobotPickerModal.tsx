/*
 * Offers the robots in a sheet from the bottom, one row per id, with a mark at the current one. A
 * tap on a row closes the sheet with that robot's record.
 */
import { ChoiceRow } from '../../../components/form/Rows';
import { AlwaysLight } from '../../../components/page/AlwaysLight';
import { Sheet } from '../../../components/Sheet';
import type { RobotRecord } from '../../../contract/device/robot';
import { sameId } from '../../../utils/ids';
import { openView } from '../../../utils/overlays';

interface Props {
  title?: string;
  /** The robot chosen so far. */
  isSelected?: RobotRecord;
  /**
   * Each `robotId` is used as the key and the label of its row, so the ids must be distinct.
   */
  dataSource?: RobotRecord[];
  onConfirm: (robot: RobotRecord) => void;
  onCancel: () => void;
}

function RobotPickerModal({ title = '请选择', isSelected, dataSource = [], onConfirm, onCancel }: Props) {
  return (
    <AlwaysLight>
      <Sheet low title={title} done="取消" onDone={onCancel}>
        {dataSource.map((robot) => (
          <ChoiceRow
            key={robot.robotId}
            label={robot.robotId}
            on={sameId(robot.robotId, isSelected?.robotId)}
            onPress={() => onConfirm(robot)}
          />
        ))}
      </Sheet>
    </AlwaysLight>
  );
}

/** Asks for one of the robots; returns undefined if the sheet is closed without a choice. */
export const chooseRobot = (options: Omit<Props, 'onConfirm' | 'onCancel'>) =>
  openView<RobotRecord>({
    from: 'bottom',
    // One function serves both ends: called with a robot it gives the choice, called with nothing
    // it gives undefined.
    render: (close) => <RobotPickerModal {...options} onConfirm={close} onCancel={close} />,
  });
