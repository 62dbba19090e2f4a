/*
 * Runs giveWifi by hand and prints each reply and problem into a text box. The run's
 * AbortController serves as a lock against a second start and as the way to stop when the screen
 * closes. The status line follows the callbacks and the final outcome, and nothing is bound to an
 * account afterwards.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../../components/Button';
import { Received } from '../../../components/console/Received';
import { Page } from '../../../components/page/Page';
import { Text } from '../../../components/Text';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { space } from '../../../config/look';
import { TevoConnectWifiUtils } from '../../../native/nearby/wifi';
import { useTheme } from '../../../store/hooks';
import { Alert } from '../../../utils/overlays';
import { giveWifi } from './giveWifi';

const states = { idle: '休闲中', busy: '连接中...', done: '连接成功!', failed: '连接失败(超时)。' };

/** Sends a network to a device on its hotspot and shows the replies, without adding the device to the house. */
export default function UDP() {
  const { ssid, password } = useParams<'UDP'>();
  const { push } = useNavigation();
  const { colors } = useTheme();
  const [status, setStatus] = useState<keyof typeof states>('idle');
  const [received, setReceived] = useState('');
  const run = useRef<AbortController>(undefined);
  // Looks up the ref at the time of leaving, so it stops whichever run is going on then.
  useEffect(() => () => run.current?.abort(), []);

  // Appends through the updater form, because messages arrive during a run that began in an
  // earlier render and would otherwise overwrite each other.
  const add = (text: string) => setReceived((before) => `${before}${text}\r\n`);
  const startConnect = async () => {
    // A press during a run is ignored.
    if (run.current) return;
    run.current = new AbortController();
    const outcome = await giveWifi(
      { ssid, password },
      {
        signal: run.current.signal,
        isTrial: true,
        onListening: () => setStatus('busy'),
        onMessage: add,
        // Only an unsent message prints its details; the other two kinds have a fixed text.
        onProblem: (kind, problem) =>
          add(
            kind === 'unsent'
              ? `发送数据时出错: ${JSON.stringify(problem)}`
              : kind === 'failed'
                ? '数据出错。'
                : '收到错误的数据格式。',
          ),
      },
    );
    // Releases the lock before the dialogs, so a new run can start whatever the outcome was.
    run.current = undefined;
    if (!outcome) return;
    // The port could not be bound, so nothing was tried and the status goes back to idle instead
    // of failed.
    if (outcome === 'broken') {
      setStatus('idle');
      return Alert.tell('绑定端口时失败。');
    }
    // An object is the device's success; the strings left at this point count as a timeout.
    const isIn = typeof outcome === 'object';
    setStatus(isIn ? 'done' : 'failed');
    await Alert.tell(isIn ? '连接成功' : '连接超时');
  };

  return (
    <Page
      backTitle="UDP"
      hiddenBorder
      scroll
      buttonArrays={[{ text: '调试', onPress: () => push('UDPDebug') }]}
    >
      <View style={styles.part}>
        <Text>请连接设备发出的热点后，回到此页面，点击【开始连接】后方可配网。</Text>
        <Button
          quiet
          text="切换WiFi"
          onPress={() => TevoConnectWifiUtils.gotoSystemWifiList()}
          style={{ backgroundColor: colors.themeBg }}
        />
      </View>
      <Received text={received} height={0.2} />
      <View style={styles.part}>
        <Text center>{states[status]}</Text>
        <Button text="开始连接" onPress={() => void startConnect()} />
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({ part: { padding: space.page, gap: 16 } });
