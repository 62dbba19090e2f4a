import { RowSwitch } from '../../components/cards/quickControls';
import { useLevel } from '../../components/gateway/useLevel';
import type { RowStore } from '../../components/list/rowStore';
import { SwitchButton } from '../../components/SwitchButton';
import { Text } from '../../components/Text';
import type { DaliDeviceRecord } from '../../contract/gateway/dali';
import { useTheme } from '../../store/hooks';
import { isOffline } from './bus';

interface Props<Row> {
  lamp: Row;
  /** The list that it belongs to. */
  store: RowStore<Row>;
  tile?: boolean;
}

/** The switch of a lamp or a group; empty for one that can't be switched. */
export function LampSwitch<Row extends DaliDeviceRecord>({ lamp, store, tile }: Props<Row>) {
  const { tones } = useTheme();
  const [level, send] = useLevel(store, lamp.deviceId, lamp, { spinner: true });
  if (isOffline(lamp)) return <Text color={tones.offline}>离线</Text>;
  if (!Number(lamp.isSwitch)) return null;
  const Button = tile ? SwitchButton : RowSwitch;
  return <Button label={lamp.name} value={level} onPress={() => send(level ? 0 : 1)} />;
}
