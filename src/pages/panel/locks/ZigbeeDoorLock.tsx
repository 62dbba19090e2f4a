/*
 * Opens a lock by a slide and shows its battery and the fingerprints stored for it. The panel hook
 * supplies both values and sends the command; a local flag keeps the slider open while an attempt
 * runs and then lets it return. The fingerprint card passes the names on to a separate list page,
 * or says that there are none.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { Card } from '../../../components/Card';
import { Battery } from '../../../components/panel/Battery';
import { texts, whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { SlideToUnlock } from '../../../components/panel/SlideToUnlock';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { space } from '../../../config/look';
import { airy, BottomSafeMargin } from '../../../native/screen/screen';
import { useNavigation } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';
import { useHues } from '../../../store/hues';
import { Toast } from '../../../utils/overlays';

/**
 * Kept apart so that the field below can reuse its `read` after unwrapping the value.
 */
const fingers = texts('zigbeeLockInfo');

/**
 * The fingerprints come inside an object, under `value`. The optional chaining turns a missing
 * attribute into `undefined` for the inner `read` instead of throwing.
 */
const lock: PanelSpec<{ battery: number; fingers: string[] }> = {
  fields: {
    battery: whole('BatPercentage', { initial: 100, min: 0, max: 100 }),
    fingers: { ...fingers, read: (raw) => fingers.read((raw as { value?: unknown } | undefined)?.value) },
  },
  send: sendCommand('id', { spinner: true }),
};

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** A lock that can only be opened from here: it locks itself again. */
export default function ZigbeeDoorLock() {
  const panel = usePanel(lock);
  const { state, known, isLoaded, retry } = panel;
  const { push, isOpen } = useNavigation();
  const { tones } = useTheme();
  const { blue } = useHues();
  const [isUnlocking, setUnlocking] = useState(false);

  // The slider opens at once, the command follows after 300 ms, and the slider returns 2500 ms
  // after the answer, whether the lock accepted or refused. With an answer after 200 ms that makes
  // 3 seconds in all.
  const unlock = async () => {
    setUnlocking(true);
    await pause(300);
    // The door stays locked if the person has left the screen meanwhile.
    if (!isOpen()) return;
    // Leaving the page now no longer stops the command, it just suppresses the message. A refusal
    // shows no success either, since `send` then gives a falsy result.
    if ((await panel.send({ key: 'status', value: 1 })) && isOpen()) Toast.show('开锁成功');
    await pause(2500);
    setUnlocking(false);
  };
  // Hands over the names known at the time of the press; with none, the list page is not opened.
  const showFingers = () =>
    state.fingers.length
      ? push('ZigbeeDoorFingerList', { title: '指纹管理', fingerList: state.fingers })
      : Toast.show('暂无指纹');
  // While the first load runs, the battery shows the value from `state`, which starts at 100. Once
  // loaded or failed, just a reported value counts, so a lock that could not be reached doesn't
  // appear to be full.
  return (
    <Panel panel={panel}>
      <View style={styles.page}>
        <View style={[styles.picture, { backgroundColor: `${blue}1F` }]}>
          <Icon name="door_front" size={84} color={blue} />
        </View>
        <View style={styles.battery}>
          <Battery percent={isLoaded || retry ? known.battery : state.battery} />
        </View>
        <SlideToUnlock opensOnly isOpen={isUnlocking} onSlide={() => void unlock()} />
      </View>
      <Touchable onPress={showFingers}>
        <Card style={styles.fingers}>
          <Icon name="fingerprint" size={32} color={blue} />
          <View style={styles.texts}>
            <Text kind="row" bold>
              指纹管理
            </Text>
            <Text kind="extra" color={tones.second}>{`共有${state.fingers.length}个指纹`}</Text>
          </View>
          <Icon name="chevron_right" size={20} color={tones.quiet} />
        </Card>
      </Touchable>
    </Panel>
  );
}

/**
 * The battery row has a fixed height, so the slider below stays in place whatever the row shows.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingTop: airy(32) },
  picture: { width: 160, height: 160, borderRadius: 80, alignItems: 'center', justifyContent: 'center' },
  battery: { height: 20, marginTop: 24, marginBottom: 20 },
  fingers: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: space.page,
    marginBottom: BottomSafeMargin + 16,
  },
  texts: { flex: 1, gap: 2 },
});
