/*
 * Lists actions in a card that comes from the bottom, and closes with the index of the tapped row
 * in `options.items`. Rows with an icon start at the left and end in an arrow; the others are
 * centered. A title stays above the scrolling rows.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { radius } from '../../config/look';
import { BottomSafeMargin, deviceHeight, StatusBarHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import type { Overlay } from '../../utils/overlays';
import { Icon } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { Layer } from './Layer';

export function SheetView({ open, options, close }: Overlay<'sheet'>) {
  const { colors, tones } = useTheme();
  const card = [styles.card, { backgroundColor: colors.themeBg }, tones.hairline];
  // Goes above a row, so the first row gets it only under a title; without one it would run along
  // the card's upper edge.
  const line = { borderTopWidth: 1, borderColor: tones.line };
  // A single item with an icon is enough to leave out the card with the cancel button.
  const leadsOn = options.items.some(({ icon }) => icon);
  return (
    <Layer open={open} from="bottom" onBackdrop={close}>
      <View role="dialog" aria-label={options.title} style={styles.sheet}>
        <View style={[card, styles.shrinks]}>
          {options.title ? (
            <View style={styles.title}>
              <Text kind="extra" center color={tones.second}>
                {options.title}
              </Text>
            </View>
          ) : null}
          <ScrollView alwaysBounceVertical={false} style={styles.rows}>
            {options.items.map(({ text, icon, danger }, position) => (
              <Touchable
                key={text}
                onPress={() => close(position)}
                style={[styles.row, icon && styles.leading, (position > 0 || options.title) && line]}
              >
                {icon && <Icon name={icon} size={24} color={danger ? tones.alarm : tones.quiet} />}
                <Text
                  kind="row"
                  bold={danger}
                  color={danger ? colors.red : undefined}
                  style={icon && styles.text}
                >
                  {text}
                </Text>
                {icon && <Icon name="chevron_right" size={20} color={tones.quiet} />}
              </Touchable>
            ))}
          </ScrollView>
        </View>
        {!leadsOn && (
          <View style={card}>
            <Touchable onPress={close} style={styles.row}>
              <Text kind="row" bold>
                取消
              </Text>
            </Touchable>
          </View>
        )}
      </View>
    </Layer>
  );
}

/**
 * A long list shrinks only the upper card, whose rows then scroll, while the cancel card keeps its
 * height. With a screen of 800 points and a status bar of 40 the sheet is at most 736 high. The
 * lower padding is 8 without a safe margin, and 34 with one of 34.
 */
const styles = StyleSheet.create({
  sheet: {
    // Leaves some of the page above a long list, to tap on.
    maxHeight: deviceHeight - StatusBarHeight - 24,
    paddingHorizontal: 8,
    paddingBottom: Math.max(BottomSafeMargin, 8),
    gap: 8,
  },
  card: { borderRadius: radius.alert, overflow: 'hidden' },
  shrinks: { flexShrink: 1 },
  rows: { flexGrow: 0 },
  title: { minHeight: 44, paddingHorizontal: 16, paddingVertical: 12, justifyContent: 'center' },
  row: { height: 56, alignItems: 'center', justifyContent: 'center' },
  leading: { flexDirection: 'row', justifyContent: 'flex-start', gap: 14, paddingHorizontal: 20 },
  text: { flex: 1 },
});
