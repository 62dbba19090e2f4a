import type { ParamsOf } from '../../navigation/routes';

type Library = Pick<ParamsOf<'PlerAirConditionSetting'>, 'categoryId' | 'categoryName'>;

const libraries: Record<string, Library | undefined> = {
  'ir-control-air': { categoryId: 1, categoryName: '空调' },
  'ir-control-tv': { categoryId: 2, categoryName: '电视' },
};

/** Where the codes are that such a device obeys. Others learn theirs, or need none. */
export const libraryOf = (type = '') => libraries[type];
