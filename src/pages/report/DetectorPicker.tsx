import { ItemPicture } from '../../components/art/ItemPicture';
import { TickRow } from '../../components/form/Rows';
import { Sheet } from '../../components/Sheet';
import type { Id } from '../../contract/call';
import type { AirDetectorRecord } from '../../contract/report/air';
import { sameId } from '../../utils/ids';

interface Props {
  devices?: AirDetectorRecord[];
  chosen?: Id;
  /** Gets the id of a detector only if another one was chosen. */
  close: (deviceId?: Id) => void;
}

/** Chooses the air detector that the house's dashboard follows. */
export function DetectorPicker({ devices = [], chosen, close }: Props) {
  // An entry with id 0 is no device.
  const detectors = devices.filter(({ deviceId }) => !sameId(deviceId, 0));
  return (
    <Sheet title="选择空气检测设备" done="完成" onDone={() => close()}>
      {detectors.map(({ deviceId, deviceName = '', roomName, floorText = '', icon }) => {
        const isChosen = sameId(deviceId, chosen);
        return (
          <TickRow
            key={deviceId}
            accessibilityRole="radio"
            picture={<ItemPicture uri={icon} size={44} />}
            label={deviceName}
            second={roomName && `${floorText}  ${roomName}`}
            on={isChosen}
            onPress={() => !isChosen && close(deviceId)}
          />
        );
      })}
    </Sheet>
  );
}
