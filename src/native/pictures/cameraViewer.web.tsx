/*
 * Opens a full-page overlay with a bar on top and one live picture below it. `openCameraView`
 * builds the picture's address from the camera record, turns the status bar light, and waits for
 * `openView` before it sets the bar to suit the page behind. `LivePicture` loads the address and
 * swaps to a text when that fails.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import { NetParams } from '../../config/environment';
import type { CameraRecord } from '../../contract/device/device';
import { symbols } from '../../images/symbols';
import { numberOf } from '../../utils/json';
import { openView } from '../../utils/overlays';
import { statusBar } from '../screen/statusBar';

/** Shows the picture that the demo house sends, in place of the phone's native camera viewer. */
export async function openCameraView(
  { deviceName, cameraNo, ...camera }: CameraRecord,
  isDark: boolean,
): Promise<void> {
  // `||` and not `??`, so an empty name gets the general title, too.
  const title = deviceName || '视频监控';
  // The token travels in the query because an `img` can't send headers of its own.
  const query = new URLSearchParams({ token: camera.ysAccessToken });
  // Encoding keeps the serial number a single part of the path: `A/1` becomes `A%2F1`.
  const address = `${NetParams.baseUrl}/camera/${encodeURIComponent(camera.serialNumber)}/live.svg?${query}`;
  statusBar.setStyle('light');
  await openView({
    from: 'right',
    // Channels are shown counting from 1: `cameraNo` 0 gives 通道 1, and so does a value from which
    // `numberOf` gets no number.
    render: (close) => (
      <View role="dialog" aria-label={title} style={styles.page}>
        <View style={styles.bar}>
          <Pressable role="button" aria-label="返回" onPress={() => close()} style={styles.back}>
            <svg width="20" height="20" viewBox="0 -960 960 960" fill="#FFFFFF">
              <path d={symbols.arrow_back_ios_new} />
            </svg>
          </Pressable>
          <Text numberOfLines={1} style={styles.title}>
            {title}
          </Text>
          <Text style={styles.second}>{`通道 ${(numberOf(cameraNo) ?? 0) + 1}`}</Text>
        </View>
        <LivePicture address={address} />
      </View>
    ),
  });
  statusBar.setStyle(isDark ? 'light' : 'dark');
}

function LivePicture({ address }: { address: string }) {
  // Stays true until the view is opened anew, so a failed picture isn't requested again.
  const [isBroken, setBroken] = useState(false);
  return (
    <View style={styles.picture}>
      {isBroken ? (
        <Text style={styles.second}>暂无画面</Text>
      ) : (
        <img src={address} alt="实时画面" width="100%" onError={() => setBroken(true)} />
      )}
    </View>
  );
}

/**
 * The 88 below the picture equals the 44 of padding and 44 of bar above it, which centers the
 * picture on the whole page.
 */
const styles = StyleSheet.create({
  page: { flex: 1, paddingTop: 44, backgroundColor: '#000000' },
  bar: { height: 44, flexDirection: 'row', alignItems: 'center', paddingRight: 16 },
  back: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flex: 1, color: '#FFFFFF', fontSize: 20, fontWeight: '700' },
  second: { color: '#999999', fontSize: 14 },
  picture: { flex: 1, justifyContent: 'center', alignItems: 'center', paddingBottom: 88 },
});
