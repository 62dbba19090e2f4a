/*
 * Draws a gateway device whose single level serves as both switch state and brightness. `useLevel`
 * supplies the level and the function that sends a new one; the switch and the slider both go
 * through it, so they can't disagree.
 */
import type { ReactNode } from 'react';
import type { Id } from '../../contract/call';
import type { GatewayDevice } from '../../contract/gateway/gatewayDevices';
import { RowSwitch } from '../cards/quickControls';
import type { RowStore } from '../list/rowStore';
import { Slider } from '../Slider';
import { DeviceRow } from './DeviceRow';
import { useLevel } from './useLevel';

interface Props<Row> {
  /** The device's id in `store` and in commands. */
  id: Id;
  device: Row;
  store: RowStore<Row>;
  onPress: () => void;
  children?: ReactNode;
}

/** A device with a switch, and a brightness slider while it is on. */
export function DimmerRow<Row extends Omit<GatewayDevice, 'deviceId'> & { value?: Id }>({
  id,
  device,
  store,
  onPress,
  children,
}: Props<Row>) {
  const [level, send] = useLevel(store, id, device);
  // The switch sends 0 when the level is nonzero and 1 when it is 0. The slider reports once, when
  // released, and its value is cut to a whole number: 42.7 is sent as 42, and 0.6 as 0, which
  // means off.
  return (
    <DeviceRow
      device={device}
      grey={level <= 0}
      onPress={onPress}
      control={<RowSwitch label={device.name} value={level} onPress={() => send(level ? 0 : 1)} />}
      strip={
        level > 0 && (
          <Slider
            label={`${device.name}亮度`}
            value={level}
            onSlidingComplete={(value) => send(Math.trunc(value))}
          />
        )
      }
    >
      {children}
    </DeviceRow>
  );
}
