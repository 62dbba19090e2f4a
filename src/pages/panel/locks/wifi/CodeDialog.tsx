/*
 * A box of fixed width that spreads a code over one line, with one button that copies the whole
 * code and one that calls `onClose`. It keeps no state, so whoever opens it decides what closing
 * leads to.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../../components/art/Icon';
import { Button } from '../../../../components/Button';
import { Figure, Text } from '../../../../components/Text';
import { Touchable } from '../../../../components/Touchable';
import { radius } from '../../../../config/look';
import { copyText } from '../../../../native/clipboard';
import { useTheme } from '../../../../store/hooks';

/** Shows the code that the cloud has generated, digit by digit. */
export function CodeDialog({ code, onClose }: { code: string; onClose: () => void }) {
  const { colors, tones } = useTheme();
  // The figures shrink so that a long code stays on one line: 6 digits take the full size of 34,
  // since 300 / 6 is 50, while 10 digits get 30. The label on their wrapper makes a screen reader
  // treat the code as one element instead of separate figures.
  return (
    <View style={[styles.box, { backgroundColor: colors.themeBg }, tones.hairline]}>
      <Text kind="dialog" bold center>
        您的密码是
      </Text>
      <View style={styles.line}>
        <View accessible accessibilityLabel={code} style={styles.figures}>
          {[...code].map((figure, index) => (
            <Figure key={index} size={Math.min(34, 300 / code.length)}>
              {figure}
            </Figure>
          ))}
        </View>
        <Touchable
          label="复制"
          onPress={() => void copyText(code)}
          style={[styles.copy, { backgroundColor: tones.well }]}
        >
          <Icon name="content_copy" size={20} color={tones.link} />
        </Touchable>
      </View>
      <Button text="好的" onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { width: 300, borderRadius: radius.alert, padding: 20, paddingTop: 24, gap: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  figures: { flex: 1, flexDirection: 'row', justifyContent: 'space-between' },
  copy: { width: 44, height: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
