import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Page } from '../../components/Page';
import { ReportArea } from '../../components/report/ReportArea';
import { Text, TextInput } from '../../components/Text';
import { useAnswer } from '../../components/useAnswer';
import { useNavigation, useParams } from '../../components/useNavigation';
import { radius, space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';

const tariffs = [
  { price: 'maxPrice', title: '峰值电价', missing: '请输入峰值电价', from: '07:00', to: '23:00' },
  { price: 'minPrice', title: '谷值电价', missing: '请输入谷值电价', from: '23:00', to: '07:00' },
] as const;

/** What a kilowatt hour costs by day and by night. */
export default function PriceSetting() {
  const { deviceData } = useParams<'PriceSetting'>();
  const { pop } = useNavigation();
  const { colors, tones } = useTheme();
  const [question] = useState({ id: deviceData?.id });
  const { status, result, reload } = useAnswer('getElectricPrice', question, { spinner: true });
  const [typed, setTyped] = useState<{ maxPrice?: string; minPrice?: string }>({});
  const textOf = (price: 'maxPrice' | 'minPrice') => typed[price] ?? String(result?.[price] ?? '');

  const save = async () => {
    Keyboard.dismiss();
    if (status !== 'ready') return Toast.show('数据加载中，请稍后');
    for (const { price, missing } of tariffs) {
      if (!(parseFloat(textOf(price)) >= 0)) return Toast.show(missing);
    }
    const [maxPrice, minPrice] = tariffs.map(({ price }) => parseFloat(textOf(price)));
    const answer = await callCloud(
      'elecPriceSetting',
      { ...question, maxPrice, minPrice },
      { spinner: true },
    );
    if (!answer.ok) return;
    Toast.show('电价设置成功');
    pop();
  };

  return (
    <Page backTitle="电价设置" scroll buttonArrays={[{ text: '保存', onPress: () => void save() }]}>
      <ReportArea status={status} onRetry={reload}>
        {tariffs.map(({ price, title, from, to }) => (
          <View key={price} style={[styles.card, { backgroundColor: colors.themeBg }, tones.card]}>
            <Text kind="row" bold>
              {title}
            </Text>
            <View style={[styles.row, { borderColor: colors.split }]}>
              <Text>电价（￥/ kWh）</Text>
              <TextInput
                value={textOf(price)}
                onChangeText={(text) => setTyped({ ...typed, [price]: text })}
                placeholder="请输入电价"
                accessibilityLabel={title}
                keyboardType="decimal-pad"
                returnKeyType="done"
                maxLength={5}
                style={[styles.input, textOf(price) !== '' && styles.figures]}
              />
              <Text>元</Text>
            </View>
            <View style={styles.times}>
              {[
                { time: from, text: '开始时间' },
                { time: to, text: '结束时间' },
              ].map(({ time, text }) => (
                <View key={text} style={styles.time}>
                  <Text kind="row" bold center>
                    {time}
                  </Text>
                  <Text kind="caption" center color={tones.second}>
                    {text}
                  </Text>
                </View>
              ))}
            </View>
          </View>
        ))}
      </ReportArea>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, padding: 16, marginHorizontal: space.page, marginTop: 12 },
  row: { height: 52, flexDirection: 'row', alignItems: 'center', gap: 8, borderBottomWidth: 1 },
  input: { flex: 1, minWidth: 0, height: '100%', textAlign: 'right' },
  figures: { fontFamily: 'Barlow_600SemiBold', fontSize: 20 },
  times: { flexDirection: 'row', marginTop: 12 },
  time: { flex: 1, gap: 2 },
});
