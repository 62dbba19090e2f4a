import type { Id } from '../../../contract/call';
import type { Navigation } from '../../../navigation/useNavigation';

/** What controls these is chosen from a library of codes. */
const libraries: Record<string, { categoryId: Id; categoryName: string } | undefined> = {
  'ir-control-air': { categoryId: 1, categoryName: '空调' },
  'ir-control-tv': { categoryId: 2, categoryName: '电视' },
};

/**
 * The way to the settings of a device that learns no keys: radio curtains, and what is in the library. None for every
 * other remote.
 */
export function setupOf(type: string | undefined, about: { name?: string; deviceId?: Id }) {
  const library = libraries[type ?? ''];
  if (library) return ({ push }: Navigation) => push('PlerAirConditionSetting', { ...about, ...library });
  if (type !== 'rf-rf443-roller' && type !== 'rf-rf443-open') return;
  return ({ push }: Navigation) => push('PlerCurtainSetting', about);
}
