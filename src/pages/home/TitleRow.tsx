/*
 * Draws the top of the dashboard: the name of the house, which opens the choice of houses, then
 * the logs and, for those who may add something, the add button. The parent decides about rights
 * by passing `openAddMenu` or not. The one state kept here is whether the add button has a place
 * in the row.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import { NavigationBarHeight, StatusBarHeight } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';

interface Props {
  /** Undefined while it loads; empty without a house. */
  name?: string;
  openHouses: () => void;
  openLogs: () => void;
  /** Ordinary members add nothing, nor does anybody whose role isn't known yet. */
  openAddMenu?: () => void;
  /**
   * While this is false, a missing `openAddMenu` means "not known yet" and not "not allowed".
   */
  isRoleKnown: boolean;
}

export function TitleRow({ name, openHouses, openLogs, openAddMenu, isRoleKnown }: Props) {
  const { colors, tones } = useTheme();
  /** Kept while the role in another house is awaited, or the button beside would jump away and back. */
  const [hasAddPlace, setAddPlace] = useState(false);
  // Set during rendering, so React renders again before anything is shown; the comparison ends
  // this after one change. Example: an owner changes houses, the role becomes unknown and an empty
  // box holds the place. If the new role is owner too, the button returns there; if it is an
  // ordinary member, the place goes.
  if (isRoleKnown && hasAddPlace !== Boolean(openAddMenu)) setAddPlace(!hasAddPlace);
  // An empty name gets the general title, an undefined one the grey placeholder.
  return (
    <View style={styles.row}>
      <Touchable label={`切换房屋 ${name ?? ''}`} onPress={openHouses} style={styles.house}>
        {name === undefined ? (
          <View style={[styles.bone, { backgroundColor: colors.sktBg }]} />
        ) : (
          <Text bold numberOfLines={1} style={styles.name}>
            {name || '我的房屋'}
          </Text>
        )}
        <View style={styles.arrow}>
          <Icon name="chevron_right" size={22} color={tones.second} />
        </View>
      </Touchable>
      <Touchable label="日志" onPress={openLogs} style={styles.button}>
        <Icon name="history" size={22} color={colors.themeText} />
      </Touchable>
      {openAddMenu ? (
        <Touchable label="添加" onPress={openAddMenu} style={styles.button}>
          <Icon name="add_circle" size={22} color={colors.themeText} />
        </Touchable>
      ) : (
        hasAddPlace && <View style={styles.button} />
      )}
    </View>
  );
}

/**
 * A long name is cut before the arrow, which doesn't shrink. The empty box uses the style of the
 * button, so both are equally wide.
 */
const styles = StyleSheet.create({
  row: {
    height: 48,
    marginTop: StatusBarHeight,
    flexDirection: 'row',
    paddingLeft: space.page,
    paddingRight: 5,
  },
  // As high as on the other tabs.
  house: { flex: 1, height: NavigationBarHeight, flexDirection: 'row', alignItems: 'center', gap: 2 },
  name: { flexShrink: 1, fontSize: 25, lineHeight: 34 },
  arrow: { flexShrink: 0, marginTop: 4 },
  bone: { width: 100, height: 24, borderRadius: 6 },
  button: { width: 44, height: NavigationBarHeight, alignItems: 'center', justifyContent: 'center' },
});
