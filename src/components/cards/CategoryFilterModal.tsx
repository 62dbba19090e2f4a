/*
 * Shows two groups of chips in a drop panel and lets the person put together a selection of codes.
 * Taps change only a draft held here, by the rules of `toggleFilter`; the caller gets it when 查看
 * is pressed. Each opening starts again from `filterSelected`, so a draft that was dismissed is
 * lost.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { DeviceCategoryFilter } from '../../contract/device/device';
import { textOn } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { DropPanel } from '../DropPanel';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

/** The selected codes after a tap on a chip, in the order of choosing. */
function toggleFilter(selected: readonly string[], code: string, specialClass?: string): string[] {
  const without = (...codes: string[]) => selected.filter((each) => !codes.includes(each));
  // The special code stands alone: choosing it drops the others, and a second tap leaves nothing
  // selected.
  if (code === specialClass) return selected.includes(code) ? [] : [code];
  // Any other code takes the special one's place.
  if (specialClass && selected.includes(specialClass)) return [...without(specialClass, code), code];
  if (selected.includes(code)) return without(code);
  // A device can't be in both states, so the newer choice wins: OFFLINE tapped after LIGHT and
  // ONLINE gives LIGHT and OFFLINE.
  const opposite = { ONLINE: 'OFFLINE', OFFLINE: 'ONLINE' }[code];
  return [...(opposite ? without(opposite) : selected), code];
}

interface Props {
  /** Categories from the cloud. `specailFilters` are states such as "offline", shown below them. */
  filters: DeviceCategoryFilter[];
  specailFilters: DeviceCategoryFilter[];
  /**
   * Read when the panel opens. A change while it is open doesn't reach the draft.
   */
  filterSelected: string[];
  /** The code that can't be combined with any other. */
  specialClass?: string;
  isOpen: boolean;
  /**
   * Gets the draft, which may be empty. Folding the panel up is left to the caller, through
   * `isOpen`.
   */
  confirmBtnClick: (selected: string[]) => void;
  dissmissModal: () => void;
}

/** Narrows a device list by category and state. */
export function CategoryFilterModal({
  filters,
  specailFilters,
  filterSelected,
  specialClass,
  isOpen,
  confirmBtnClick,
  dissmissModal,
}: Props) {
  const { colors, tones } = useTheme();
  const [selected, setSelected] = useState(filterSelected);
  const [wasOpen, setWasOpen] = useState(isOpen);
  // Setting state during rendering makes React render again before it shows anything, so the old
  // draft doesn't flash up. Updating `wasOpen` keeps this from repeating endlessly. On closing,
  // the draft stays as it is, and the chips don't change while the panel folds up.
  if (isOpen !== wasOpen) {
    setWasOpen(isOpen);
    // It may open anew before it has folded up.
    if (isOpen) setSelected(filterSelected);
  }

  // Both groups share one draft, so a tap in one can deselect a chip in the other.
  const chips = (list: DeviceCategoryFilter[]) => (
    <View style={styles.chips}>
      {list.map(({ name, nameEn, count }) => {
        // `nameEn` is the code that is compared and handed to the caller, while `name` is only
        // displayed.
        const chosen = selected.includes(nameEn);
        return (
          <View key={nameEn} style={styles.cell}>
            <Touchable
              accessibilityState={{ selected: chosen }}
              onPress={() => setSelected(toggleFilter(selected, nameEn, specialClass))}
              style={[styles.chip, { backgroundColor: chosen ? colors.newTheme : tones.well }]}
            >
              <Text
                kind="extra"
                numberOfLines={1}
                color={chosen ? textOn(colors.newTheme) : tones.second}
                style={styles.chipText}
              >
                {`${name}(${count ?? ''})`}
              </Text>
            </Touchable>
          </View>
        );
      })}
    </View>
  );

  // Only the categories scroll; the states and buttons stay below them. 清空 empties the draft
  // without telling the caller, who learns of it through 查看.
  return (
    <DropPanel label="筛选" isOpen={isOpen} onClose={dissmissModal}>
      <ScrollView style={styles.scroll}>{chips(filters)}</ScrollView>
      <View style={[styles.line, { backgroundColor: tones.well }]} />
      <View style={styles.states}>{chips(specailFilters)}</View>
      <View style={styles.buttons}>
        <Touchable onPress={() => setSelected([])} style={[styles.button, { backgroundColor: tones.well }]}>
          <Text color={tones.second}>清空</Text>
        </Touchable>
        <Touchable
          onPress={() => confirmBtnClick(selected)}
          style={[styles.button, { backgroundColor: colors.newTheme }]}
        >
          <Text bold color={textOn(colors.newTheme)}>
            查看
          </Text>
        </Touchable>
      </View>
    </DropPanel>
  );
}

/**
 * Three cells of 33.33% fit in a row, and the fourth wraps. The gaps between chips are padding
 * inside the cells, because a margin would add to the width and break the row after two.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0, paddingHorizontal: 10 },
  states: { paddingHorizontal: 10 },
  chips: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33.33%', height: 35, marginBottom: 12, paddingHorizontal: '1.6%' },
  chip: { flex: 1, borderRadius: 4, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  chipText: { fontSize: 13 },
  line: { height: 1, marginHorizontal: 16, marginBottom: 10 },
  buttons: { flexDirection: 'row', gap: 12, padding: 16, paddingTop: 4 },
  button: { flex: 1, height: 45, borderRadius: 23, alignItems: 'center', justifyContent: 'center' },
});
