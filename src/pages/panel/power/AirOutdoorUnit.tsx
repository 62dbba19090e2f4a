/*
 * Shows the text readings of a heat pump's outdoor unit above a power switch. The panel's state is
 * split in two: `status` sets the look of the page and of the switch, and what remains becomes the
 * rows, with the keys doubling as visible labels. A press sends 0 when the status is 1, and 1
 * otherwise.
 */
import { gone, reading, whole } from '../../../components/panel/fields';
import { PowerPanel, PowerSwitch } from '../../../components/panel/PowerPanel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { GlassReadings } from './GlassReadings';

/** Readings by their labels, row by row. */
const readings = {
  运行状态: reading('ErrorCode'),
  设置温度: reading('settem'),
  系统出水温度: reading('sysouttem'),
  系统回水温度: reading('sysbacktem'),
  室外温度: reading('Outtemperature'),
  主回路开关: reading('mainstatus'),
  回路一开关: reading('num1status'),
  回路一电流: reading('I1curcal'),
  回路二开关: reading('num2status'),
  回路二电流: reading('I2curcal'),
};

const unit: PanelSpec<Record<keyof typeof readings, string> & { status: number }> = {
  fields: { ...readings, status: whole('status') },
  seed: ({ status }) => ({ status }),
  without: gone(readings),
  needsText: true,
  // Gives 10 for any status but 0, so also for 2, and undefined for 0.
  every: ({ status }) => (status ? 10 : undefined),
  waits: true,
  // Status 2 means locked and yields the message; for others this is false.
  refuse: (_, { status }) => status === 2 && '设备锁定，不可控制',
};

/** The part of a heat pump that stands outside. */
export default function AirOutdoorUnit() {
  const panel = usePanel(unit);
  // A further field in the spec would turn up here as a row of its own.
  const { status, ...values } = panel.state;
  return (
    <PowerPanel panel={panel} status={status}>
      <GlassReadings
        columns={2}
        readings={Object.entries(values).map(([name, value]) => ({
          name: `${name}:  `,
          value,
          alarm: panel.isLoaded && name === '运行状态' && value !== '正常',
        }))}
      />
      <PowerSwitch status={status} onPress={() => void panel.send({ status: status === 1 ? 0 : 1 })} />
    </PowerPanel>
  );
}
