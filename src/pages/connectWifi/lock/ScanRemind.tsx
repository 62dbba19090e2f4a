/*
 * Asks people to wake the lock by touch and to confirm it before the search opens. The tick is the
 * only state: it colors the button and decides whether a press does anything.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ConfirmRow } from '../../../components/ConfirmRow';
import { ConnectPage } from '../ConnectPage';
import { Text } from '../../../components/Text';
import { useNavigation } from '../../../navigation/useNavigation';
import { tonesLight } from '../../../config/look';
import { WakingPicture } from './WakingPicture';

/** A lock sleeps until somebody touches it. */
export default function TTLockScanRemind() {
  const { push } = useNavigation();
  // `isReady` only turns the page's button grey and doesn't block it, so `onPress` has to check
  // this too.
  const [isAwake, setAwake] = useState(false);
  return (
    <ConnectPage
      backTitle="设备入网"
      verb="下一步"
      isReady={isAwake}
      onPress={() => isAwake && push('TTLockScanInfo')}
      foot={<ConfirmRow center text="已确认上述操作" isOn={isAwake} onPress={() => setAwake(!isAwake)} />}
    >
      <WakingPicture />
      <Text kind="title" bold center style={styles.line}>
        触摸锁屏幕，唤醒屏幕
      </Text>
      <Text center color={tonesLight.second} style={styles.hint}>
        请触摸门锁面板，确保面板处于亮起的状态，点击下一步
      </Text>
    </ConnectPage>
  );
}

const styles = StyleSheet.create({
  line: { marginTop: 24, marginBottom: 8 },
  hint: { paddingHorizontal: 24 },
});
