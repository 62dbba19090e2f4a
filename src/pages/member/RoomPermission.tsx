import { useParams } from '../../navigation/useNavigation';
import { sameId } from '../../utils/ids';
import { PermissionList } from './PermissionList';

export default function RoomPermission() {
  const { memberId = '' } = useParams<'RoomPermission'>();
  return (
    <PermissionList
      title="房间权限"
      ask="roomList"
      question={{ accountId: memberId, type: 1 }}
      // Floor 0 is the house as a whole; areas with a name, such as a garden, have no number.
      read={(floors) =>
        floors
          .filter(({ floor }) => !sameId(floor, 0))
          .map(({ floorText = '', listRoom }) => ({ title: floorText, rows: listRoom }))
      }
      unit="间房间"
      empty={{ picture: 'noRoom', text: '暂无房间' }}
      field="rooms"
    />
  );
}
