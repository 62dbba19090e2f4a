/*
 * Collects the details of a new device and hands them to `onDone` in one piece; nothing is saved
 * here. The free numbers come from the parent with their loading status, and the room comes back
 * from another page through a callback. Name and number are required, the room is optional.
 */
import { useState, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import type { Id } from '../../contract/call';
import type { ChosenRoom } from '../../navigation/routes';
import { useNavigation } from '../../navigation/useNavigation';
import { chooseOne } from '../../utils/choose';
import { Toast } from '../../utils/overlays';
import { placeText } from '../../utils/placeText';
import { FootButton } from '../FootButton';
import { FieldRow, Row, Rows } from '../form/Rows';
import type { Answer } from '../loading/useAnswer';
import { Page } from '../page/Page';

interface NewDevice {
  name: string;
  /** The device's number at its gateway. */
  number: Id;
  /** Empty if no room was chosen. */
  roomId: Id;
}

interface Props {
  backTitle: string;
  /** The suggested name. */
  name?: string;
  /** The numbers that are still free at the gateway. */
  numbers: Pick<Answer, 'status' | 'reload'> & { result?: Id[] };
  onDone: (device: NewDevice) => void;
  children?: ReactNode;
}

/** Sets the name, number and room of a new device of a gateway. */
export function NewDevicePage({ backTitle, name: known = '', numbers, onDone, children }: Props) {
  const { push } = useNavigation();
  // `known` is just the starting text; if the prop changes later, what is in the field stays.
  const [name, setName] = useState(known);
  const [chosen, setChosen] = useState<Id>();
  const [room, setRoom] = useState<ChosenRoom>();
  const free = numbers.result ?? [];
  // Until the person picks a number, the first free one is used, and it follows the list: [3, 5]
  // suggests 3, and a reload that gives [5] suggests 5. A picked number stays. With `??`, a picked
  // 0 counts as well.
  const number = chosen ?? free.at(0);

  const chooseNumber = async () => {
    Keyboard.dismiss();
    // Without a ready list there is nothing to choose from, so the tap requests the numbers again
    // instead of opening the chooser.
    if (numbers.status !== 'ready') return numbers.reload();
    if (!free.length) return Toast.show('暂无可用设备序号');
    const entries = free.map((value) => ({ text: String(value), value }));
    const picked = await chooseOne('请选择设备序号', entries, number);
    // Leaving the chooser without a pick keeps the earlier number.
    if (picked !== undefined) setChosen(picked);
  };
  const finish = () => {
    Keyboard.dismiss();
    if (!name) return Toast.show('请输入设备名称');
    // This happens when no number was picked and the free list is empty or hasn't arrived.
    if (number === undefined) return Toast.show('请选择设备序号');
    onDone({ name, number, roomId: room?.id ?? '' });
  };
  // The room's row falls back to the plain room name when `placeText` gives an empty text.
  return (
    <Page backTitle={backTitle} scroll footer={<FootButton isFooter text="完成" onPress={finish} />}>
      <Rows>
        <FieldRow
          label="设备名称"
          value={name}
          onChangeText={setName}
          placeholder="请输入设备名称"
          returnKeyType="done"
        />
        <Row label="设备序号" placeholder="请选择" onPress={() => void chooseNumber()}>
          {number}
        </Row>
        <Row
          label="设备位置"
          value={room && (placeText(room.floorText, room.name) || room.name)}
          placeholder="请选择(可选)"
          onPress={() => push('Setting_Room', { roomId: room?.id, callBack: setRoom })}
        />
      </Rows>
      {children}
    </Page>
  );
}
