/*
 * Shows the electricity use and estimated cost of one house, with a bar chart below. A single
 * question object drives the page: the period tabs and the date picker each replace it and then
 * reload, and useAnswer hands back the result along with the question it belongs to. The cards
 * take their figures from that answered pair, while the chart area follows the status of the
 * running request.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Card } from '../../components/Card';
import { Page } from '../../components/page/Page';
import { Chart } from '../../components/charts/Chart';
import { FigureCard } from '../../components/charts/FigureCard';
import { periods, PeriodTabs, periodText, type PeriodType } from '../../components/charts/PeriodTabs';
import { Text } from '../../components/Text';
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { Colors } from '../../config/palettes';
import type { BodyOf } from '../../contract';
import { useTheme } from '../../store/hooks';
import { pickDate } from '../../utils/dates';
import { energyPoints } from './energyPoints';

/** The energy that a house used in a period. */
export default function ElectricityDetail() {
  const { houseId: id = '' } = useParams<'ElectricityDetail'>();
  const { colors, tones, isDark } = useTheme();
  // Holds either a type or a date next to the house id. Both handlers build it anew instead of
  // merging, so a type never lingers beside a picked date, nor the other way round.
  const [question, ask] = useState<BodyOf<'energyTotal'>>({ type: 1, id });
  const [chosen, setChosen] = useState<PeriodType>(1);
  const [picked, setPicked] = useState<string>();
  // As answered is missing until the first answer, figures stays undefined and the cards get no
  // value. Afterwards a quantity or price that the result leaves out counts as 0.
  const { status, reason, result, answered, reload } = useAnswer('energyTotal', question);

  // Leaving the picker without a date changes nothing. A chosen date is kept in picked, so that
  // the picker gets it the next time it opens.
  const pick = async () => {
    const date = await pickDate(4, picked);
    if (!date) return;
    setPicked(date);
    ask({ date, id });
    reload();
  };

  // Until the next answer, the old figures stay together with the name of their period.
  const figures = answered && { quantity: 0, price: 0, ...result };

  // The chart has its own loading, failure and empty states inside AnswerArea, so the tabs stay
  // usable and another period can be chosen while a request runs or after it failed.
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
          onChoose={(type) => {
            // The reload matters when the chosen tab is tapped again: the question then has the
            // same content as before, yet its figures are asked for once more.
            setChosen(type);
            ask({ type, id });
            reload();
          }}
          backColor={colors.themeBg}
        />
        {result?.deadline ? (
          <Text kind="caption" color={tones.second}>
            {`数据统计截止日期: ${result.deadline}`}
          </Text>
        ) : null}
        <View style={styles.cards}>
          <FigureCard
            raised
            icon="electric_bolt"
            hue="orange"
            caption={`本${periodText(answered?.type ?? chosen)}用电量`}
            value={figures?.quantity}
            unit="kWh"
          />
          <FigureCard
            raised
            icon="currency_yuan"
            hue="blue"
            caption="预估电费"
            prefix="￥"
            value={figures?.price}
          />
        </View>
        <Card style={styles.chart}>
          <Text kind="row" bold>
            用电量统计图
            {result?.date ? <Text kind="extra" color={tones.link}>{`（${result.date}）`}</Text> : null}
          </Text>
          <AnswerArea
            status={status}
            reason={reason}
            isEmpty={!result?.list?.length}
            height={300}
            onRetry={reload}
          >
            <Chart
              spec={{
                kind: 'bar',
                color: isDark ? '#2650D7' : '#1D94FE',
                height: 300,
                points: energyPoints(result?.list, (value) => `用电: ${value}`),
                scale: true,
                unit: 'kWh',
                pointerColor: Colors.borderLightGray,
                zoomAbove: 18,
              }}
            />
          </AnswerArea>
        </Card>
      </View>
    </Page>
  );
}

/**
 * Page padding and gaps are set once on the content, so the cards inside carry no outer margins.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: space.page, paddingTop: 12, gap: 12 },
  cards: { flexDirection: 'row', gap: 12 },
  chart: { gap: 8 },
});
