/*
 * Shows the current reading and a chart for one air indicator of one detector, with controls for
 * the detector, indicator and period. The question state says what to ask, and known keeps what
 * was learned about the detector across answers that bring only a chart. Changing the indicator or
 * period goes through ask, which builds on what is on screen. Changing the detector goes through
 * chooseDetector, which first tells the cloud and then starts afresh. Each answer and each change
 * of detector is also announced on the event bus.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../components/page/ScrollArea';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { GoAddButton, ListNoContent } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Chart } from '../../components/charts/Chart';
import { chartPoint } from '../../components/charts/chartSpec';
import { periods, PeriodTabs } from '../../components/charts/PeriodTabs';
import { Tabs } from '../../components/Tabs';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { LocalStorageKeys, NotificationKeys } from '../../config/constants';
import { radius, space } from '../../config/look';
import { keyValueStore } from '../../native/keyValueStore';
import { callCloud } from '../../network/callCloud';
import type { BodyOf } from '../../contract';
import type { AirQualityChartResult, AirQualityIndicator } from '../../contract/report/air';
import { useTheme } from '../../store/hooks';
import { eventBus, useEvent } from '../../utils/eventBus';
import { sameId } from '../../utils/ids';
import { openView } from '../../utils/overlays';
import { DetectorPicker } from './DetectorPicker';

type Question = BodyOf<'airQualityChart'>;

/** The air now and in a period, as measured by one detector of the house. */
export default function EnvironmentObservation() {
  const { houseId: id = '', title = '', monitorList } = useParams<'EnvironmentObservation'>();
  const { push } = useNavigation();
  const { colors, tones, isDark } = useTheme();
  // Starts without a detector or indicator. The answer's homePageDeviceId and first indicator then
  // fill those places on screen until the user chooses.
  const [question, setQuestion] = useState<Question>({ type: 1, id });
  // The first answer about the detector, since later ones may only bring the chart.
  const [known, setKnown] = useState<AirQualityChartResult>({});
  const { status, reason, result, answered, reload } = useAnswer('airQualityChart', question, {
    onAnswer: (answer) => {
      // The order of the spreads matters: what is known wins over the new answer, except for data,
      // which is replaced whenever the answer has it. If known holds devices and old readings, an
      // answer with new readings alone keeps the devices and updates the readings.
      setKnown({ ...answer, ...known, ...(answer?.data && { data: answer.data }) });
      eventBus.emit(NotificationKeys.kHouseInfoNotification);
    },
  });

  // These come from known and not from the latest result, so the tabs and the detector's name do
  // not vanish when an answer brings only a chart. The chart's list, in contrast, belongs to the
  // latest result.
  const { homePageDeviceId, offline, data: indicators = [], devices } = known;
  const list = result?.list ?? [];
  // A detector that was asked for comes before the one the cloud names for the home page.
  const chosen = question.deviceId ?? homePageDeviceId;
  const detector = devices?.find(({ deviceId }) => sameId(deviceId, chosen));
  // Falls back to the first indicator when none was chosen or the chosen name is not among the
  // current ones. It is undefined only if there are no indicators.
  const indicator = indicators.find(({ name }) => name === question.name) ?? indicators[0];
  const text = indicator?.text ?? '';
  const ask = (change: Partial<Question>) => {
    // Writes the indicator and detector now on screen into the question, even if they were only
    // defaults, and lets the change override them. So ask({ type: 2 }) keeps both, while ask({
    // name }) replaces the indicator and keeps the period.
    setQuestion({ ...question, name: indicator?.name, deviceId: detector?.deviceId, ...change });
    reload();
  };
  // A device status event repeats the present question, so the reading follows the device without
  // a tap.
  useEvent(NotificationKeys.kDeviceStatusNotification, reload);

  const chooseDetector = async () => {
    const deviceId = await openView<Question['deviceId']>({
      from: 'bottom',
      render: (close) => <DetectorPicker devices={devices} chosen={chosen} close={close} />,
    });
    // The picker hands back no id when it is closed without a different choice, and then nothing
    // is sent.
    if (deviceId === undefined) return;
    const answer = await callCloud('homePageDevice', { id, deviceId }, { spinner: true });
    // Everything below waits for the cloud's consent. After a refusal the stored id, the listeners
    // and the page all keep the former detector.
    if (!answer.ok) return;
    void keyValueStore.setItem(LocalStorageKeys.kDeviceId, String(deviceId));
    eventBus.emit(NotificationKeys.DeviceChangeNotification, !sameId(deviceId, 0));
    // The device list is kept for the picker, and the rest must go: since known wins when an
    // answer is merged, the former detector's fields would otherwise outlive the switch.
    setKnown({ devices });
    // Without a name, the new detector opens on its first indicator, and the period returns to
    // type 1.
    setQuestion({ type: 1, id, deviceId });
  };

  // Shared by both returns below, so the way to the settings is there even without a detector.
  const header = {
    backTitle: title,
    hiddenBorder: true,
    buttonArrays: [
      { text: '参数配置', onPress: () => push('EnvironmentParamsSetting', { houseId: id, monitorList }) },
    ],
  };
  // Waits for an answer, so that the invitation to add a device does not flash up during loading.
  // The device list decides if there is one, and the indicators do otherwise. A house that has
  // detectors but no readings goes on to the normal page, where a detector can still be picked.
  if (answered && !(devices ?? indicators).length) {
    return (
      <Page {...header}>
        <ListNoContent picture="noDevice" text="暂无空气检测设备">
          <GoAddButton onPress={() => push('AddDeviceQRCode')} />
        </ListNoContent>
      </Page>
    );
  }
  // An offline detector shows a note in place of its value, while its chart remains. The legend
  // pairs the comma-separated texts with bandColors by position, so they must come in the order
  // good, normal, bad.
  return (
    <Page {...header}>
      <View style={{ backgroundColor: colors.themeBg }}>
        {devices && (
          <Touchable
            onPress={() => void chooseDetector()}
            style={[styles.detector, { backgroundColor: tones.well }]}
          >
            <Text kind="row" numberOfLines={1} style={styles.detectorName}>
              {detectorText(detector)}
            </Text>
            <Icon name="keyboard_arrow_down" size={22} color={tones.second} />
          </Touchable>
        )}
        {indicator && (
          <Tabs
            mark="line"
            names={indicators.map(({ text = '-' }) => text)}
            chosen={indicators.indexOf(indicator)}
            onChoose={(position) => ask({ name: indicators[position].name })}
            style={styles.tabs}
          />
        )}
      </View>
      {indicator ? (
        <ScrollArea contentContainerStyle={styles.content}>
          <Card>
            <PeriodTabs periods={periods} chosen={question.type} onChoose={(type) => ask({ type })} />
            <View style={styles.current}>
              <Text kind="row">{`当前${text}:`}</Text>
              {offline ? (
                <Text kind="row">- (设备离线)</Text>
              ) : (
                <>
                  <Figure size={32}>{indicator.value ?? '-'}</Figure>
                  <Text kind="row" color={tones.second}>
                    {indicator.unit}
                  </Text>
                </>
              )}
            </View>
            <View style={styles.heading}>
              <Text kind="row" bold>{`${text}统计图`}</Text>
              {list.length > 0 && indicator.feelingsTexts ? (
                <View style={styles.legend}>
                  {indicator.feelingsTexts.split(',').map((feeling, index) => (
                    <View key={feeling} style={styles.legendEntry}>
                      <View
                        style={[
                          styles.swatch,
                          { backgroundColor: bandColors[index], opacity: isDark ? 0.24 : 1 },
                        ]}
                      />
                      <Text kind="caption" color={tones.second}>
                        {feeling}
                      </Text>
                    </View>
                  ))}
                </View>
              ) : null}
            </View>
            <AnswerArea status={status} reason={reason} isEmpty={!list.length} height={300} onRetry={reload}>
              <Chart
                spec={{
                  kind: 'line',
                  color: '#1D94FE',
                  height: 300,
                  scale: true,
                  unit: indicator.unit,
                  points: list.map((point) =>
                    chartPoint(point, point.value, (value) => `${text} : ${value}`),
                  ),
                  bands: bandsOf(indicator),
                }}
              />
            </AnswerArea>
          </Card>
        </ScrollArea>
      ) : (
        <AnswerArea status={status} reason={reason} isEmpty onRetry={reload} />
      )}
    </Page>
  );
}

/** For good, normal and bad values. */
const bandColors = ['#92F0DD', '#FFD38D', '#FF8996'];

/**
 * A range that lacks its two ends yields no band, but the index still counts it. With good
 * missing, normal keeps the second colour and still agrees with the legend.
 */
const bandsOf = ({ good, normal, bad }: AirQualityIndicator) =>
  [good, normal, bad].flatMap((range, index) =>
    range?.length === 2 ? { from: range[0], to: range[1], color: bandColors[index] } : [],
  );

function detectorText(detector: NonNullable<AirQualityChartResult['devices']>[number] | undefined) {
  // Covers both no matching detector and one without a name, and so has to come before the fields
  // are used.
  if (!detector?.deviceName) return '点击选择空气检测设备';
  if (sameId(detector.deviceId, 0)) return '';
  // Without a room the filter drops the gap as well, leaving just the device name.
  return [detector.deviceName, detector.roomName].filter(Boolean).join('    ');
}

/**
 * The detector's name takes all free width, which keeps the arrow at the right edge however short
 * the name is.
 */
const styles = StyleSheet.create({
  detector: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: radius.card,
    paddingHorizontal: 12,
    marginHorizontal: space.page,
  },
  detectorName: { flex: 1 },
  tabs: { height: 40, flexGrow: 0 },
  content: { padding: space.page, paddingTop: 12, paddingBottom: 60 },
  current: { flexDirection: 'row', alignItems: 'baseline', gap: 8, marginTop: 16 },
  // The legend goes below where both are too long for one line.
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 12,
    rowGap: 8,
    marginTop: 16,
    marginBottom: 8,
  },
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 4 },
  legendEntry: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  swatch: { width: 24, height: 12, borderRadius: 3 },
});
