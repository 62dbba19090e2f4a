/*
 * Shows a peak and an off-peak price, lets the user overwrite them and saves both together. Loaded
 * prices and typed text stay apart: `textOf` prefers what was typed, and `change` parses that same
 * text, so what is saved is what the fields show. If a price can't be parsed, a toast names it and
 * no body is returned.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FieldRow, Rows, RowView } from '../../components/form/Rows';
import { SavePage } from '../../components/page/SavePage';
import { Text } from '../../components/Text';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';

/**
 * The order matters: `change` takes the first entry as the peak price and the second as the
 * off-peak one, and picks the message by the same index. `as const` keeps `price` a literal type,
 * so it can index the answer and the typed text. The times are displayed but not part of what is
 * saved.
 */
const tariffs = [
  { price: 'maxPrice', title: '峰值电价', missing: '请输入峰值电价', from: '07:00', to: '23:00' },
  { price: 'minPrice', title: '谷值电价', missing: '请输入谷值电价', from: '23:00', to: '07:00' },
] as const;

/** The price as typed, with a point or a comma; nothing for anything else. */
const priceOf = (text: string) =>
  /^(\d+[.,，]?\d*|[.,，]\d+)$/.test(text.trim()) ? Number(text.replace(/[,，]/, '.')) : undefined;

/** Sets the price of a kilowatt hour by day and by night. */
export default function PriceSetting() {
  const { deviceData } = useParams<'PriceSetting'>();
  const { pop } = useNavigation();
  const { tones } = useTheme();
  const id = deviceData?.id;
  const loaded = useAnswer('getElectricPrice', { id }, { isEdited: true });
  // Holds an entry only for a field that was edited, so the other field keeps showing its loaded
  // price.
  const [typed, setTyped] = useState<{ maxPrice?: string; minPrice?: string }>({});
  // With `??` a field that was cleared stays empty instead of jumping back to the loaded price. A
  // loaded null also shows as empty text.
  const textOf = (price: 'maxPrice' | 'minPrice') => typed[price] ?? String(loaded.result?.[price] ?? '');

  // Text such as "0,56" becomes 0.56, while "1e4" or an empty field gives undefined.
  const change = () => {
    const [maxPrice, minPrice] = tariffs.map(({ price }) => priceOf(textOf(price)));
    // The comparison is with undefined because 0 is a valid price that a truth test would reject.
    if (maxPrice !== undefined && minPrice !== undefined) return { id, maxPrice, minPrice };
    // If both prices are missing, the message for the peak price is shown first.
    Toast.show(tariffs[maxPrice === undefined ? 0 : 1].missing);
  };

  return (
    <SavePage
      backTitle="电价设置"
      loaded={loaded}
      saveTo="elecPriceSetting"
      change={change}
      onSaved={() => {
        Toast.show('电价设置成功');
        pop();
      }}
    >
      {tariffs.map(({ price, title, from, to }) => (
        <Rows key={price}>
          <RowView>
            <Text kind="row" bold>
              {title}
            </Text>
          </RowView>
          <FieldRow
            label="电价（￥/ kWh）"
            unit="元"
            accessibilityLabel={title}
            figures
            value={textOf(price)}
            onChangeText={(text) => setTyped({ ...typed, [price]: text })}
            placeholder="请输入电价"
            keyboardType="decimal-pad"
            returnKeyType="done"
            maxLength={5}
          />
          <RowView style={styles.times}>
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
          </RowView>
        </Rows>
      ))}
    </SavePage>
  );
}

const styles = StyleSheet.create({
  times: { minHeight: 68 },
  time: { flex: 1, gap: 2 },
});
