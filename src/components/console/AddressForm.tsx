/*
 * Draws the two fields for a host and a port and turns what was typed into a usable address. The
 * form keeps no state: each keystroke passes a full copy of the typed address to `onChange`, and
 * the parent hands it back as `value`. `readAddress` is separate, so half-typed text can stay in
 * the form until the parent needs a real address.
 */
import { FieldRow, Rows } from '../form/Rows';
import type { TcpAddress } from '../../native/nearby/tcpSocket';
import { Toast } from '../../utils/overlays';

/** The address as typed, so possibly incomplete. */
export interface TypedAddress {
  host: string;
  port: string;
}

/** Checks a typed address. If something is missing or wrong, a toast says so. */
export function readAddress(typed: TypedAddress): TcpAddress | undefined {
  const host = typed.host.trim();
  const port = parseInt(typed.port, 10);
  // The checks run in this order, so with both fields empty the toast asks for the port. The range
  // test is negated so that NaN, which fails both comparisons, is refused too; 1 and 65535 pass, 0
  // and 65536 don't.
  if (!typed.port) Toast.show('请输入端口号');
  else if (!host) Toast.show('请输入Host地址');
  else if (!(port > 0 && port < 65536)) Toast.show('端口号有误');
  else return { host, port };
}

interface Props {
  value: TypedAddress;
  onChange: (value: TypedAddress) => void;
  portLength: number;
}

export function AddressForm({ value, onChange, portLength }: Props) {
  const plain = { autoCapitalize: 'none', autoCorrect: false, figures: true, textAlign: 'left' } as const;
  return (
    <Rows>
      <FieldRow
        {...plain}
        label="Host:"
        accessibilityLabel="Host"
        value={value.host}
        onChangeText={(host) => onChange({ ...value, host })}
        placeholder="Host地址"
      />
      <FieldRow
        {...plain}
        label="Port :"
        accessibilityLabel="Port"
        value={value.port}
        onChangeText={(port) => onChange({ ...value, port })}
        placeholder="端口号"
        maxLength={portLength}
        keyboardType="number-pad"
      />
    </Rows>
  );
}
