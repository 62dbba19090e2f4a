import { useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Hills } from '../../components/art/Hills';
import { Icon } from '../../components/art/Icon';
import { TitleLine } from '../../components/header';
import { Page } from '../../components/Page';
import { Chart } from '../../components/report/Chart';
import { energyPoints } from '../../components/report/chartSpec';
import { FigureCard } from '../../components/report/FigureCard';
import { dateOf, dateText, pickDate, type PickedDate } from '../../components/report/periods';
import { PeriodTabs } from '../../components/report/PeriodTabs';
import { RankRow } from '../../components/report/RankRow';
import { ReportArea } from '../../components/report/ReportArea';
import { ReportPicture } from '../../components/report/ReportPicture';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/useAnswer';
import { useNavigation, useParams } from '../../components/useNavigation';
import { radius, space } from '../../config/look';
import { Colors } from '../../config/palettes';
import type { BodyOf } from '../../network/contract';
import { useTheme } from '../../store/hooks';
import { Alert } from '../../utils/overlays';

const periods = ['日', '周', '月', '自定义'];
const types = [1, 2, 3] as const;

type Question = BodyOf<'energyTotal'>;

/** What a house used in a period, and who used most. */
export default function ElectricityRank() {
  const { houseId: id = '' } = useParams<'ElectricityRank'>();
  const { colors, tones, isDark } = useTheme();
  const [question, ask] = useState<Question>({ type: 1, id });
  const [picked, setPicked] = useState<PickedDate>();
  const total = useAnswer('energyTotal', question, { spinner: true });

  const choose = async (position: number) => {
    if (position < types.length) return ask({ type: types[position], id });
    const date = await pickDate(2, picked);
    if (!date) return;
    setPicked(date);
    ask({ date: dateOf(date), id });
  };

  const { quantity = 0, price = 0, list, deadline } = total.result ?? {};
  // The figures stay until the next answer, and so does what they are called.
  const { type, date } = total.answered ?? question;
  const isKnown = total.result !== undefined;

  return (
    <Page title="用电监控" transparent scroll backdrop={<Hills isDark={isDark} at="top" />}>
      <ReportEntry houseId={id} deadline={deadline} />
      <View style={[styles.card, { backgroundColor: colors.themeBg }, tones.card]}>
        <PeriodTabs
          periods={periods}
          chosen={question.type ? question.type - 1 : 3}
          onChoose={(position) => void choose(position)}
          chosenColor={Colors.tabActiveColor}
          backColor={colors.sktBg}
          textColor={isDark ? tones.second : Colors.newTextGray}
        />
        <View style={styles.tiles}>
          <FigureCard
            icon="electric_bolt"
            hue="orange"
            caption={date ? dateText(date) : `本${periods[type! - 1]}用电`}
            value={isKnown ? quantity : undefined}
            unit="kWh"
          />
          <FigureCard
            icon="currency_yuan"
            hue="blue"
            caption="预估电费"
            prefix="¥ "
            value={isKnown ? price : undefined}
          />
        </View>
        <ReportArea status={total.status} isEmpty={!list?.length} onRetry={total.reload}>
          <Chart
            spec={{ kind: 'line', color: '#3BA1FF', height: 220, zoomAbove: 12, points: energyPoints(list) }}
          />
        </ReportArea>
      </View>
      <Ranking period={question} />
    </Page>
  );
}

/** The way to the monthly report. */
function ReportEntry({ houseId, deadline }: { houseId: Question['id']; deadline?: string }) {
  const { colors, tones } = useTheme();
  const { navigate } = useNavigation();
  const explain = () =>
    void Alert.open({ title: '用电统计不包含继电器所控外设备', buttons: [{ text: '知道了' }] });
  return (
    <View style={styles.entry}>
      <View style={styles.entryTexts}>
        <Touchable
          onPress={() => navigate('ElectricityReport', { houseId })}
          hitSlop={4}
          style={[styles.pill, { backgroundColor: colors.themeBg }, tones.card]}
        >
          <Text bold>月度用电报告</Text>
          <Icon name="chevron_right" size={18} color={colors.themeText} />
        </Touchable>
        {deadline ? (
          <View style={styles.deadline}>
            <Text kind="caption" color={tones.second}>
              数据截止时间
            </Text>
            <Touchable onPress={explain} hitSlop={14} style={styles.explain}>
              <Text kind="caption" color={tones.second}>
                {deadline}
              </Text>
              <Icon name="help" size={16} color={tones.second} />
            </Touchable>
          </View>
        ) : null}
      </View>
      <ReportPicture />
    </View>
  );
}

const rankings = [
  { text: '房间', ranking: 2 },
  { text: '设备', ranking: 3 },
  { text: '楼层', ranking: 1 },
] as const;

/** Rows stay while another period is awaited, but not those of another tab. */
function Ranking({ period }: { period: Question }) {
  const { colors, tones } = useTheme();
  const [ranking, setRanking] = useState<1 | 2 | 3>(2);
  const question = useMemo(() => ({ ...period, ranking }), [period, ranking]);
  const { status, result, answered, reload } = useAnswer('energyTotalRanking', question, { spinner: true });

  const rows = answered?.ranking === ranking ? (result?.list ?? []) : undefined;
  const first = rows?.[0]?.quantity;
  return (
    <>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {rankings.map((tab) => {
          const isChosen = tab.ranking === ranking;
          return (
            <Touchable
              key={tab.text}
              accessibilityRole="tab"
              aria-selected={isChosen}
              accessibilityState={{ selected: isChosen }}
              onPress={() => (isChosen ? reload() : setRanking(tab.ranking))}
              hitSlop={10}
            >
              {isChosen && <TitleLine />}
              <Text
                kind={isChosen ? 'title' : 'body'}
                bold={isChosen}
                color={isChosen ? colors.themeText : colors.themeTextLight}
              >
                {tab.text}
              </Text>
            </Touchable>
          );
        })}
      </View>
      {(rows || status === 'failed') && (
        <View style={[styles.card, styles.ranking, { backgroundColor: colors.themeBg }, tones.card]}>
          <ReportArea status={status === 'loading' ? 'ready' : status} isEmpty={!first} onRetry={reload}>
            {rows?.map(({ name, quantity }, position) => (
              <RankRow key={position} position={position} name={name} quantity={quantity} first={first} />
            ))}
          </ReportArea>
        </View>
      )}
    </>
  );
}

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingLeft: space.page,
    paddingRight: 30,
    marginTop: 4,
    marginBottom: 4,
  },
  entryTexts: { flexShrink: 1, alignItems: 'flex-start', gap: 12, paddingTop: 4 },
  pill: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 18,
    paddingLeft: 16,
    paddingRight: 10,
  },
  deadline: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  explain: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  card: { borderRadius: radius.card, marginHorizontal: space.page, paddingTop: 12, paddingHorizontal: 16 },
  tiles: { flexDirection: 'row', gap: 12, marginTop: 12 },
  tabs: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 20,
    paddingHorizontal: space.page,
    marginTop: 12,
  },
  ranking: { marginTop: 8, paddingTop: 7, paddingBottom: 7 },
});
