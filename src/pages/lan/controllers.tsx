import { View } from 'react-native';
import type { IconName } from '../../components/art/Icon';
import { SymbolDisc } from '../../components/art/SymbolDisc';
import { useHues } from '../../store/hues';

/** Icon and color of a gateway and the panel of its devices, by the gateway's type. */
export const controllers = {
  1: { icon: 'roller_shades', hue: 'blue', panel: 'ScrollCurtains' },
  2: { icon: 'ac_unit', hue: 'teal', panel: 'AirConditioner' },
  3: { icon: 'switch', hue: 'blue', panel: 'SwitchPannel' },
  4: { icon: 'lightbulb', hue: 'orange', panel: 'LightPanel' },
} as const satisfies Record<string, { icon: IconName; hue: keyof ReturnType<typeof useHues>; panel: string }>;

export const controllerOf = (type: string | undefined) =>
  (controllers as Partial<Record<string, (typeof controllers)[keyof typeof controllers]>>)[type ?? ''];

/** Drawn by the app: the pictures of other lists come from the cloud, which the LAN mode does without. */
export function ControllerPicture({ type }: { type?: string }) {
  const { icon, hue } = controllerOf(type) ?? { icon: 'router', hue: 'blue' };
  const color = useHues()[hue];
  return (
    <View style={{ marginLeft: -4 }}>
      <SymbolDisc icon={icon} size={44} color={color} />
    </View>
  );
}
