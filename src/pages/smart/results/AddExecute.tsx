/*
 * Each entry opens the picker for one kind of action and passes `callBack` on, so the chosen
 * action goes from that picker straight to whoever opened this menu.
 */
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { KindMenu } from '../KindMenu';

/** The menu of the kinds of actions that an automation can get. */
export default function AddExecute() {
  const { intelligentId = 0, executeList = [], callBack, ...place } = useParams<'AddExecute'>();
  const { push } = useNavigation();
  const pick = { ...place, callBack: callBack! };
  // One message is the limit. The type may be a string or a number, hence the conversion.
  const isTold = executeList.some(({ executeType }) => Number(executeType) === 1);
  return (
    <KindMenu
      title="添加执行"
      heading="如果满足条件就执行什么"
      kinds={[
        {
          icon: 'automation',
          text: '全部智能',
          onPress: () => push('ExecuteSmart', { type: 2, intelligentId, ...pick }),
        },
        {
          icon: 'wand_stars',
          text: '全部场景',
          onPress: () => push('ExecuteScene', { type: 3, executeList, ...pick }),
        },
        {
          icon: 'home_iot_device',
          text: '全部设备',
          onPress: () => push('ExecuteSelectDevice', { type: 4, filterType: 2, floorType: 9, ...pick }),
        },
        {
          icon: 'sms',
          text: '消息通知',
          reason: isTold ? '已经添加过消息通知' : undefined,
          // Without `isEdited` the form closes two screens after saving, itself and this menu.
          onPress: () => push('ExecuteNotification', { type: 1, callBack: pick.callBack }),
        },
      ]}
    />
  );
}
