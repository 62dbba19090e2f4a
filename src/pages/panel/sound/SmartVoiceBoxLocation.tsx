/*
 * Lets the user choose the floor and rooms of a speaker and saves them. The parameters fill the
 * first `area`, the chooser replaces it, and `change` turns it into the request body. After
 * saving, the opener gets the area through `callBack` and the page closes.
 */
import { useState } from 'react';
import { useAnswer } from '../../../components/loading/useAnswer';
import { SavePage } from '../../../components/page/SavePage';
import { FloorRoomChooser, wholeHouse, type Area } from '../../../components/places/FloorRoomChooser';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { hasId } from '../../../utils/ids';

/** The floor and the rooms of a smart speaker, to which spoken commands apply. */
export default function SmartVoiceBoxLocation() {
  const { deviceId = '', floor, floorText, roomIds = [], callBack } = useParams<'SmartVoiceBoxLocation'>();
  const { pop } = useNavigation();
  const floors = useAnswer('roomList', { type: 3 }, { isEdited: true });
  // An empty floor becomes null, which stands for no floor in the chooser. `onSaved` turns it back
  // into an empty text.
  const [area, setArea] = useState<Area>({
    floor: floor || null,
    floorText: floorText || wholeHouse.floorText,
    roomIds,
  });

  const change = () => {
    // Deleted rooms are left out, since nobody could untick them.
    const rooms = floors.result?.flatMap(({ listRoom = [] }) => listRoom.map(({ id }) => id)) ?? [];
    const chosen = area.roomIds.filter((id) => hasId(rooms, id));
    // Absent parts get no key, since spreading false or 0 adds nothing. Floor 3 with rooms 5 and 8
    // becomes `{"floor":3,"roomIds":"5,8"}`; with neither, null is sent.
    const location = {
      ...(area.floor !== null && { floor: area.floor }),
      ...(chosen.length && { roomIds: chosen.join(',') }),
    };
    const isPlaced = Object.keys(location).length > 0;
    return { id: deviceId, location: isPlaced ? JSON.stringify(location) : null };
  };
  return (
    <SavePage
      title="位置管理"
      loaded={floors}
      saveTo="saveDevice"
      change={change}
      onSaved={() => {
        callBack?.({ ...area, floor: area.floor ?? '' });
        pop();
      }}
    >
      <FloorRoomChooser floors={floors.result ?? []} area={area} onChange={setArea} />
    </SavePage>
  );
}
