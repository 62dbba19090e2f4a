import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Rings } from '../../components/art/Rings';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { useReturnFromBackground } from '../../native/notices/useReturnFromBackground';
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';

/** Seconds for which devices may join, and from one count to the next. */
const WINDOW = 120;
const COUNT_EVERY = 10;

/** Lets new devices join a Zigbee gateway, and counts them. They can still join after the screen was left. */
export default function ZigbeeConfigWifi() {
  const { getwayId = '', callBack } = useParams<'ZigbeeConfigWifi'>();
  const { tones } = useTheme();
  /** Since when devices may join. */
  const [opened, setOpened] = useState<number>();
  const [isOpening, setOpening] = useState(false);
  /** The number of devices before any joined. */
  const [first, setFirst] = useState<number>();
  const { result, isAsking, reload } = useAnswer(
    'setmanageSecond',
    { deviceId: getwayId },
    {
      onAnswer: (devices = []) => {
        if (result && devices.length !== result.length)
          eventBus.emit(NotificationKeys.kDeviceStatusNotification);
        if (first === undefined) setFirst(devices.length);
        else if (devices.length !== first) callBack?.();
      },
    },
  );
  const added = first === undefined ? undefined : (result?.length ?? 0) - first;

  const count = () => {
    if (opened === undefined) return;
    // Measured by the clock, since timers stop in the background. The second less is for a timer that fires early.
    const isOver = Date.now() - opened > (WINDOW - 1) * 1000;
    // The last count is asked for even while an earlier one is under way.
    if (isOver || !isAsking) reload();
    if (isOver) setOpened(undefined);
  };
  const tick = useEffectEvent(count);
  useEffect(() => {
    if (opened === undefined) return;
    const timer = setInterval(() => tick(), COUNT_EVERY * 1000);
    return () => clearInterval(timer);
  }, [opened]);
  useReturnFromBackground(count);

  const open = async () => {
    if (isOpening) return;
    setOpening(true);
    const answer = await callCloud('zigBeeDuration', { id: getwayId, time: WINDOW }, { spinner: true });
    setOpening(false);
    if (!answer.ok) return;
    setOpened(Date.now());
    if (first === undefined) reload();
  };
  const line = (before: string, number: number | undefined) => (
    <Text kind="row" center>
      {before}
      <Text kind="title" bold color={tones.link}>
        {` ${number ?? '-'} `}
      </Text>
      个设备
    </Text>
  );
  return (
    <Page
      title="添加设备"
      scroll
      footer={
        <FootButton isFooter text="允许入网" disabled={opened !== undefined} onPress={() => void open()} />
      }
    >
      <View style={styles.page}>
        <Rings icon="hub" isStill={opened === undefined} />
        <Text kind="title" bold center style={styles.state}>
          {opened !== undefined && '正在扫描可用设备'}
        </Text>
        {line('当前该网关下已有', first)}
        {line('新增', added)}
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 40, gap: 12 },
  state: { minHeight: 28, marginVertical: 12 },
});
