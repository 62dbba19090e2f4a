/*
 * Wraps ActionPage to set what one device does in a scene, starting from the action in
 * `selectItem`. The outcome is either saved in the cloud or handed to a recommended scene that
 * doesn't exist yet. Junior users get the page read-only.
 */
import { ActionPage } from '../../components/actions/ActionPage';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { useIsJuniorUser } from '../../store/hooks';

/** What a scene does with a device of several attributes. A recommended scene gets it through `rmdSceneCallBack`. */
export default function SenceDeviceList() {
  const params = useParams<'SenceDeviceList'>();
  const { sceneId = '', deviceId = '', selectItem, callBack, rmdSceneCallBack } = params;
  const { pop } = useNavigation();
  const save = useSave('addSceneDetail', () => {
    callBack?.();
    pop();
  });
  return (
    <ActionPage
      {...params}
      executeJson={selectItem?.executeJson}
      readOnly={useIsJuniorUser()}
      onDone={(status, choices) => {
        // Without the callback, the page closes only once the save succeeds. With it, choices and
        // status go back in that order, the reverse of how they arrive here, and the page closes
        // at once.
        if (!rmdSceneCallBack) return void save({ id: selectItem?.id, sceneId, deviceId, status });
        rmdSceneCallBack(choices, status);
        pop();
      }}
    />
  );
}
