/*
 * Lays the category filter over a list that fills the area. One `filter` object carries its state:
 * `isOpen` marks the list as covered, while the choices and the callbacks for confirming and
 * dismissing go to the modal.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Background } from '../../native/screen/Background';
import { useFolding } from '../DropPanel';
import { CategoryFilterModal } from './CategoryFilterModal';
import { useWithoutVoiceButton } from '../voice/voiceButton';
import type { CategoryFilter } from './useCategoryFilter';

/** A device list. While its filter is open, that covers the list. */
export function FilterArea({ filter, children }: { filter: CategoryFilter; children: ReactNode }) {
  const { filters, specailFilters, filterSelected, isOpen, choose, close } = filter;
  // Decides whether the modal is mounted, separately from `isOpen`, which the modal gets as well.
  const isShown = useFolding(isOpen || undefined);
  useWithoutVoiceButton(isOpen);
  return (
    <View style={styles.area}>
      <Background isCovered={isOpen}>{children}</Background>
      {isShown && (
        <CategoryFilterModal
          filters={filters}
          specailFilters={specailFilters}
          filterSelected={filterSelected}
          specialClass="HIDDEN"
          isOpen={isOpen}
          confirmBtnClick={choose}
          dissmissModal={close}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ area: { flex: 1 } });
