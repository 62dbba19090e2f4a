/*
 * Shows a list of titled icons in a box with a small pointer on its upper edge, at the place that
 * the caller gives as `frame`. A tap on a row closes the menu with the position of that item, and
 * a tap beside it closes without one. Titles serve as keys, so they must differ within a menu.
 */
import { StyleSheet, View } from 'react-native';
import { ColorsDark, ColorsLight } from '../../config/palettes';
import { useTheme } from '../../store/hooks';
import type { Overlay } from '../../utils/overlays';
import { Icon } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { Layer } from './Layer';

/** A small menu in the colors of the opposite look, so that it stands out from the page. */
export function MenuView({ open, options, close }: Overlay<'menu'>) {
  const { isDark, tones } = useTheme();
  const colors = isDark ? ColorsLight : ColorsDark;
  // `triangleRight` is the distance from the right edge of the menu to the pointer. That is 10
  // wide, so with the default of 15 its tip lies 20 from the edge.
  const { frame, triangleRight = 15, items } = options;
  return (
    <Layer open={open} from="center" dim={false} onBackdrop={close}>
      <View role="menu" style={[styles.menu, frame, tones.floating]}>
        <View style={[styles.pointer, { right: triangleRight, borderBottomColor: colors.themeBg }]} />
        <View style={[styles.box, { backgroundColor: colors.themeBg }]}>
          {items.map(({ icon, title }, position) => (
            <Touchable
              key={title}
              accessibilityRole="menuitem"
              onPress={() => close(position)}
              style={[styles.row, position > 0 && { borderTopWidth: 1, borderColor: colors.split }]}
            >
              <Icon name={icon} size={20} color={colors.themeText} />
              <Text kind="row" numberOfLines={1} color={colors.themeText} style={styles.title}>
                {title}
              </Text>
            </Touchable>
          ))}
        </View>
      </View>
    </Layer>
  );
}

/**
 * The pointer has no size of its own: its colored bottom border between two transparent ones forms
 * a triangle 5 high, for which `paddingTop` leaves room. Three rows thus make a menu of 3 × 60 + 5
 * = 185.
 */
const styles = StyleSheet.create({
  menu: { position: 'absolute', paddingTop: 5 },
  pointer: {
    position: 'absolute',
    top: 0,
    borderLeftWidth: 5,
    borderRightWidth: 5,
    borderBottomWidth: 5,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  box: { borderRadius: 4, overflow: 'hidden' },
  row: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 16 },
  title: { flexShrink: 1, marginLeft: 10 },
});
