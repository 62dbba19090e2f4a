/*
 * Drops the warnings that say nothing and draws the rest as rows of one white card, or draws no
 * card when none are left.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius, space } from '../../../config/look';
import { Colors, ColorsLight } from '../../../config/palettes';

interface Warning {
  /** Empty or "0" where there is nothing to warn of. */
  text: string;
  /**
   * The button that clears the warning appears only where this is given.
   */
  onClear?: () => void;
}

/** The warnings of a device, for pages with a colored background. */
export function WarningCard({ warnings }: { warnings: Warning[] }) {
  // `Number` turns both "" and "0" into 0, which drops them. A text such as "过温报警" becomes NaN,
  // which is not equal to 0, so it stays.
  const given = warnings.filter(({ text }) => Number(text) !== 0);
  if (!given.length) return null;
  // The index is the key because two warnings may have the same text. Colors come from the light
  // palette and not from the theme, since the card is white in every theme.
  return (
    <View style={styles.card}>
      {given.map(({ text, onClear }, index) => (
        <View key={index} style={[styles.row, index > 0 && styles.line]}>
          <Icon name="warning" filled size={20} color="#C26A00" />
          <Text color={ColorsLight.themeText} style={styles.text}>
            {text}
          </Text>
          {onClear && (
            <Touchable onPress={onClear} hitSlop={8}>
              <Text bold color={Colors.themBgRed} style={styles.clear}>
                清除报警状态
              </Text>
            </Touchable>
          )}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    marginHorizontal: space.page,
    paddingHorizontal: 14,
    borderRadius: radius.alert,
    backgroundColor: Colors.white,
  },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 10, paddingVertical: 8 },
  line: { borderTopWidth: 1, borderColor: ColorsLight.split },
  text: { flex: 1 },
  clear: { fontSize: 19, lineHeight: 26 },
});
