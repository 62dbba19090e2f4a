/*
 * Draws a room as a wide row or as a tile, along with the grey placeholder for the time before the
 * rooms arrive. `RoomCard` builds the picture, the place, the news and the controls once and then
 * arranges them for the layout that `columns` asks for. Whether `move` is given decides between
 * two modes: without it the card shows news and a settings button, with it the buttons that move
 * the room. Heights come from `roomCardHeight`, which `RoomListView` also passes to its list as
 * the row height, so a card must not grow with its content.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../components/art/Icon';
import { useHues } from '../../store/hues';
import { ItemPicture } from '../../components/art/ItemPicture';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { radius } from '../../config/look';
import type { RoomMove, RoomRecord } from '../../contract/house/room';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { numberOf } from '../../utils/json';

/** Height of a room's card by the number of columns: 1 for rows, 2 for tiles. */
export const roomCardHeight = { 1: 76, 2: 128 } as const;
/**
 * In a row 76 high, a picture of 52 in the middle leaves 12 above and below it, the same as the
 * space on its left.
 */
const pictureSize = { 1: 52, 2: 48 } as const;

/**
 * The props are spread last, so a caller can replace the colour or the number of lines set here.
 */
function Caption(props: ComponentProps<typeof Text>) {
  const { tones } = useTheme();
  return <Text kind="caption" numberOfLines={1} color={tones.second} {...props} />;
}

/**
 * The name may shrink and the icon may not, so a long name is cut off before it pushes the person
 * out of the card.
 */
function Name({ name, isHuman, lines }: RoomRecord & { lines: number }) {
  const hues = useHues();
  const text = (
    <Text kind="row" bold numberOfLines={lines} style={styles.shrinks}>
      {name}
    </Text>
  );
  // `Number` makes 0, '0', an empty string and a missing value all count as nobody there.
  if (!Number(isHuman)) return text;
  return (
    <View style={styles.name}>
      {text}
      <View role="img" aria-label="有人">
        <Icon name="person" filled size={18} color={hues.teal} />
      </View>
    </View>
  );
}

/** The cloud's remark about the room, and how many devices are on. */
function News({ roomDesc, runDeviceCount = 0, deviceCount }: RoomRecord) {
  // With 2 of 5 devices on, the count reads 2/5 with a bold 2. Without `runDeviceCount` it reads
  // 0/5 in plain type, and without `deviceCount` it is left out.
  return (
    <>
      {roomDesc ? <Caption style={styles.word}>{roomDesc}</Caption> : null}
      {deviceCount !== undefined && (
        <Caption style={styles.count}>
          开启设备:{' '}
          {Number(runDeviceCount) > 0 ? (
            <Text kind="caption" bold>
              {runDeviceCount}
            </Text>
          ) : (
            runDeviceCount
          )}
          /{deviceCount}
        </Caption>
      )}
    </>
  );
}

/**
 * The number is the `type` that `RoomListView` sends with `roomSort`. The order matters as well:
 * `MoveButtons` takes the first entry by itself and groups the others.
 */
const moves: [RoomMove, IconName, string][] = [
  [1, 'vertical_align_top', '置顶'],
  [2, 'arrow_upward', '上移'],
  [3, 'arrow_downward', '下移'],
];

/** Buttons that move a room. In a tile the last two stand one above the other. */
function MoveButtons({
  name,
  isTile,
  move,
}: {
  /**
   * Becomes part of each button's label, so that a screen reader can tell the buttons of different
   * rooms apart.
   */
  name: string;
  isTile: boolean;
  move: (type: RoomMove) => void;
}) {
  const { colors, tones } = useTheme();
  const [toTop, ...upAndDown] = moves.map(([type, icon, label]) => (
    <Touchable
      key={type}
      label={`${label}${name}`}
      onPress={() => move(type)}
      style={[styles.move, isTile && styles.close]}
    >
      <View style={[styles.disc, { backgroundColor: tones.well }]}>
        <Icon name={icon} size={20} color={colors.themeText} />
      </View>
    </Touchable>
  ));
  // In a row three buttons of 42 stand side by side, 126 wide. In a tile the inner view falls back
  // to a column, so the block is 2 × 36 = 72 wide and 2 × 38 = 76 high, which fits a card of 128.
  return (
    <View style={[styles.moves, isTile && styles.corner]}>
      {toTop}
      <View style={!isTile && styles.moves}>{upAndDown}</View>
    </View>
  );
}

interface Props {
  room: RoomRecord;
  /** 1 a row, 2 a tile. */
  columns: 1 | 2;
  /** Set while the rooms are sorted. */
  move?: (type: RoomMove) => void;
  /** Whether this room was moved last. */
  isMoved?: boolean;
}

/** A room with its current state; a tap opens it. */
export function RoomCard({ room, columns, move, isMoved }: Props) {
  const { colors, tones, isDark } = useTheme();
  const isJuniorUser = useIsJuniorUser();
  const { push } = useNavigation();
  const { id: roomId, name = '', floorText, remark } = room;
  const isTile = columns === 2;

  // Given to both pages that the card can open. `RoomDetail` uses `name` and `roomImg` from here
  // when the room is shared, so the picture is the one for the theme at the time of the tap.
  const known = { currentFloor: numberOf(room.floor), name, roomImg: isDark ? room.nightImg : room.dayImg };
  const open = () => push('RoomDetail', { title: name, roomId, ...known });
  const edit = () => push('AddRoom', { title: '房间设置', roomId, floorText, remark, ...known });

  const picture = <ItemPicture uri={known.roomImg} size={pictureSize[columns]} />;
  const place = floorText ? <Caption style={styles.shrinks}>{floorText}</Caption> : null;
  // News makes way while the rooms are sorted. In a tile the place then moves from beside the
  // picture to the lower line, since the move buttons cover the upper right corner.
  const news = !move && <News {...room} />;
  // Placed beside the touchable area that opens the room, not inside it, so pressing a control
  // doesn't open the room too. In a tile the controls come later in the card and lie on top of
  // that area.
  const controls = move ? (
    <MoveButtons name={name} isTile={isTile} move={move} />
  ) : (
    <Touchable
      label={`设置${name}`}
      onPress={edit}
      style={isTile ? [styles.corner, styles.tileGear] : styles.gear}
    >
      <Icon name="settings" size={isTile ? 18 : 20} color={tones.quiet} />
    </Touchable>
  );
  return (
    <View
      style={[
        styles.card,
        { height: roomCardHeight[columns], backgroundColor: colors.themeBg },
        { borderColor: isMoved ? colors.newTheme : 'transparent' },
        tones.card,
      ]}
    >
      {isTile ? (
        <Touchable onPress={open} style={styles.tile}>
          <View style={styles.upper}>
            {picture}
            {!move && place}
          </View>
          <Name {...room} lines={1} />
          <View style={[styles.lower, !move && !room.roomDesc && styles.atEnd]}>
            {move && place}
            {news}
          </View>
        </Touchable>
      ) : (
        <Touchable onPress={open} style={styles.row}>
          {picture}
          <View style={styles.texts}>
            <Name {...room} lines={2} />
            <View style={styles.line}>
              {place}
              {news}
            </View>
          </View>
        </Touchable>
      )}
      {!isJuniorUser && controls}
    </View>
  );
}

/**
 * Takes its height, picture size and paddings from the same constants and styles as the real card,
 * so the layout holds still when the rooms replace it.
 */
export function RoomCardSkeleton({ columns }: Pick<Props, 'columns'>) {
  const { colors } = useTheme();
  const size = pictureSize[columns];
  // The default radius suits the lines of text; the picture gets a quarter of its size, 13 in a
  // row and 12 in a tile.
  const bone = (width: number, height: number, borderRadius = 4) => (
    <View style={{ width, height, borderRadius, backgroundColor: colors.sktBg }} />
  );
  return (
    <View style={[styles.card, { height: roomCardHeight[columns], backgroundColor: colors.themeBg }]}>
      <View style={columns === 2 ? styles.tile : styles.row}>
        {bone(size, size, size / 4)}
        <View style={styles.bones}>
          {bone(88, 14)}
          {bone(120, 10)}
        </View>
      </View>
    </View>
  );
}

/**
 * The card's border of 1 takes up room inside it, so the paddings of 11 put the content 12 from
 * the edge. Change the two together.
 */
const styles = StyleSheet.create({
  // The border marks the room that was moved last; it is always there, so that nothing shifts.
  card: { flexDirection: 'row', borderRadius: radius.card, borderWidth: 1, borderColor: 'transparent' },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  shrinks: { flexShrink: 1 },
  word: { flexShrink: 1 },
  count: { flexShrink: 0 },

  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 11, paddingRight: 8 },
  texts: { flex: 1 },
  // Texts that don't fit beside a long area name move below it.
  line: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, marginTop: 2 },

  tile: { flex: 1, padding: 11 },
  upper: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingRight: 24, marginBottom: 10 },
  lower: { flexDirection: 'row', justifyContent: 'space-between', gap: 8, marginTop: 4 },
  atEnd: { justifyContent: 'flex-end' },
  corner: { position: 'absolute', top: 0, right: 0 },

  moves: { flexDirection: 'row', alignItems: 'center' },
  gear: { width: 44, height: '100%', alignItems: 'center', justifyContent: 'center' },
  tileGear: { padding: 11 },
  move: { width: 42, height: 38, alignItems: 'center', justifyContent: 'center' },
  /** Narrower, so that the buttons fit beside the picture on small phones. */
  close: { width: 36 },
  disc: { width: 32, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  bones: { gap: 8, paddingVertical: 8 },
});
