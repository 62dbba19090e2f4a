/*
 * Provides the frame of a dialog, with a title bar and a scrolling area, and the tiles to fill it.
 * The caller decides whether the dialog is mounted and passes the tiles as children; closing
 * merely calls back. A tile takes its width, text size and behaviour from which optional
 * properties it is given.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { NameAndPlace } from '../../components/NameAndPlace';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { radius, space } from '../../config/look';
import type { Placed } from '../../contract/places';
import { useTheme } from '../../store/hooks';
import { placeText } from '../../utils/placeText';

interface Props {
  title: string;
  onClose: () => void;
  children: ReactNode;
}

/** A dialog over the settings of a device, with tiles for its scenes or other devices. */
export function ListDialog({ title, onClose, children }: Props) {
  // Box and tiles swap their colours between the dark and the light look, so tiles stand out from
  // the box in both.
  const { colors, tones, isDark } = useTheme();
  return (
    <View
      role="dialog"
      aria-label={title}
      style={[styles.box, { backgroundColor: isDark ? colors.themeBg : colors.themeBaseBg }, tones.hairline]}
    >
      <View style={styles.bar}>
        <Text kind="dialog" bold style={styles.fill}>
          {title}
        </Text>
        <Touchable label="关闭" onPress={onClose} hitSlop={12}>
          <Icon name="close" size={22} color={tones.second} />
        </Touchable>
      </View>
      <ScrollView contentContainerStyle={styles.tiles}>{children}</ScrollView>
    </View>
  );
}

/**
 * The floor and room come from Placed. A picture does more than decorate: it makes the tile half
 * as wide.
 */
interface TileProps extends Placed {
  name: string;
  picture?: ReactNode;
  /** Without it, the tile only shows. */
  onPress?: () => void;
}

export function Tile({ name, floorText, roomName, picture, onPress }: TileProps) {
  const { colors, tones, isDark } = useTheme();
  // The place depends on the room: a floor without a room name is not shown.
  const place = roomName && placeText(floorText, roomName);
  // Without onPress the tile is disabled and loses its arrow, so it does not look as if it led
  // somewhere.
  return (
    <Touchable
      disabled={!onPress}
      onPress={onPress}
      style={[
        styles.tile,
        picture ? styles.half : styles.whole,
        { backgroundColor: isDark ? tones.well : colors.themeBg },
      ]}
    >
      {picture}
      <NameAndPlace kind={picture ? 'body' : 'row'} name={name} place={place} />
      {onPress && <Icon name="chevron_right" size={20} color={tones.quiet} />}
    </Touchable>
  );
}

/**
 * Two halves of 48% leave 4% of the row for the gap of 8, which fits once the tiles have 200 or
 * more to share. Widening them to 50% would push the second one onto the next line.
 */
const styles = StyleSheet.create({
  box: { width: '90%', height: '80%', borderRadius: radius.wheel, overflow: 'hidden' },
  bar: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 20 },
  fill: { flex: 1 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingHorizontal: space.page, paddingBottom: 20 },
  tile: { minHeight: 68, flexDirection: 'row', alignItems: 'center', gap: 8, borderRadius: radius.card },
  whole: { width: '100%', paddingHorizontal: 16 },
  half: { width: '48%', paddingHorizontal: 12 },
});
