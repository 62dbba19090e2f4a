import { View } from 'react-native';
import type { IconName } from '../../components/art/Icon';
import { SymbolDisc } from '../../components/art/SymbolDisc';
import { useHues } from '../../store/hues';

/** By the gateway's type: what stands for it, and the panel of its devices. */
export const controllers = {
  1: { icon: 'roller_shades', hue: 'other', panel: 'ScrollCurtains' },
  2: { icon: 'ac_unit', hue: 'climate', panel: 'AirConditioner' },
  3: { icon: 'switch', hue: 'other', panel: 'SwitchPannel' },
  4: { icon: 'lightbulb', hue: 'lamp', panel: 'LightPanel' },
} as const satisfies Record<string, { icon: IconName; hue: keyof ReturnType<typeof useHues>; panel: string }>;

export const controllerOf = (type: string | undefined) =>
  (controllers as Partial<Record<string, (typeof controllers)[keyof typeof controllers]>>)[type ?? ''];

/** Drawn here: the pictures of the other lists come from the cloud. */
export function ControllerPicture({ type }: { type?: string }) {
  const { icon, hue } = controllerOf(type) ?? { icon: 'router', hue: 'other' };
  const color = useHues()[hue];
  return (
    <View style={{ marginLeft: -4 }}>
      <SymbolDisc icon={icon} size={44} color={color} />
    </View>
  );
}
