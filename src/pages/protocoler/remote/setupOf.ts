import { libraryOf } from '../../../components/gateway/libraryOf';
import type { Id } from '../../../contract/call';
import type { Navigation } from '../../../navigation/useNavigation';

/**
 * Returns how to open the settings of a device that learns no keys: a radio curtain, or a device of the code library.
 * Undefined for every other remote.
 */
export function setupOf(type: string | undefined, about: { name?: string; deviceId?: Id }) {
  const library = libraryOf(type);
  if (library) return ({ push }: Navigation) => push('PlerAirConditionSetting', { ...about, ...library });
  if (type !== 'rf-rf443-roller' && type !== 'rf-rf443-open') return;
  return ({ push }: Navigation) => push('PlerCurtainSetting', about);
}
