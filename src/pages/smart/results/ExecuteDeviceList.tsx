import { ActionPage } from '../../../components/actions/ActionPage';
import { useNavigation, useParams } from '../../../navigation/useNavigation';

/** What an automation, or a new scene, does with a device of several attributes. */
export default function ExecuteDeviceList() {
  const { title = '', list, timeList, selectItem, callBack, ...rest } = useParams<'ExecuteDeviceList'>();
  const { deviceId = '', intelligentExecuteId, type = 4, ...place } = rest;
  const { pop } = useNavigation();
  return (
    <ActionPage
      title={title}
      list={list}
      timeList={timeList}
      executeJson={selectItem?.executeJson}
      onDone={(executeJson, [{ data }]) => {
        const [conditionValue, conditionTitle] = data;
        const { dayIcon, nightIcon, floor, floorText, roomName } = place;
        callBack?.({
          deviceId,
          intelligentExecuteId,
          executeJson,
          executeType: type,
          name: title,
          conditionTitle,
          conditionValue,
          dayIcon,
          nightIcon,
          floor,
          floorText,
          roomName,
        });
        // A new action was reached through a menu and a list, which close, too.
        pop(selectItem ? 1 : 3);
      }}
    />
  );
}
