/*
 * Shows a house's electricity use for a period as figures and a line chart, and ranks rooms,
 * devices or floors by it. One question is shared by two requests: the total uses it as it is, the
 * ranking adds the kind that belongs to the open tab. Choosing a period therefore renews both,
 * while switching the ranking tab changes only the second. ReportEntry leads on to the monthly
 * report, and Ranking draws the second answer, hiding rows that belong to another tab until the
 * right ones arrive.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Hills } from '../../components/art/Hills';
import { Icon } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { ListLoading } from '../../components/loading/listStates';
import { Page } from '../../components/page/Page';
import { Chart } from '../../components/charts/Chart';
import { FigureCard } from '../../components/charts/FigureCard';
import { periods, PeriodTabs, periodText } from '../../components/charts/PeriodTabs';
import { Tabs } from '../../components/Tabs';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer, type Answer } from '../../components/loading/useAnswer';
import { isNarrow } from '../../native/screen/screen';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { ImagesLight } from '../../config/images';
import { space } from '../../config/look';
import { Colors } from '../../config/palettes';
import type { BodyOf } from '../../contract';
import { useTheme } from '../../store/hooks';
import { dateText, pickDate } from '../../utils/dates';
import { Alert } from '../../utils/overlays';
import { energyPoints } from './energyPoints';
import { RankRow } from './RankRow';

/**
 * The entry without a type stands for a date of the user's own. It also matches question.type once
 * a date was picked, because that question has no type.
 */
const choices = [...periods.slice(0, 3), { text: '自定义', type: undefined }];

type Question = BodyOf<'energyTotal'>;

/** The energy that a house used in a period, and what used most of it. */
export default function ElectricityRank() {
  const { houseId: id = '' } = useParams<'ElectricityRank'>();
  const { colors, isDark } = useTheme();
  // Carries either a type or a date, never both, since each choice replaces the whole object.
  const [question, ask] = useState<Question>({ type: 1, id });
  const [picked, setPicked] = useState<string>();
  const total = useAnswer('energyTotal', question);
  const [tab, setTab] = useState(0);
  const { ranking } = rankings[tab];
  // The ranking code is added here and kept out of the shared question, so that a switch of tabs
  // leaves the total alone.
  const ranked = useAnswer('energyTotalRanking', { ...question, ranking });

  /** Also runs for the period that is shown already: a tap on it loads its current figures. */
  const askFor = (period: Question) => {
    ask(period);
    total.reload();
    ranked.reload();
  };
  // A tab with a type asks at once. The one without a type opens the date picker first, and
  // leaving that without a date keeps the current period, figures and chosen tab.
  const choose = async (type: Question['type']) => {
    if (type) return askFor({ type, id });
    const date = await pickDate(2, picked);
    if (!date) return;
    setPicked(date);
    askFor({ date, id });
  };

  // Undefined before the first answer, so that the cards get no value rather than a zero. After
  // it, an absent quantity or price counts as 0.
  const figures = total.answered && { quantity: 0, price: 0, ...total.result };
  // Until the next answer, the old figures stay together with the name of their period.
  const { type, date } = total.answered ?? question;

  // The caption names the period by its type, or by the date if the answered question had none.
  return (
    <Page title="用电监控" transparent scroll backdrop={<Hills isDark={isDark} at="top" />}>
      <ReportEntry houseId={id} deadline={figures?.deadline} />
      <Card style={styles.card}>
        <PeriodTabs
          periods={choices}
          chosen={question.type}
          onChoose={(type) => void choose(type)}
          chosenColor={Colors.tabActiveColor}
          backColor={colors.sktBg}
        />
        <View style={styles.tiles}>
          <FigureCard
            icon="electric_bolt"
            hue="orange"
            caption={type ? `本${periodText(type)}用电` : dateText(date)}
            value={figures?.quantity}
            unit="kWh"
          />
          <FigureCard icon="currency_yuan" hue="blue" caption="预估电费" prefix="¥ " value={figures?.price} />
        </View>
        <AnswerArea
          status={total.status}
          reason={total.reason}
          isEmpty={!figures?.list?.length}
          height={220}
          onRetry={total.reload}
        >
          <Chart
            spec={{
              kind: 'line',
              color: '#3BA1FF',
              height: 220,
              zoomAbove: 12,
              points: energyPoints(figures?.list),
            }}
          />
        </AnswerArea>
      </Card>
      <Ranking answer={ranked} tab={tab} setTab={setTab} />
    </Page>
  );
}

/** Opens the monthly report. */
function ReportEntry({ houseId, deadline }: { houseId: Question['id']; deadline?: string }) {
  // The deadline comes from the total's answer, so its line is left out until that has arrived. A
  // tap on it explains which devices the statistics do not count.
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
      <Image source={ImagesLight.report} style={styles.picture} />
    </View>
  );
}

/**
 * The position in this list is the tab, and ranking is the code the cloud gets. The two differ:
 * the first tab, at position 0, asks for ranking 2. Reordering the tabs is fine as long as each
 * text keeps its code.
 */
const rankings = [
  { text: '房间', ranking: 2 },
  { text: '设备', ranking: 3 },
  { text: '楼层', ranking: 1 },
] as const;

interface RankingProps {
  answer: Answer<'energyTotalRanking'>;
  tab: number;
  setTab: (tab: number) => void;
}

/** The rows stay while another period loads. Those of another tab only keep their height, so that nothing moves. */
function Ranking({ answer: { status, reason, result, answered, reload }, tab, setTab }: RankingProps) {
  // Compares the kind that was answered with the kind of the open tab. After a switch from rooms
  // to devices the tab wants 3 while the answer still says 2, so the rows are hidden until the new
  // answer is in. It is also true before the first answer.
  const isOther = answered?.ranking !== rankings[tab].ranking;
  const rows = result?.list ?? [];
  // Serves two ends: every row gets it as the measure to compare with, and a missing or zero value
  // marks the ranking as empty.
  const first = rows[0]?.quantity;
  // Loading counts as ready once there is an answer, which keeps the rows mounted; a failure still
  // comes through. Rows of another tab are never reported as empty, because they say nothing about
  // the open one. Tapping the open tab reloads it, and tapping another changes the question
  // through setTab.
  return (
    <>
      <Tabs
        large
        names={rankings.map(({ text }) => text)}
        chosen={tab}
        onChoose={(position) => (position === tab ? reload() : setTab(position))}
        style={styles.tabs}
      />
      <Card style={[styles.card, styles.ranking]}>
        <AnswerArea
          status={answered && status === 'loading' ? 'ready' : status}
          reason={reason}
          isEmpty={!first && !isOther}
          height={220}
          onRetry={reload}
        >
          <View aria-hidden={isOther} style={isOther && styles.unseen}>
            {rows.map(({ name, quantity }, position) => (
              <RankRow key={position} position={position} name={name} quantity={quantity} first={first} />
            ))}
          </View>
          {isOther && <ListLoading text="数据加载中..." style={styles.awaited} />}
        </AnswerArea>
      </Card>
    </>
  );
}

/**
 * The unseen rows use opacity because they must keep taking up room, and the awaited note is
 * positioned absolutely so that it lies over them without adding height.
 */
const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingLeft: space.page,
    // The picture must not cover the end of the deadline.
    paddingRight: isNarrow ? 10 : 30,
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
  picture: { width: 74, height: 80 },
  card: { marginHorizontal: space.page, paddingTop: 12, paddingBottom: 0 },
  tiles: { flexDirection: 'row', gap: 12, marginTop: 12 },
  tabs: { height: 48, flexGrow: 0 },
  ranking: { paddingTop: 7, paddingBottom: 7 },
  unseen: { opacity: 0 },
  awaited: { position: 'absolute', top: 24, alignSelf: 'center' },
});
