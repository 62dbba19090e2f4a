import { useState } from 'react';
import type { BodyOf } from '../../contract';
import type { DeviceCategoryFilter } from '../../contract/device/device';
import { useTheme } from '../../store/hooks';
import type { HeaderButton } from '../page/header';
import { useAnswer } from '../loading/useAnswer';

/**
 * The categories and states by which a device list can be filtered, with the cloud's counts for `place`, and the
 * selected ones. `FilterArea` shows the choices over the list, and `button` opens them.
 */
export function useCategoryFilter(place: BodyOf<'natural_classification'>, { hidden = false } = {}) {
  const { colors } = useTheme();
  const [selected, setSelected] = useState<string[]>([]);
  const [isOpen, setOpen] = useState(false);
  const { result, reload } = useAnswer('natural_classification', place);
  const filters = result?.categoryList?.filter(({ name, nameEn }) => name && nameEn) ?? [];
  const specailFilters: DeviceCategoryFilter[] = [
    { nameEn: 'ONLINE', name: '在线', count: result?.onLineCount },
    { nameEn: 'OFFLINE', name: '离线', count: result?.offLineCount },
  ];
  if (hidden && Number(result?.hiddenCount) > 0) {
    specailFilters.push({ nameEn: 'HIDDEN', name: '隐藏设备', count: result?.hiddenCount });
  }
  // Without the categories whose last device is gone: nobody could see why the list is empty.
  const filterSelected = selected.filter((code) =>
    [...filters, ...specailFilters].some(({ nameEn }) => nameEn === code),
  );
  const close = () => setOpen(false);
  const choose = (codes: string[]) => {
    close();
    setSelected(codes);
  };
  const button: HeaderButton | false = filters.length > 0 && {
    icon: 'filter_alt',
    label: '筛选',
    tintColor: filterSelected.length ? colors.newTheme : undefined,
    onPress: () => setOpen(!isOpen),
  };
  return {
    filters,
    specailFilters,
    filterSelected,
    button,
    close,
    choose,
    isOpen: isOpen && filters.length > 0,
    countAgain: reload,
    /** Clears the selection and loads the counts again, after the house's devices changed. */
    refreshFilter() {
      setSelected([]);
      reload();
    },
  };
}

export type CategoryFilter = ReturnType<typeof useCategoryFilter>;
