import { useState } from 'react';
import type { BodyOf } from '../../network/contract';
import type { DeviceCategoryFilter } from '../../network/contract/home';
import { useAnswer } from '../useAnswer';

/** By what a device list can be narrowed, counted by the cloud for `place`, and what is chosen. */
export function useCategoryFilter(place: BodyOf<'natural_classification'>, { hidden = false } = {}) {
  const [filterSelected, setFilterSelected] = useState<string[]>([]);
  const { result, reload } = useAnswer('natural_classification', place);
  const specailFilters: DeviceCategoryFilter[] = [
    { nameEn: 'ONLINE', name: '在线', count: result?.onLineCount },
    { nameEn: 'OFFLINE', name: '离线', count: result?.offLineCount },
  ];
  if (hidden && result?.hiddenCount) {
    specailFilters.push({ nameEn: 'HIDDEN', name: '隐藏设备', count: result.hiddenCount });
  }
  return {
    filters: result?.categoryList ?? [],
    specailFilters,
    filterSelected,
    setFilterSelected,
    countAgain: reload,
    /** After the devices changed: nothing is chosen, and everything is counted again. */
    refreshFilter() {
      setFilterSelected([]);
      reload();
    },
  };
}
