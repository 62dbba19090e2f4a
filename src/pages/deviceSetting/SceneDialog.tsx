import { Layer } from '../../components/overlays/Layer';
import { useNavigation } from '../../navigation/useNavigation';
import { useBackButton } from '../../navigation/useBackButton';
import type { DeviceSettingRecord } from '../../contract/device/deviceSetting';
import { ListDialog, Tile } from './ListDialog';

interface Props {
  scenes: DeviceSettingRecord['sceneList'];
  onClose: () => void;
}

/** Drawn in its screen, not as an overlay: after a visit to a scene the list is still open, and up to date. */
export function SceneDialog({ scenes = [], onClose }: Props) {
  const { push } = useNavigation();
  useBackButton(onClose);
  return (
    <Layer open from="center" onBackdrop={onClose}>
      <ListDialog title="设备所在场景" onClose={onClose}>
        {scenes.map((scene) => (
          <Tile
            key={scene.id}
            {...scene}
            onPress={() => push('SceneSetting', { title: '场景设置', sceneId: scene.id })}
          />
        ))}
      </ListDialog>
    </Layer>
  );
}
