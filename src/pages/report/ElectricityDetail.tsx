import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '../../components/Page';
import { Chart } from '../../components/report/Chart';
import { energyPoints } from '../../components/report/chartSpec';
import { FigureCard } from '../../components/report/FigureCard';
import { dateOf, pickDate, type PickedDate } from '../../components/report/periods';
import { PeriodTabs } from '../../components/report/PeriodTabs';
import { ReportArea } from '../../components/report/ReportArea';
import { Text } from '../../components/Text';
import { useAnswer } from '../../components/useAnswer';
import { useParams } from '../../components/useNavigation';
import { radius, space } from '../../config/look';
import { Colors } from '../../config/palettes';
import type { BodyOf } from '../../network/contract';
import { useTheme } from '../../store/hooks';

const periods = ['日', '周', '月', '年'];
const types = [1, 2, 3, 4] as const;

/** What a house used in a period. */
export default function ElectricityDetail() {
  const { houseId: id = '' } = useParams<'ElectricityDetail'>();
  const { colors, tones, isDark } = useTheme();
  const [question, ask] = useState<BodyOf<'energyTotal'>>({ type: 1, id });
  const [chosen, setChosen] = useState(0);
  const [picked, setPicked] = useState<PickedDate>();
  const { status, result, answered, reload } = useAnswer('energyTotal', question, { spinner: true });

  const pick = async () => {
    const date = await pickDate(4, picked);
    if (!date) return;
    setPicked(date);
    ask({ date: dateOf(date), id });
  };

  // The figures stay until the next answer, and so does what they are called.
  const named = answered?.type ? answered.type - 1 : chosen;

  return (
    <Page
      backTitle="用电详情"
      hiddenBorder
      scroll
      buttonArrays={[{ text: '筛选日期', onPress: () => void pick() }]}
    >
      <View style={styles.content}>
        <PeriodTabs
          periods={periods}
          chosen={chosen}
          onChoose={(position) => {
            setChosen(position);
            ask({ type: types[position], id });
          }}
          backColor={colors.themeBg}
          textColor={colors.themeTextLight}
        />
        {result?.deadline ? (
          <Text kind="caption" color={colors.themeTextLight}>
            {`数据统计截止日期: ${result.deadline}`}
          </Text>
        ) : null}
        <View style={styles.cards}>
          <FigureCard
            raised
            icon="electric_bolt"
            hue="orange"
            caption={`本${periods[named]}用电量`}
            value={result && (result.quantity ?? 0)}
            unit="kWh"
          />
          <FigureCard
            raised
            icon="currency_yuan"
            hue="blue"
            caption="预估电费"
            prefix="￥"
            value={result && (result.price ?? 0)}
          />
        </View>
        <View style={[styles.chart, { backgroundColor: colors.themeBg }, tones.card]}>
          <Text kind="row" bold>
            用电量统计图
            {result?.date ? <Text kind="extra" color={tones.link}>{`（${result.date}）`}</Text> : null}
          </Text>
          <ReportArea status={status} isEmpty={!result?.list?.length} height={300} onRetry={reload}>
            <Chart
              spec={{
                kind: 'bar',
                color: isDark ? '#2650D7' : '#1D94FE',
                height: 300,
                points: energyPoints(result?.list, (value) => `用电: ${value}`),
                scale: true,
                unit: 'kWh',
                labelColor: colors.themeTextLight,
                pointerColor: Colors.borderLightGray,
                zoomAbove: 18,
              }}
            />
          </ReportArea>
        </View>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.page, paddingTop: 12, gap: 12 },
  cards: { flexDirection: 'row', gap: 12 },
  chart: { borderRadius: radius.card, padding: 16, gap: 8 },
});
