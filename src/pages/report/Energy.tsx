import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Page } from '../../components/Page';
import { FigureCard } from '../../components/report/FigureCard';
import { PeriodTabs } from '../../components/report/PeriodTabs';
import { barWidth, RankBar } from '../../components/report/RankRow';
import { ReportArea } from '../../components/report/ReportArea';
import { Text } from '../../components/Text';
import { useAnswer } from '../../components/useAnswer';
import { useNavigation } from '../../components/useNavigation';
import { radius, space, tonesLight } from '../../config/look';
import { Colors } from '../../config/palettes';
import type { BodyOf } from '../../network/contract';

const periods = ['日', '周', '月', '年'];
const types = [1, 2, 3, 4] as const;

const sections = [
  { list: 'floors', word: '楼层', color: '#3BA1FF' },
  { list: 'rooms', word: '房间', color: '#25CAD2' },
  { list: 'devices', word: '电器', color: '#FFB340' },
] as const;

/** What the whole account used, by floors, rooms and appliances. It follows no theme. */
export default function Energy() {
  const { navigate } = useNavigation();
  const [question, ask] = useState<BodyOf<'energy'>>({ type: 1 });
  const { status, result, answered, reload } = useAnswer('energy', question);

  const { quantity = 0, price = 0 } = result ?? {};
  const isKnown = answered !== undefined;
  const period = `本${periods[(answered ?? question).type - 1]}`;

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
          chosen={question.type - 1}
          onChoose={(position) => ask({ type: types[position] })}
          chosenColor={Colors.themeBG}
          backColor={Colors.white}
          textColor={Colors.themeBGInactive}
        />
        <View style={styles.cards}>
          <FigureCard
            raised
            icon="electric_bolt"
            hue="orange"
            caption={`${period}用电量`}
            value={isKnown ? quantity : undefined}
            unit="kWh"
            mark={quantity ? 'remove' : undefined}
          />
          <FigureCard
            raised
            icon="currency_yuan"
            hue="blue"
            caption="总电费"
            prefix="￥"
            value={isKnown ? price : undefined}
            mark={price ? 'arrow_upward' : undefined}
          />
        </View>
        <ReportArea status={isKnown && status === 'loading' ? 'ready' : status} onRetry={reload}>
          {sections.map(({ list, word, color }) => {
            const entries = result?.[list] ?? [];
            return (
              <View key={list} style={[styles.section, tonesLight.card]}>
                <Text kind="dialog" bold>{`${period}${word}用电排名`}</Text>
                {entries.length === 0 && (
                  <Text center color={Colors.themeBGInactive} style={styles.none}>
                    {`暂无${word}用电数据`}
                  </Text>
                )}
                {entries.map(({ floor, quantity }, position) => (
                  <View key={position} style={styles.entry}>
                    <Text style={styles.small}>{floor}</Text>
                    <View style={styles.line}>
                      <View style={[styles.bar, { width: barWidth(quantity, entries[0].quantity) }]}>
                        <RankBar color={color} height={6} />
                      </View>
                      <Text style={styles.small}>{quantity}</Text>
                    </View>
                  </View>
                ))}
              </View>
            );
          })}
        </ReportArea>
      </View>
    </Page>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: space.page, paddingTop: 12, gap: 12 },
  cards: { flexDirection: 'row', gap: 12 },
  section: { backgroundColor: Colors.white, borderRadius: radius.card, padding: 16 },
  none: { marginVertical: 24 },
  entry: { marginTop: 12 },
  line: { width: '92%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  bar: { flexShrink: 1 },
  small: { fontSize: 11, lineHeight: 16 },
});
