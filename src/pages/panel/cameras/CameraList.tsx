/*
 * Loads the camera list and shows it as swipeable rows, with separate views for failure, loading
 * and an empty list. A tap on a row hands the camera to the native viewer, and the swipe action
 * leads to the device settings. Pulling, retrying after an error, the device event and the return
 * from authorisation all go through the same reload, so the list has one source.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SymbolDisc } from '../../../components/art/SymbolDisc';
import { ItemCard, ItemSkeleton } from '../../../components/cards/ItemCard';
import { closeRow, SwipeRow } from '../../../components/cards/SwipeRow';
import { ListError, ListNoContent } from '../../../components/loading/listStates';
import { useAnswer } from '../../../components/loading/useAnswer';
import { NoticeBar } from '../../../components/NoticeBar';
import { Page } from '../../../components/page/Page';
import { PullScroll } from '../../../components/PullScroll';
import { Text } from '../../../components/Text';
import { NotificationKeys } from '../../../config/constants';
import { space } from '../../../config/look';
import type { CameraRecord } from '../../../contract/device/device';
import { openCameraView } from '../../../native/pictures/cameraViewer';
import { useNavigation } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';
import { useHues } from '../../../store/hues';
import { useEvent } from '../../../utils/eventBus';
import { isSet } from '../../../utils/json';
import { placeText } from '../../../utils/placeText';

/**
 * Shared by the skeletons and the real rows, so that the list doesn't jump when the answer
 * arrives.
 */
const HEIGHT = 84;

/** The person's cameras; a tap opens the picture of one. */
export default function CameraList() {
  const { push } = useNavigation();
  const { isDark } = useTheme();
  const { status, reason, result, isAsking, reload } = useAnswer('cameraList', {});
  const { tips, trustUrl } = result ?? {};
  const cameraList = result?.cameraList ?? [];
  // Kept apart from the answer, so a reload doesn't bring back a hint that was closed. It is
  // forgotten when the screen is unmounted.
  const [isTipClosed, setTipClosed] = useState(false);
  // Emitted whenever a device was added, renamed or removed.
  useEvent(NotificationKeys.kDeviceStatusNotification, reload);

  // The address comes with the list, so the button does nothing until an answer has brought one.
  // The callback lets the authorisation screen renew the list.
  const authorise = () => {
    if (trustUrl) push('Authorize', { url: trustUrl, title: '授权', callBack: reload });
  };
  // Offline cameras are let through as well. A row that was swiped open is closed first, so it
  // isn't still open when the person returns.
  const open = (camera: CameraRecord) => {
    closeRow();
    openCameraView(camera, isDark);
  };
  return (
    <Page
      backTitle="安防监控"
      hiddenBorder
      buttonArrays={[
        { text: '授权', onPress: authorise },
        { icon: 'qr_code_scanner', label: '扫码添加', onPress: () => push('AddDeviceQRCode') },
      ]}
    >
      {status === 'failed' ? (
        <ListError text={reason} onPress={reload} />
      ) : (
        <PullScroll onPull={reload} isAsking={isAsking}>
          {status === 'ready' && !cameraList.length && (
            <>
              {tips && !isTipClosed ? <NoticeBar text={tips} onClose={() => setTipClosed(true)} /> : null}
              <ListNoContent picture="noDevice" text="暂无监控设备" />
            </>
          )}
          <View style={styles.rows}>
            {status === 'loading' &&
              [0, 1, 2].map((row) => <ItemSkeleton key={row} columns={1} height={HEIGHT} picture={54} />)}
            {cameraList.map((camera, index) => (
              <SwipeRow
                key={camera.deviceId ?? index}
                width={100}
                actions={[
                  {
                    text: '设置',
                    // Without an ID there is nothing to set up, so the press does nothing;
                    // comparing with undefined still lets an ID of 0 through. Writing deviceId
                    // again after the spread tells TypeScript that it is defined.
                    onPress: () =>
                      camera.deviceId !== undefined &&
                      push('DeviceSetting', {
                        deviceData: { ...camera, deviceId: camera.deviceId },
                        isFromManager: true,
                      }),
                  },
                ]}
              >
                <CameraRow camera={camera} onPress={() => open(camera)} />
              </SwipeRow>
            ))}
          </View>
        </PullScroll>
      )}
    </Page>
  );
}

function CameraRow({ camera, onPress }: { camera: CameraRecord; onPress: () => void }) {
  const { tones } = useTheme();
  const hues = useHues();
  // The state can arrive as text: 'false' has to count as offline, though it would be truthy in a
  // plain check.
  const isOnLine = isSet(camera.isOnLine);
  return (
    <ItemCard
      columns={1}
      height={HEIGHT}
      picture={<SymbolDisc icon="speed_camera" size={54} color={isOnLine ? hues.blue : tones.quiet} />}
      name={camera.deviceName || '视频监控'}
      place={placeText(camera.floorText, camera.roomName)}
      offline={!isOnLine}
      onPress={onPress}
      control={
        <Text kind="extra" bold={isOnLine} color={isOnLine ? hues.blue : tones.offline} style={styles.state}>
          {isOnLine ? '在线' : '离线'}
        </Text>
      }
    />
  );
}

const styles = StyleSheet.create({
  rows: { gap: space.row, paddingHorizontal: space.page, paddingTop: space.group },
  state: { alignSelf: 'flex-start', marginTop: 16 },
});
