/*
 * Lets the person type a host and port, and turns the typed text into an address that a TCP
 * connection can use. The form keeps no state: each change goes to the parent as a new
 * `TypedAddress`, which comes back as `value`. The parent passes the same object to `readAddress`,
 * which returns an address or shows a toast and returns undefined.
 */
import { StyleSheet, View } from 'react-native';
import { Field } from '../../components/Field';
import { Text } from '../../components/Text';
import { radius, space } from '../../config/look';
import type { TcpAddress } from '../../native/tcpSocket';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';

/** As typed. */
export interface TypedAddress {
  host: string;
  port: string;
}

/** Says what is missing. */
export function readAddress(typed: TypedAddress): TcpAddress | undefined {
  const host = typed.host.trim();
  // Text without a leading number gives NaN, which fails both comparisons below; the negated
  // condition therefore rejects it along with 0 and 65536. Accepted ports are 1 to 65535. A
  // missing port is told before a missing host.
  const port = parseInt(typed.port, 10);
  if (!typed.port) Toast.show('请输入端口号');
  else if (!host) Toast.show('请输入Host地址');
  else if (!(port > 0 && port < 65536)) Toast.show('端口号有误');
  else return { host, port };
}

interface Props {
  value: TypedAddress;
  /**
   * Receives both fields, also when just one was edited.
   */
  onChange: (value: TypedAddress) => void;
  portLength: number;
}

export function AddressForm({ value, onChange, portLength }: Props) {
  const { colors, tones } = useTheme();
  // Shared by both fields. `as const` keeps 'none' a literal type instead of widening it to
  // string.
  const plain = { autoCapitalize: 'none', autoCorrect: false, figures: true, style: styles.field } as const;
  return (
    <View style={[styles.card, { backgroundColor: colors.themeBg }]}>
      <View style={styles.row}>
        <Text kind="row" color={tones.second} style={styles.label}>
          Host:
        </Text>
        <Field
          {...plain}
          accessibilityLabel="Host"
          value={value.host}
          onChangeText={(host) => onChange({ ...value, host })}
          placeholder="Host地址"
        />
      </View>
      <View style={[styles.line, { backgroundColor: colors.split }]} />
      <View style={styles.row}>
        <Text kind="row" color={tones.second} style={styles.label}>
          Port :
        </Text>
        <Field
          {...plain}
          accessibilityLabel="Port"
          value={value.port}
          onChangeText={(port) => onChange({ ...value, port })}
          placeholder="端口号"
          maxLength={portLength}
          keyboardType="number-pad"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, marginHorizontal: space.page, marginTop: 12, paddingHorizontal: 16 },
  row: { height: 52, flexDirection: 'row', alignItems: 'center' },
  label: { width: 72 },
  field: { flex: 1, backgroundColor: 'transparent', paddingHorizontal: 0 },
  line: { height: 1 },
});
