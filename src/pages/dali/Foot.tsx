import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import { BottomSafeMargin } from '../../native/screen';
import { useTheme } from '../../store/hooks';

/** What can be done with all that stands above. */
export const Foot = ({ children }: { children: ReactNode }) => <View style={styles.foot}>{children}</View>;

interface PillProps {
  text: string;
  danger?: boolean;
  onPress: () => void;
}

/** Stands above the button that the page is for, alone or beside another. */
export function Pill({ text, danger, onPress }: PillProps) {
  const { colors, tones } = useTheme();
  return (
    <Touchable onPress={onPress} style={[styles.pill, { backgroundColor: colors.themeBg }]}>
      <Text kind="row" bold color={danger ? tones.alarm : undefined}>
        {text}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  foot: { gap: 12, paddingTop: 12, paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 12 },
  pill: { flex: 1, minHeight: 44, borderRadius: 22, alignItems: 'center', justifyContent: 'center' },
});
