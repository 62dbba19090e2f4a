import { keys, type Kind } from './kind';

const other = keys({ category: 'OTHER' });
const panel = keys({ category: 'SWITCH' });

export const remotes = {
  rf: other,
  ri: other,
  virtual: other,
  cisco: other,
  'ble-scene-device': other,
  'instruction-protocol': other,
  'remote-controller-rf': other,
  'remote-controller-ir': other,
  // Its status is the list of its keys.
  'ri-study': {
    ...other,
    extra: {
      deviceStatus: JSON.stringify(
        ['电源', '风速', '摇头', '定时'].map((name, index) => ({
          id: index + 1,
          name,
          study: index < 3 ? 1 : 0,
        })),
      ),
    },
  },
  panel,
  'zigbee-panel': panel,
  'wifi-485-panel': panel,
  led_control_panel: panel,
  temp_control_panel: panel,
  switch_control_panel: panel,
  lifter: other,
  robot: { category: 'OTHER', state: { status: 0 }, item: 'label', text: () => '待命中' },
  h5: { ...other, extra: { h5Type: 'fish-tank' } },
} satisfies Record<string, Kind>;
