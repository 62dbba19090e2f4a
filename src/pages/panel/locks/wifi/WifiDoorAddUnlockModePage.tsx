import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Rings } from '../../../../components/art/Rings';
import { FootButton } from '../../../../components/FootButton';
import { Page } from '../../../../components/page/Page';
import { Text } from '../../../../components/Text';
import { airy, px2DP } from '../../../../native/screen/screen';
import { useNavigation, useParams } from '../../../../navigation/useNavigation';
import { useWayBack } from '../../../../navigation/useWayBack';
import { useTheme } from '../../../../store/hooks';
import { numberOf } from '../../../../utils/json';
import { Alert, Toast } from '../../../../utils/overlays';
import { forget, learn, register, type Learned } from './learned';
import { ReadingPicture } from './ReadingPicture';
import { readerOf } from './readers';

const explanation = '请根据提示，将手指放在指纹采集器上，\n抬起、按压，重复此步骤以录入您的指纹';

/**
 * Teaches a lock a new card or finger, which opens the door from then on. It is registered with the cloud even when the
 * person has left this screen, so that it can be deleted later. If the cloud refuses, `LearnedRows` shows it.
 */
export default function WifiDoorAddUnlockModePage() {
  const params = useParams<'WifiDoorAddUnlockModePage'>();
  const { deviceId = '', unlockType, lockData = '', lockMac = '', name = '', _onRefresh } = params;
  const key = { lockData, lockMac };
  const { pop, isOpen } = useNavigation();
  const { tones } = useTheme();
  const reader = readerOf(unlockType);
  const isCard = unlockType === 1;
  /** How often the finger was pressed; undefined until the lock asks for it. */
  const [presses, setPresses] = useState<number>();
  /** The card or finger that the lock has learned but the cloud has refused. */
  const [refused, setRefused] = useState<Learned>();
  const [isDone, setDone] = useState(false);

  const tellCloud = async (learned: Learned, isRepeated = false) => {
    const ok = await register(learned, isRepeated, { spinner: isOpen() });
    setDone(ok);
    if (ok) _onRefresh?.();
    else setRefused(learned);
  };
  const teach = async () => {
    const answer = await learn({ deviceId, type: reader.type, name }, key, ({ result }) =>
      setPresses(numberOf(result?.currentCount) ?? 0),
    );
    if ('number' in answer) return tellCloud(answer);
    setPresses(undefined);
    if (!isOpen()) return;
    Toast.show(answer.msg ?? '添加失败');
    if (isCard) pop();
  };
  const start = useEffectEvent(() => void teach());
  useEffect(() => {
    if (isCard) start();
  }, [isCard]);

  const leave = async () => {
    if (!(await Alert.confirm(`是否确定退出添加${reader.noun}`))) return;
    pop();
    if (refused) await forget(refused, key, false);
  };
  const isUnderWay = !isDone && (presses !== undefined || refused);
  const wayBack = isUnderWay ? () => void leave() : undefined;
  useWayBack(wayBack);

  const isWaiting = isCard && !refused && !isDone;
  // The lock doesn't say how many presses it needs, so the share only approaches 1.
  const share = presses ? presses / (presses + 1) : 0;
  const step = isDone
    ? { text: '添加成功', button: '确定', act: pop }
    : refused
      ? { text: '门锁已录入，登记失败', button: '重新登记', act: () => void tellCloud(refused, true) }
      : isCard
        ? { text: '请将IC卡靠近门锁刷卡区' }
        : presses === undefined
          ? { button: '添加指纹', act: () => void teach() }
          : { text: presses > 0 ? '请再次按压手指' : '请按压手指' };
  return (
    <Page
      backTitle={`添加${reader.noun}`}
      hiddenBorder
      scroll
      onBack={wayBack}
      footer={step.button && <FootButton isFooter text={step.button} onPress={step.act} />}
    >
      <View style={styles.page}>
        {isWaiting ? (
          <Rings icon="badge" />
        ) : (
          <ReadingPicture
            icon={isDone ? 'check' : !refused ? 'fingerprint' : 'cloud_off'}
            share={isDone ? 1 : !refused ? share : 0}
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
  page: { alignItems: 'center', paddingTop: px2DP(airy(98)), paddingHorizontal: 12 },
  text: { marginTop: airy(42) },
  long: { lineHeight: 26 },
});
