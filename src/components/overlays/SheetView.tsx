import { StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import type { Overlay } from '../../utils/overlays';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { Layer } from './Layer';

export function SheetView({ open, options, close }: Overlay<'sheet'>) {
  const { colors, tones } = useTheme();
  const card = [styles.card, { backgroundColor: colors.themeBg }, tones.hairline];
  const line = { borderTopWidth: 1, borderColor: colors.split };
  return (
    <Layer open={open} from="bottom" onBackdrop={close}>
      <View role="dialog" aria-label={options.title} style={styles.sheet}>
        <View style={card}>
          {options.title ? (
            <View style={styles.title}>
              <Text kind="extra" center color={tones.second}>
                {options.title}
              </Text>
            </View>
          ) : null}
          {options.items.map(({ text, danger }, position) => (
            <Touchable
              key={text}
              onPress={() => close(position)}
              style={[styles.row, (position > 0 || options.title) && line]}
            >
              <Text
                kind="row"
                bold={danger}
                color={danger ? colors.red : undefined}
                style={danger && styles.danger}
              >
                {text}
              </Text>
            </Touchable>
          ))}
        </View>
        <View style={card}>
          <Touchable onPress={close} style={styles.row}>
            <Text kind="row" bold>
              取消
            </Text>
          </Touchable>
        </View>
      </View>
    </Layer>
  );
}

const styles = StyleSheet.create({
  sheet: { paddingHorizontal: 8, paddingBottom: Math.max(BottomSafeMargin, 8), gap: 8 },
  card: { borderRadius: radius.alert, overflow: 'hidden' },
  title: { minHeight: 44, paddingHorizontal: 16, paddingVertical: 12, justifyContent: 'center' },
  row: { height: 56, alignItems: 'center', justifyContent: 'center' },
  danger: { fontSize: 19 },
});
