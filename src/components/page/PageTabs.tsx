import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import type { FloorRecord } from '../../contract/places';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { FloorTabs } from './FloorTabs';
import type { HeaderButton } from './header';
import { Tabs } from '../Tabs';
import { Touchable } from '../Touchable';

type Buttons = (HeaderButton | false)[];

/** A header button that switches a list between rows and tiles. */
export const columnsButton = (columns: 1 | 2, change: (columns: 1 | 2) => void): HeaderButton =>
  columns === 1
    ? { icon: 'format_list_bulleted', label: '显示为方格', onPress: () => change(2) }
    : { icon: 'grid_view', label: '显示为列表', onPress: () => change(1) };

function BarButtons({ buttons }: { buttons: Buttons }) {
  const { colors } = useTheme();
  return buttons.map(
    (button) =>
      button && (
        <Touchable key={button.label} label={button.label} onPress={button.onPress} style={styles.button}>
          <Icon name={button.icon!} size={22} color={button.tintColor ?? colors.themeText} />
        </Touchable>
      ),
  );
}

interface PageTabsProps {
  names: readonly string[];
  page: number;
  onChange: (page: number) => void;
  buttons: Buttons;
}

/** The names of pages, and at the right the buttons of the current one. */
export function PageTabs({ names, page, onChange, buttons }: PageTabsProps) {
  return (
    <View style={styles.pages}>
      <Tabs large names={names} chosen={page} onChoose={onChange} />
      <BarButtons buttons={buttons} />
    </View>
  );
}

/** Tabs that belong to the header above them. The header must have no line (`hiddenBorder`). */
export function HeaderTabs(props: Pick<ComponentProps<typeof Tabs>, 'names' | 'chosen' | 'onChoose'>) {
  const { colors } = useTheme();
  return (
    <View style={[styles.under, { backgroundColor: colors.themeBg }]}>
      <Tabs mark="line" {...props} />
    </View>
  );
}

interface FloorBarProps {
  floors: FloorRecord[];
  currentIndex: number;
  onClick: (floor: number, index: number) => void;
  buttons: Buttons;
}

/** Tabs for floors that belong to the header above them, and buttons at the right. */
export function FloorBar({ buttons, ...tabs }: FloorBarProps) {
  const { colors, tones } = useTheme();
  return (
    <View style={[styles.floors, { backgroundColor: colors.themeBg }]}>
      <View style={styles.tabs}>
        <FloorTabs {...tabs} />
      </View>
      <View style={[styles.line, { backgroundColor: tones.line }]} />
      <BarButtons buttons={buttons} />
    </View>
  );
}

const styles = StyleSheet.create({
  pages: { height: 45, flexDirection: 'row', paddingRight: 1 },
  under: { height: 40 },
  floors: { height: 40, flexDirection: 'row', alignItems: 'center', paddingRight: 5 },
  tabs: { flex: 1, height: '100%' },
  line: { width: 1, height: 16 },
  button: { width: 44, height: '100%', alignItems: 'center', justifyContent: 'center' },
});
