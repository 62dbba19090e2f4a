import { Pressable, Text } from 'react-native';
import type { CameraRecord } from '../../contract/device/device';
import { openView } from '../../utils/overlays';

/** In place of the phone's viewer, which has a window of its own: where the picture would be. */
export function openCameraView({ deviceName, cameraNo = 0 }: CameraRecord): void {
  const title = deviceName || '视频监控';
  void openView({
    from: 'right',
    render: (close) => (
      <Pressable
        role="dialog"
        aria-label={title}
        onPress={() => close()}
        style={{ flex: 1, backgroundColor: '#000', alignItems: 'center', justifyContent: 'center', gap: 8 }}
      >
        <Text style={{ color: '#fff', fontSize: 18 }}>{title}</Text>
        <Text style={{ color: '#999' }}>{`通道 ${cameraNo + 1} · 画面在手机上播放`}</Text>
      </Pressable>
    ),
  });
}
