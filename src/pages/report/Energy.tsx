/*
 * Shows electricity use and cost for a chosen period, followed by three rankings drawn as
 * horizontal bars. The chosen type is the whole question, and one answer brings the figures and
 * all three lists. While another period loads, the former answer stays visible under its own
 * period name, as the captions are built from the answered question. The rankings share one
 * layout, and the sections table supplies what differs between them.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Card } from '../../components/Card';
import { Page } from '../../components/page/Page';
import { FigureCard } from '../../components/charts/FigureCard';
import { periods, PeriodTabs, periodText, type PeriodType } from '../../components/charts/PeriodTabs';
import { Text } from '../../components/Text';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation } from '../../navigation/useNavigation';
import { space, tonesLight } from '../../config/look';
import { Colors } from '../../config/palettes';
import { barWidth, RankBar } from './RankRow';

/**
 * Each list is the name of a field in the answer, and the order here is the order of the cards.
 */
const sections = [
  { list: 'floors', word: '楼层', color: '#3BA1FF' },
  { list: 'rooms', word: '房间', color: '#25CAD2' },
  { list: 'devices', word: '电器', color: '#FFB340' },
] as const;

/** The energy that the whole account used, by floors, rooms and appliances. The page looks the same in both themes. */
export default function Energy() {
  const { navigate } = useNavigation();
  const [type, setType] = useState<PeriodType>(1);
  const { status, reason, result, answered, reload } = useAnswer('energy', { type });

  // Undefined until the first answer; from then on an absent quantity or price counts as 0, and a
  // 0 also leaves out the card's mark.
  const figures = answered && { quantity: 0, price: 0, ...result };
  // Takes the answered type first, so after a switch of tabs the headings change together with the
  // figures and not before them. The chosen type serves only until something was answered.
  const period = `本${periodText(answered?.type ?? type)}`;

  // Loading is passed on as ready once figures exist, so the rankings are not replaced by a
  // loading state at each switch. A failure is still shown.
  return (
    <Page
      backTitle="能源"
      disableNight
      hiddenBorder
      scroll
      buttonArrays={[
        { text: '电价设置', tintColor: Colors.tabActiveColor, onPress: () => navigate('PriceSetting') },
      ]}
    >
      <View style={styles.content}>
        <PeriodTabs
          periods={periods}
          chosen={type}
          onChoose={(chosen) => {
            // Tapping the chosen tab again leaves the type as it is, so it is the reload that
            // fetches current figures in that case.
            setType(chosen);
            reload();
          }}
          chosenColor={Colors.themeBG}
          backColor={Colors.white}
        />
        <View style={styles.cards}>
          <FigureCard
            raised
            icon="electric_bolt"
            hue="orange"
            caption={`${period}用电量`}
            value={figures?.quantity}
            unit="kWh"
            mark={figures?.quantity ? 'remove' : undefined}
          />
          <FigureCard
            raised
            icon="currency_yuan"
            hue="blue"
            caption="总电费"
            prefix="￥"
            value={figures?.price}
            mark={figures?.price ? 'arrow_upward' : undefined}
          />
        </View>
        <AnswerArea
          status={figures && status === 'loading' ? 'ready' : status}
          reason={reason}
          height={300}
          onRetry={reload}
        >
          {sections.map(({ list, word, color }) => {
            // A missing list is treated like an empty one and gets its own note. The field floor
            // holds the label in all three lists, also for rooms and devices. Widths are worked
            // out against the first entry, so the lists must arrive with the largest quantity
            // first.
            const entries = result?.[list] ?? [];
            return (
              <Card key={list}>
                <Text kind="dialog" bold>{`${period}${word}用电排名`}</Text>
                {entries.length === 0 && (
                  <Text center color={tonesLight.second} style={styles.none}>
                    {`暂无${word}用电数据`}
                  </Text>
                )}
                {entries.map(({ floor, quantity = 0 }, position) => (
                  <View key={position} style={styles.entry}>
                    <Text style={styles.small}>{floor}</Text>
                    <View style={styles.line}>
                      <View style={{ width: barWidth(quantity, entries[0].quantity) }}>
                        <RankBar color={color} height={6} />
                        <Text style={[styles.small, styles.figure]}>{quantity}</Text>
                      </View>
                    </View>
                  </View>
                ))}
              </Card>
            );
          })}
        </AnswerArea>
      </View>
    </Page>
  );
}

/**
 * The figure starts where its bar ends, at left 100%, and is 64 wide. The line's right margin is
 * the same 64, so change both together.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: space.page, paddingTop: 12, gap: 12 },
  cards: { flexDirection: 'row', gap: 12 },
  none: { marginVertical: 24 },
  entry: { marginTop: 12 },
  // Room for the figure of the longest bar.
  line: { paddingVertical: 5, marginRight: 64 },
  figure: { position: 'absolute', top: -5, left: '100%', width: 64, paddingLeft: 8 },
  small: { fontSize: 11, lineHeight: 16 },
});
