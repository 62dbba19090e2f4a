/*
 * Shows scenes in `PickPage` and turns the tapped one into an action for `callBack`. A tap runs
 * `pick`, which waits for the delay and result from `useResultChoice`, joins them to the scene's
 * own fields and then leaves. Route parameters other than `type` and `callBack` go to the list as
 * its start.
 */
import { PickPage } from '../../../components/places/PickPage';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import type { ExecuteSceneRecord } from '../../../contract/smart/actions';
import { useResultChoice } from './useResultChoice';

/** Picks a scene that an automation runs. */
export default function ExecuteScene() {
  const { type = 3, callBack, ...start } = useParams<'ExecuteScene'>();
  const { pop } = useNavigation();
  const choose = useResultChoice(type);

  const pick = async (scene: ExecuteSceneRecord) => {
    const { sceneId, sceneName, iconOff, dayIconOn, nightIconOn, floor, floorText, roomName } = scene;
    // Resolves to nothing when the wheels bring no choice or this screen is no longer open. Then
    // neither `callBack` nor `pop` runs, and another scene can be tapped.
    const chosen = await choose(sceneName);
    if (!chosen) return;
    callBack?.({
      executeType: type,
      sceneId,
      name: sceneName,
      floor,
      floorText,
      roomName,
      icon: iconOff,
      dayIcon: dayIconOn,
      nightIcon: nightIconOn,
      ...chosen,
    });
    // Also closes the menu that led here.
    pop(2);
  };
  return (
    <PickPage
      backTitle="添加场景作为执行"
      thing="场景"
      start={start}
      floorType={type}
      request="executeTypeV2"
      question={({ name, roomId, floor }, page) => ({ type, page, businessName: name, roomId, floor })}
      read={({ sceneOutList = [], totalPageNum } = {}) => ({ rows: sceneOutList, pages: totalPageNum })}
      look={({ sceneId, sceneName, dayIconOn, nightIconOn }) => ({
        id: sceneId,
        name: sceneName,
        dayIcon: dayIconOn,
        nightIcon: nightIconOn,
      })}
      onPick={(scene) => void pick(scene)}
    />
  );
}
