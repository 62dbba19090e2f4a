/*
 * Presents one monthly electricity report: two figures, a chart by month, a chart by day and a
 * ranking of devices, with sentences from the cloud between them. One request for the house brings
 * everything, and the outer AnswerArea covers its loading and failure. Each Section then decides
 * by its own list whether it is empty, so a missing part does not hide the others. The contents
 * sit within AlwaysLight and use the light tones directly, while the theme is consulted for the
 * backdrop alone.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useDeferredValue, useEffect, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { AlwaysLight } from '../../components/page/AlwaysLight';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Hills } from '../../components/art/Hills';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ItemPicture } from '../../components/art/ItemPicture';
import { Page } from '../../components/page/Page';
import { Chart, loadCharts } from '../../components/charts/Chart';
import { FigureCard } from '../../components/charts/FigureCard';
import { Figure, Text } from '../../components/Text';
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { radius, space, tonesLight } from '../../config/look';
import { Colors } from '../../config/palettes';
import type { DeviceEnergyEntry } from '../../contract/report/energy';
import { useTheme } from '../../store/hooks';
import { energyPoints } from './energyPoints';
import { rankColor } from './RankRow';

/** At night this gradient leads from the dark sky to the page, which stays light. */
const dawn = {
  colors: [
    'rgba(43,79,140,0)',
    'rgba(53,99,173,0.6)',
    'rgba(112,168,224,0.85)',
    '#9ABCDD',
    Colors.themBGLightGray,
  ],
  locations: [0, 0.43, 0.57, 0.7, 1],
} as const;

/** The cloud's summary of a house's last month. Only the sky follows the theme. */
export default function ElectricityReport() {
  const { houseId = '' } = useParams<'ElectricityReport'>();
  const { isDark } = useTheme();
  // The empty default lets the fields be read before there is an answer. Whether one has come is
  // told by answered, not by result.
  const { status, reason, result = {}, answered, reload } = useAnswer('monthEnergyReport', { houseId });
  // Beside the request. If it fails, the charts try again.
  useEffect(() => void loadCharts().catch(() => {}), []);
  // Without a current month the title drops the number and the card says '当月耗电'. With 5 they read
  // '5月用电报告' and '5月耗电'.
  const { currentMonth, monthList, dayList, deviceRank = [] } = result;
  // Stays undefined until the answer, so the cards do not show zeros that nobody reported. Once
  // answered, a figure that is left out becomes 0.
  const figures = answered && { monthQuantity: 0, averageQuantity: 0, ...result };

  // The gradient is drawn after the hills and so lies over them, and only in the dark theme. In
  // the daily tips the first '/度' is replaced by '/天' before they are shown; absent tips stay
  // absent, and Section then leaves out their line.
  return (
    <Page
      title={currentMonth ? `${currentMonth}月用电报告` : '月度用电报告'}
      transparent
      scroll
      background={Colors.themBGLightGray}
      backdrop={
        <>
          <Hills isDark={isDark} at="top" />
          {isDark && <LinearGradient colors={dawn.colors} locations={dawn.locations} style={styles.dawn} />}
        </>
      }
    >
      <AlwaysLight>
        <View style={styles.content}>
          <View style={styles.cards}>
            <FigureCard
              raised
              icon="calendar_month"
              hue="blue"
              caption={`${currentMonth || '当'}月耗电`}
              value={figures?.monthQuantity}
              unit="kWh"
            />
            <FigureCard
              raised
              icon="today"
              hue="teal"
              caption="平均日用电量"
              value={figures?.averageQuantity}
              unit="kWh"
            />
          </View>
          <AnswerArea status={status} reason={reason} height={400} onRetry={reload}>
            <Section isEmpty={!monthList?.length} tips={result.monthIncreaseTips}>
              <Chart
                spec={{
                  kind: 'bar',
                  color: 'rgba(36, 79, 214, 0.5)',
                  height: 220,
                  points: energyPoints(monthList),
                  zoomAbove: 7,
                  valuesAbove: true,
                  pointerBand: true,
                }}
              />
            </Section>
            <Section isEmpty={!dayList?.length} tips={result.dayIncreaseTips?.replace('/度', '/天')}>
              <Chart
                spec={{
                  kind: 'line',
                  color: '#3BA1FF',
                  height: 220,
                  points: energyPoints(dayList),
                  zoomAbove: 12,
                  fill: ['#A4D1FF', '#FFFFFF'],
                }}
              />
            </Section>
            <Section title="设备耗电统计" isEmpty={!deviceRank.length}>
              <DeviceRows devices={deviceRank} />
            </Section>
            {result.deviceIncreaseTips ? (
              <Text kind="extra" color={tonesLight.second} style={styles.closing}>
                {result.deviceIncreaseTips}
              </Text>
            ) : null}
          </AnswerArea>
        </View>
      </AlwaysLight>
    </Page>
  );
}

/**
 * Tips are optional and independent of isEmpty: they appear below the content even where the list
 * has nothing to draw.
 */
interface SectionProps {
  title?: string;
  isEmpty: boolean;
  tips?: string;
  children: ReactNode;
}

/**
 * Its AnswerArea is given 'ready' because the outer one already deals with the request, which
 * leaves only the choice between the children and the empty state. The charts have no title here;
 * only the device list brings one.
 */
function Section({ title, isEmpty, tips, children }: SectionProps) {
  return (
    <Card style={styles.section}>
      {title && (
        <View style={styles.heading}>
          <View style={styles.accent} />
          <Text kind="row" bold>
            {title}
          </Text>
        </View>
      )}
      <AnswerArea status="ready" isEmpty={isEmpty} height={220}>
        {children}
      </AnswerArea>
      {tips ? (
        <Text kind="extra" color={tonesLight.second} style={styles.tips}>
          {tips}
        </Text>
      ) : null}
    </Card>
  );
}

/** Draws the first rows at once, and the others when there is time. */
function DeviceRows({ devices }: { devices: DeviceEnergyEntry[] }) {
  // The second argument is what the first render uses. With 40 devices, 10 rows are drawn first
  // and a deferred render brings all 40. As the keys are positions and the slice starts at 0, the
  // first ten rows are kept and not built again.
  const shown = useDeferredValue(devices, devices.slice(0, 10));
  return shown.map((device, position) => <DeviceRow key={position} position={position} {...device} />);
}

/**
 * Entries may come without quantity or increased. The defaults make the first show as 0 and the
 * second count as no change.
 */
function DeviceRow({
  position,
  icon,
  name,
  quantity = 0,
  increased = 0,
}: DeviceEnergyEntry & { position: number }) {
  // Zero hides the whole comparison, so in the visible line a false value means a decrease. An
  // increase of 2 gives a red upward arrow and '+2kWh'; -3 gives a green downward arrow and
  // '-3kWh', where the minus comes from the number itself.
  const isMore = increased > 0;
  const color = isMore ? '#E02020' : '#44D7B6';
  // Positions count from 0, so the first three rows get a medal with the numbers 1 to 3. The rows
  // keep the order of the cloud's list; nothing is sorted here.
  return (
    <View style={styles.device}>
      {position < 3 && (
        <View style={[styles.medal, { backgroundColor: rankColor(position) }]}>
          <Figure size={19} color="#FFFFFF">
            {position + 1}
          </Figure>
        </View>
      )}
      <ItemPicture uri={icon} size={40} />
      <View style={styles.names}>
        <Text kind="extra" bold numberOfLines={1}>
          {name}
        </Text>
        {increased ? (
          <View style={styles.change}>
            <Text kind="caption" color={tonesLight.second}>
              相比上个月
            </Text>
            <View style={styles.amount}>
              <Icon name={isMore ? 'arrow_upward' : 'arrow_downward'} size={14} color={color} />
              <Text kind="caption" bold color={color}>
                {`${isMore ? '+' : ''}${increased}kWh`}
              </Text>
            </View>
          </View>
        ) : null}
      </View>
      <Figure size={18} unit="kWh">
        {quantity}
      </Figure>
    </View>
  );
}

/**
 * The medal is 28 wide and taken out of the row's flow, and the left padding of 32 keeps the
 * picture clear of it. That padding applies to rows without a medal too, so all pictures line up.
 * In names, minWidth 0 lets a long name be cut off instead of pushing the quantity out.
 */
const styles = StyleSheet.create({
  dawn: { position: 'absolute', top: 0, left: 0, right: 0, height: 300 },
  content: { paddingHorizontal: space.page, gap: 12, paddingTop: 8, paddingBottom: 26 },
  cards: { flexDirection: 'row', gap: 12 },
  section: { padding: 12 },
  tips: { marginTop: 8, marginHorizontal: 4, marginBottom: 4 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginLeft: 4,
    marginTop: 4,
    marginBottom: 4,
  },
  accent: { width: 4, height: 16, borderRadius: 2, backgroundColor: Colors.tabActiveColor },
  device: {
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    borderRadius: radius.card,
    overflow: 'hidden',
    paddingLeft: 32,
    paddingRight: 12,
    marginTop: 8,
    backgroundColor: 'rgba(239, 246, 255, 0.6)',
  },
  medal: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: 28,
    height: 26,
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: radius.card,
    borderBottomRightRadius: radius.card,
  },
  names: { flex: 1, minWidth: 0 },
  // The amount goes below where a long figure leaves too little room.
  change: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 4 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  closing: { marginTop: 8, marginHorizontal: 4 },
});
