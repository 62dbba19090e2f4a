/*
 * Holds the consent part of signing in: the two agreements, the links to them, the tick row and
 * the check before an action. The row keeps no state; its parent owns `isChecked` and passes the
 * same value to `hasAgreed` when a button is pressed. Links and row take their titles from one
 * table, which also supplies the route parameters.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '../../components/Text';
import { Tick } from '../../components/Tick';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';

/**
 * An entry is handed over whole as the parameters of the Protocol page, and its key is the name by
 * which links refer to it.
 */
export const agreements = {
  user: { title: '用户协议', type: 1 },
  privacy: { title: '隐私政策', type: 2 },
} as const;

/** Returns whether the agreements are ticked. If not, a toast asks for it. */
export function hasAgreed(isChecked: boolean): boolean {
  // The toast is a side effect of the check, so call this in response to a press, not while
  // rendering.
  if (!isChecked) Toast.show('请先同意 用户协议 和 隐私政策');
  return isChecked;
}

export function AgreementLink({ name }: { name: keyof typeof agreements }) {
  const { tones } = useTheme();
  const { navigate } = useNavigation();
  return (
    <Text
      kind="extra"
      accessibilityRole="link"
      color={tones.link}
      style={styles.text}
      onPress={() => navigate('Protocol', agreements[name])}
    >
      {`《${agreements[name].title}》`}
    </Text>
  );
}

export function AgreementRow({ isChecked, onPress }: { isChecked: boolean; onPress: () => void }) {
  const { tones } = useTheme();
  return (
    <View style={styles.row}>
      <Touchable
        label="同意用户协议和隐私政策"
        accessibilityRole="checkbox"
        accessibilityState={{ checked: isChecked }}
        onPress={onPress}
        hitSlop={14}
      >
        <Tick on={isChecked} size={20} />
      </Touchable>
      <Text kind="extra" color={tones.second} style={styles.text}>
        我已阅读并同意
        <AgreementLink name="user" />
        和
        <AgreementLink name="privacy" />
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 34, flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 1 },
  text: { flexShrink: 1, fontSize: 13 },
});
