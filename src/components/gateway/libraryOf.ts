import type { ParamsOf } from '../../navigation/routes';

type Library = Pick<ParamsOf<'PlerAirConditionSetting'>, 'categoryId' | 'categoryName'>;

const libraries: Record<string, Library | undefined> = {
  'ir-control-air': { categoryId: 1, categoryName: '空调' },
  'ir-control-tv': { categoryId: 2, categoryName: '电视' },
};

/** The library of remote codes for a type of device. Other types learn their codes, or need none. */
export const libraryOf = (type = '') => libraries[type];
