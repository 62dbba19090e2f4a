import { useState } from 'react';
import { useAnswer } from '../../components/useAnswer';

const question = { type: 1 } as const;

/** The filter of the favourite devices: its choices, counted by the cloud, and what is chosen. */
export function useDeviceFilter() {
  const [filterSelected, setFilterSelected] = useState<string[]>([]);
  const { result, reload } = useAnswer('natural_classification', question);
  return {
    filters: result?.categoryList ?? [],
    specailFilters: [
      { nameEn: 'ONLINE', name: '在线', count: result?.onLineCount },
      { nameEn: 'OFFLINE', name: '离线', count: result?.offLineCount },
    ],
    filterSelected,
    setFilterSelected,
    refreshFilter() {
      setFilterSelected([]);
      reload();
    },
  };
}
