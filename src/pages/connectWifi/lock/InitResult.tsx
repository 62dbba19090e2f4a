/*
 * Binds a lock in two stages: get its key data, then upload that to the server. The key comes from
 * initializing the lock, or from the stored locks if that was done earlier. `step` picks one of
 * three pages: progress for both stages, success with the way to the Wi-Fi setup, or failure with
 * a retry. What the retry does depends on whether a key was obtained, which is why the lock is
 * kept in state beside the step.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { IconName } from '../../../components/art/Icon';
import { Rings } from '../../../components/art/Rings';
import { SymbolDisc } from '../../../components/art/SymbolDisc';
import { lightHues } from '../../../store/hues';
import { ConnectPage } from '../ConnectPage';
import { Text } from '../../../components/Text';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { tonesLight } from '../../../config/look';
import { airy } from '../../../native/screen/screen';
import { Toast } from '../../../utils/overlays';
import { initialiseLock, keptLocks, uploadLock, type KeptLock } from './lockKeys';

const causes = `1.请保持设备处于唤醒状态(触摸密码区域唤醒设备) 
2.请保持手机蓝牙开启状态，将手机靠近设备后重试 
3.请检查设备是否已绑定在其他账号下，若已被绑定，请先解绑再进行初始化操作`;

/**
 * The usual path is initialising, uploading, bound. Either stage can end in failed, and a retried
 * upload goes from failed back to uploading.
 */
type Step = 'initialising' | 'uploading' | 'bound' | 'failed';

export default function TTLockInitResult() {
  const { push, pop } = useNavigation();
  const { selectDevice } = useParams<'TTLockInitResult'>();
  const [step, setStep] = useState<Step>('initialising');
  // Set as soon as there is key data. While it's undefined, a failure means that the first stage
  // didn't succeed.
  const [lock, setLock] = useState<KeptLock>();

  const upload = async (initialised: KeptLock) => {
    // Kept before the upload begins, so that a failed upload can be repeated with the same key
    // data, without initializing the lock again.
    setLock(initialised);
    setStep('uploading');
    setStep((await uploadLock(initialised)) ? 'bound' : 'failed');
  };
  // As an effect event it isn't a dependency, so the effect below runs on mounting and not on
  // later renders; a second run would try to initialize the lock again.
  const start = useEffectEvent(async (signal: AbortSignal) => {
    if (!selectDevice?.lockMac) return;
    const { lockMac, isSettingMode } = selectDevice;
    // A lock that was initialized before has its key already, and would accept no other.
    const answer = isSettingMode
      ? await initialiseLock(selectDevice)
      : (await keptLocks()).find((each) => each.lockMac === lockMac);
    // After leaving this screen, people find the lock again in the search for locks.
    if (signal.aborted) return;
    // The answer can be a lock with its key, an object with an `error`, or undefined when no
    // stored lock has this address. Only the first has `lockData`, and the check also narrows the
    // type for `upload`.
    if (answer && 'lockData' in answer) return upload(answer);
    Toast.show(answer?.error);
    setStep('failed');
  });
  useEffect(() => {
    // Aborting doesn't interrupt the work on the lock. It only keeps `start` from uploading or
    // showing a message once the screen is gone.
    const controller = new AbortController();
    void start(controller.signal);
    return () => controller.abort();
  }, []);

  // Coming from the reminder and the search, three screens are popped: this one and those two. The
  // Wi-Fi step lies one higher, so it's given 4 to end at the same place.
  const page = { backTitle: '设备入网', onBack: () => pop(3) };
  if (step === 'bound') {
    return (
      <ConnectPage
        {...page}
        verb="配置WiFi"
        onPress={() => lock && push('TTLockWifiConfig', { lockData: lock.lockData, popNum: 4 })}
      >
        <Outcome icon="check" color={lightHues.teal} title="设备绑定成功！">
          <Text center style={styles.next}>
            设备已成功绑定。当前为蓝牙连接模式,请配置WiFi网络
          </Text>
        </Outcome>
      </ConnectPage>
    );
  }
  if (step === 'failed') {
    // With a key in hand only the upload is repeated. Without one, two screens are popped, back to
    // the reminder to wake the lock, as it may have gone to sleep.
    return (
      <ConnectPage {...page} verb="重试" onPress={() => (lock ? upload(lock) : pop(2))}>
        <Outcome icon="close" color={tonesLight.alarm} title="设备绑定失败！">
          <Text style={styles.causes}>{causes}</Text>
        </Outcome>
      </ConnectPage>
    );
  }
  return (
    <ConnectPage {...page}>
      <View style={styles.outcome}>
        <Rings icon="lock" />
        <Text kind="title" bold style={styles.title}>
          正在初始化设备...
        </Text>
        <View style={styles.waiting}>
          <ActivityIndicator size="small" />
          <Text color={tonesLight.second}>
            {step === 'uploading' ? '正在同步数据到服务器中' : '等待设备初始化中'}
          </Text>
        </View>
      </View>
    </ConnectPage>
  );
}

/**
 * What the success and failure pages differ in; the layout is shared.
 */
interface OutcomeProps {
  icon: IconName;
  color: string;
  title: string;
  children: React.ReactNode;
}

function Outcome({ icon, color, title, children }: OutcomeProps) {
  return (
    <View style={styles.outcome}>
      <SymbolDisc icon={icon} size={132} color={color} />
      <Text role="heading" kind="title" bold style={styles.title}>
        {title}
      </Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  outcome: { alignItems: 'center', paddingTop: airy(72) },
  title: { marginTop: 32, marginBottom: 12 },
  waiting: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  next: { paddingHorizontal: 24 },
  causes: { alignSelf: 'stretch', lineHeight: 26 },
});
