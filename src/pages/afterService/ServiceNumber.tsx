import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { inkOf } from '../../config/look';
import { copyText } from '../../native/clipboard';
import { useTheme } from '../../store/hooks';

interface Props {
  label: string;
  authCode?: string;
  /** On the page itself, not on a card. */
  onSurface?: boolean;
}

/** The number that the household tells the engineer who comes, with a button that copies it. */
export function ServiceNumber({ label, authCode = '', onSurface }: Props) {
  const { colors, tones, isDark } = useTheme();
  return (
    <View style={styles.line}>
      <Text kind="extra" color={tones.second} style={styles.label}>
        {label}
      </Text>
      <Figure size={20} color={inkOf('#E02020', isDark)}>
        {authCode}
      </Figure>
      {authCode !== '' && (
        <Touchable
          onPress={() => void copyText(String(authCode))}
          style={[styles.copy, { backgroundColor: onSurface && !isDark ? colors.themeBg : tones.well }]}
        >
          <Icon name="content_copy" size={16} color={tones.quiet} />
          <Text kind="extra">复制</Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  // So wide that the number is in line with the values below.
  label: { minWidth: 62 },
  copy: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    borderRadius: 16,
    paddingHorizontal: 12,
    marginLeft: 4,
  },
});
