import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Rings } from '../../../../components/art/Rings';
import { FootButton } from '../../../../components/FootButton';
import { Page } from '../../../../components/page/Page';
import { Text } from '../../../../components/Text';
import { useNavigation, useParams } from '../../../../navigation/useNavigation';
import { useWayBack } from '../../../../navigation/useWayBack';
import { useTheme } from '../../../../store/hooks';
import { numberOf } from '../../../../utils/json';
import { Alert, Toast } from '../../../../utils/overlays';
import { ReadingPicture } from './ReadingPicture';
import { readerOf } from './readers';

const explanation = '请根据提示，将手指放在指纹采集器上，\n抬起、按压，重复此步骤以录入您的指纹';

/**
 * Teaches a lock a new card or finger. It opens the door from then on: so that it can be deleted again, the cloud hears of
 * it even when this screen was left meanwhile. What no list would show is taken from the lock again.
 */
export default function WifiDoorAddUnlockModePage() {
  const params = useParams<'WifiDoorAddUnlockModePage'>();
  const { deviceId = '', unlockType, lockData = '', lockMac = '', name = '', _onRefresh } = params;
  const { pop, isOpen } = useNavigation();
  const { tones } = useTheme();
  const reader = readerOf(unlockType);
  const isCard = unlockType === 1;
  /** Once the lock has asked for the finger. */
  const [presses, setPresses] = useState<number>();
  /** What the lock knows and the cloud has refused. */
  const [refused, setRefused] = useState<number>();
  const [isDone, setDone] = useState(false);

  const forget = async (number: number) => {
    const { ok, msg } = await reader.forget({ lockData, lockMac }, String(number));
    if (!ok) Toast.show(msg);
  };
  const register = async (number: number) => {
    const { ok } = await reader.register(deviceId, name, number);
    setDone(ok);
    if (ok) _onRefresh?.();
    else if (isOpen()) setRefused(number);
    else await forget(number);
  };
  const learn = async () => {
    const { ok, msg, result } = await reader.learn({ lockData, lockMac }, (outcome) =>
      setPresses(numberOf(outcome.result?.currentCount) ?? 0),
    );
    const number = numberOf(reader.numberOf(result));
    if (ok && number !== undefined) return register(number);
    setPresses(undefined);
    if (!isOpen()) return;
    Toast.show(msg ?? '添加失败');
    if (isCard) pop();
  };
  const start = useEffectEvent(() => void learn());
  useEffect(() => {
    if (isCard) start();
  }, [isCard]);

  const leave = async () => {
    if (!(await Alert.confirm(`是否确定退出添加${reader.noun}`))) return;
    pop();
    if (refused !== undefined) await forget(refused);
  };
  const isUnderWay = !isDone && (presses !== undefined || refused !== undefined);
  const wayBack = isUnderWay ? () => void leave() : undefined;
  useWayBack(wayBack);

  const isWaiting = isCard && refused === undefined && !isDone;
  // Nobody knows how many more it wants.
  const share = presses ? presses / (presses + 1) : 0;
  const step = isDone
    ? { text: '添加成功', button: '确定', act: pop }
    : refused !== undefined
      ? { text: '门锁已录入，登记失败', button: '重新登记', act: () => void register(refused) }
      : isCard
        ? { text: '请将IC卡靠近门锁刷卡区' }
        : presses === undefined
          ? { button: '添加指纹', act: () => void learn() }
          : { text: presses > 0 ? '请再次按压手指' : '请按压手指' };
  return (
    <Page
      backTitle={`添加${reader.noun}`}
      hiddenBorder
      onBack={wayBack}
      footer={step.button && <FootButton isFooter text={step.button} onPress={step.act} />}
    >
      <View style={styles.page}>
        {isWaiting ? (
          <Rings icon="badge" />
        ) : (
          <ReadingPicture
            icon={isDone ? 'check' : refused === undefined ? 'fingerprint' : 'cloud_off'}
            share={isDone ? 1 : refused === undefined ? share : 0}
          />
        )}
        {step.text ? (
          <Text kind="title" bold center style={styles.text}>
            {step.text}
          </Text>
        ) : (
          <Text kind="row" center color={tones.second} style={[styles.text, styles.long]}>
            {explanation}
          </Text>
        )}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', paddingTop: '26%', paddingHorizontal: 24 },
  text: { marginTop: 42 },
  long: { lineHeight: 26 },
});
