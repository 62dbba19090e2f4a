/*
 * Lets the user pick a scene from a paged list and turns it into a condition of type 5, with the
 * scene's id as `businessId`. Scenes that are already among the conditions are refused with a
 * reason. After a pick, this screen and the menu before it close.
 */
import { readPage } from '../../../components/list/useCloudList';
import { PickPage } from '../../../components/places/PickPage';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import type { SceneRecord } from '../../../contract/smart/scene';
import { sameId } from '../../../utils/ids';

/** Picks the scene that sets an automation off when it runs. */
export default function SmartScene() {
  const { isOpen, pop } = useNavigation();
  const { conditionList = [], callBack, ...start } = useParams<'SmartScene'>();
  // The type is compared as a number because it can also come as a string, so '5' counts as well.
  // Conditions of other types are skipped even if their `businessId` equals the scene's id.
  const isAdded = ({ id }: SceneRecord) =>
    conditionList.some(
      ({ conditionType, businessId }) => Number(conditionType) === 5 && sameId(businessId, id),
    );
  return (
    <PickPage
      backTitle="添加场景作为条件"
      thing="场景"
      start={start}
      floorType={3}
      request="sceneList"
      question={({ name, floor, roomId }, page) => ({ page, sceneName: name, floor, roomId })}
      read={readPage<SceneRecord>}
      look={({ id, name, dayIconOn, nightIconOn }) => {
        return { id, name, dayIcon: dayIconOn, nightIcon: nightIconOn };
      }}
      refusal={(scene) => (isAdded(scene) ? '该场景已添加' : undefined)}
      onPick={({ id, name, dayIconOn, nightIconOn, floor, floorText, roomName }) => {
        // Stops a pick that arrives after the screen was left from adding a condition and popping
        // other screens.
        if (!isOpen()) return;
        callBack?.({
          conditionType: 5,
          conditionTitle: '当该场景执行时',
          businessId: id,
          name,
          dayIcon: dayIconOn,
          nightIcon: nightIconOn,
          floor,
          floorText,
          roomName,
        });
        pop(2);
      }}
    />
  );
}
