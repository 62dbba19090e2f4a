/*
 * Shows the rooms of a house in a pager with one page per floor, under a bar of floor tabs. Bar
 * and pager both follow `currentFloor` in `Floors`, while the number of columns and the sorting
 * belong to `Room` above it. Sorting is turned on and off in the page header, holds the pager on
 * its page and reaches just the list that is shown. A change of the floors gives `Floors` a new
 * key, which resets the chosen floor but not the state in `Room`.
 */
import { useState } from 'react';
import { wholeHouse } from '../../components/page/FloorTabs';
import { ListError } from '../../components/loading/listStates';
import { NothingYet } from '../../components/loading/NothingYet';
import { Page } from '../../components/page/Page';
import { Pager } from '../../components/Pager';
import { columnsButton, FloorBar } from '../../components/page/PageTabs';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation } from '../../navigation/useNavigation';
import { useWithoutVoiceButton } from '../../components/voice/voiceButton';
import { NotificationKeys, QZTips } from '../../config/constants';
import { asManager } from '../../store/asManager';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { useEvent } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';
import { RoomListView } from './RoomListView';

interface FloorsProps {
  numColumns: 1 | 2;
  setNumColumns: (columns: 1 | 2) => void;
  isOrderEdit: boolean;
  addRoom: () => void;
}

/** One page of rooms for the whole house, which shows before the floors have loaded, and one for each floor. */
function Floors({ numColumns, setNumColumns, isOrderEdit, addRoom }: FloorsProps) {
  // Kept as the floor's number, not as an index, so that the choice stays on the same floor when a
  // reload brings the floors in another order.
  const [currentFloor, setCurrentFloor] = useState(wholeHouse.floor);
  const { status, reason, result = [], reload } = useAnswer('roomFloor', {});
  if (status === 'failed') return <ListError text={reason} onPress={reload} />;

  // True only after an answer without floors. While the answer is on its way `result` is empty
  // too, but the bar stays and nobody is told yet that there are no rooms.
  const isEmpty = status === 'ready' && !result.length;
  const floors = [wholeHouse, ...result];
  const found = floors.findIndex(({ floor }) => sameId(floor, currentFloor));
  // A floor that has gone from the list gives -1, which becomes 0, the whole house.
  const currentIndex = Math.max(found, 0);
  // The bar stays visible during sorting and explains why a tap has no effect; swiping is stopped
  // separately by `isLocked`.
  const choose = (floor: number) =>
    isOrderEdit ? Toast.show('您目前正在排序，暂无法切换楼层。') : setCurrentFloor(floor);
  return (
    <>
      {!isEmpty && (
        <FloorBar
          floors={floors}
          currentIndex={currentIndex}
          onClick={choose}
          buttons={[columnsButton(numColumns, setNumColumns)]}
        />
      )}
      <Pager
        page={currentIndex}
        onChange={(index) => setCurrentFloor(floors[index].floor)}
        isLocked={isOrderEdit}
      >
        {floors.map(({ floor }, index) => (
          <RoomListView
            key={floor}
            currentFloor={floor}
            numColumns={numColumns}
            isShown={index === currentIndex}
            isOrderEdit={isOrderEdit && index === currentIndex}
            onRefresh={reload}
            empty={
              isEmpty ? (
                <NothingYet picture="noRoom" none="暂无房间" button="添加房间" onPress={addRoom} />
              ) : (
                <></>
              )
            }
          />
        ))}
      </Pager>
    </>
  );
}

/** The rooms of the current house. */
export default function Room() {
  const { navigate } = useNavigation();
  const { tones } = useTheme();
  const isJuniorUser = useIsJuniorUser();
  const [numColumns, setNumColumns] = useState<1 | 2>(1);
  // What was asked for, not what is in force: below, `isOrderEdit` also takes the user's role into
  // account, and the rest of the page goes by that.
  const [isSorting, setSorting] = useState(false);
  // In another house the same person may be an ordinary member, who has no button to end the sorting.
  const isOrderEdit = isSorting && !isJuniorUser;
  useWithoutVoiceButton(isOrderEdit);
  /** Counts up when the floors change, so that the list starts again with the whole house. */
  const [turn, setTurn] = useState(0);
  useEvent(NotificationKeys.kRoomFloorChangeNotification, () => setTurn(turn + 1));

  // Toggles from `isOrderEdit`, so the button does what it shows: under 完成 it sets false, under
  // the sorting icon true.
  const sort = () => void asManager(QZTips.limitsOrderRoom, () => setSorting(!isOrderEdit));
  const addRoom = () =>
    void asManager(QZTips.limitsCreatRoom, () => navigate('AddRoom', { title: '添加房间' }));
  return (
    <Page
      bigTitle="房间"
      hiddenBorder
      buttonArrays={[
        isOrderEdit
          ? { text: '完成', tintColor: tones.link, onPress: sort }
          : { icon: 'swap_vert', label: '房间排序', onPress: sort },
        { icon: 'add_circle', label: '添加房间', onPress: addRoom },
      ]}
    >
      <Floors
        key={turn}
        numColumns={numColumns}
        setNumColumns={setNumColumns}
        isOrderEdit={isOrderEdit}
        addRoom={addRoom}
      />
    </Page>
  );
}
