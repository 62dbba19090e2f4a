/*
 * Turns a keypad description into buttons and reports taps by key position, leaving the sending to
 * the parent. Each part of a row becomes a single key, a rocker or a ring, and gets a place of
 * fixed size that can hide it. Custom keys follow in a grid of their own, with positions counted
 * separately. The result lies either on a remote's body or, if the keypad has none, directly on
 * the page. With editing given, hidden pieces stay reachable.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../page/ScrollArea';
import { radius } from '../../config/look';
import type { Places } from '../../contract/call';
import type { KeyRecord } from '../../contract/protocoler/keys';
import { airy, BottomSafeMargin, deviceHeight, px2DP } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { isSet } from '../../utils/json';
import { Figure, Text } from '../Text';
import { DeleteBadge } from './DeleteBadge';
import { EditKeys, type Editing } from './EditKeys';
import { KeyButton, type KeyColors } from './KeyButton';
import { positionsOf, type Key, type Keypad as KeypadRow, type Part } from './keypads';
import { RemoteBody } from './RemoteBody';
import { RingKeys } from './RingKeys';

export interface KeyPress {
  /** The position in the list of custom keys, or in that of the other keys. */
  position: number;
  /**
   * Tells which list the position belongs to. Position 0 can exist in both, so a handler must look
   * at this first.
   */
  custom: boolean;
  /**
   * Copied from the keypad's canHide, for custom keys too.
   */
  canHidden: boolean;
  canRename: boolean;
  /** The positions of all keys in the same piece, if there are several. */
  group?: number[];
}

interface Props {
  keypad: KeypadRow;
  /** The keys' records by position. A key without a record is drawn, too. */
  keys?: Places<KeyRecord>;
  /** While these are unknown, some keys without a name are drawn instead. */
  customKeys?: Places<KeyRecord>;
  onPress: (press: KeyPress) => void;
  /** Given while the remote is being set up: hidden keys then show faintly, and buttons for custom keys are added. */
  editing?: Editing;
}

/**
 * These have no isConfig, so they appear as faint "未配置" keys, or as blank ones if the keypad's
 * custom keys are "named".
 */
const unknown = Array.from({ length: 5 }, (): KeyRecord => ({ btn: '' }));

/**
 * Usual key sizes, on a body and on the page, before px2DP scales them. Custom keys use the small
 * one in both cases.
 */
const small = 54;
const loose = 64;

/**
 * Width and height of a part before scaling. A ring is square, and a part's own size wins over the
 * usual one. Without a size, a rocker on a body is 54 by 152 and a single key 54 by 54.
 */
function sizeOf(part: Part, usual: number) {
  if ('ring' in part) return [part.size, part.size];
  return part.size ?? [usual, 'rocker' in part ? 152 : usual];
}

/** Colors of the keys. `isLoose`: they lie on the page instead of on a remote's body. */
export function useKeyColors(isLoose: boolean): KeyColors {
  const { colors, tones, isDark } = useTheme();
  // Serves as the face of keys on a body, and as the centre of a ring that lies on a light page.
  const quiet = isDark ? '#3A3A3A' : '#F3F4F7';
  return {
    face: isLoose ? (isDark ? '#292929' : colors.white) : quiet,
    sign: colors.themeText,
    centre: isLoose && !isDark ? quiet : colors.themeBg,
    main: isLoose ? tones.alarm : undefined,
  };
}

/** The keys of a remote. Each press is reported at once, even if earlier ones are still being sent. */
export function Keypad({ keypad, keys = [], customKeys = unknown, onPress, editing }: Props) {
  const { body, rows, custom, most = Infinity, canHide = false } = keypad;
  const isLoose = !body;
  const { tones } = useTheme();
  const colors = useKeyColors(isLoose);
  // A counter instead of a flag, so that RemoteBody gets a new value for each press, even when two
  // follow each other quickly.
  const [presses, setPresses] = useState(0);

  // Fills in the values of an ordinary key, which `more` then overrides. Custom keys rely on this
  // to set custom and canRename.
  const press = (position: number, more?: Partial<KeyPress>) => {
    onPress({ position, custom: false, canHidden: canHide, canRename: false, ...more });
    setPresses((count) => count + 1);
  };

  // Takes canRename out of the key so that it isn't passed on to KeyButton. A saved name replaces
  // the text only on keys that may be renamed, and an empty name falls back to the key's own text.
  const drawKey = ({ canRename = false, ...key }: Key, isLarge: boolean, group?: number[]) => (
    <KeyButton
      key={key.position}
      {...key}
      text={(canRename && keys[key.position]?.name) || key.text}
      isLarge={isLarge}
      colors={colors}
      onPress={() => press(key.position, { canRename, group })}
    />
  );
  // `positions` covers the whole part. Rings and rockers pass it on as the group of each press,
  // while a single key reports no group.
  const draw = (part: Part, positions: number[]) => {
    if ('ring' in part) {
      return (
        <RingKeys
          size={px2DP(part.size)}
          centre={part.centre}
          ok={part.ok}
          signs={part.signs}
          colors={colors}
          onPress={(side) => press(part.ring[side]!, { group: positions })}
        />
      );
    }
    // Only parts with a size of their own count as large, which gives an icon 44 instead of 26.
    const isLarge = part.size !== undefined;
    if (!('rocker' in part)) return drawKey(part, isLarge);
    // The first key goes above the name and the others below it. A named rocker also gets the
    // keys' face color behind it, so that name and keys look like one piece. Names made only of
    // the letters A to Z are drawn as a Figure.
    const [first, ...others] = part.rocker.map((key) => drawKey(key, isLarge, positions));
    return (
      <View style={[styles.rocker, part.name !== undefined && { backgroundColor: colors.face }]}>
        {first}
        {part.name &&
          (/^[A-Z]+$/.test(part.name) ? (
            <Figure size={18} style={styles.abbreviation}>
              {part.name}
            </Figure>
          ) : (
            <Text kind="extra" center color={tones.second}>
              {part.name}
            </Text>
          ))}
        {others}
      </View>
    );
  };

  /** A place of the given size, which stays empty if its keys are hidden. */
  const place = (
    key: number,
    [width, height]: readonly number[],
    records: (KeyRecord | undefined)[],
    content: ReactNode,
  ) => {
    // One hidden key hides its whole piece: if a rocker has positions 4 and 5, a flag on 5 is
    // enough. The flags have no effect unless the keypad allows hiding.
    const isHidden = canHide && records.some((record) => isSet(record?.isHidden));
    return (
      <View key={key} style={{ width: px2DP(width), height: px2DP(height) }}>
        {(!isHidden || editing) && (
          <View style={[styles.piece, isLoose && [tones.card, tones.hairline], isHidden && styles.hidden]}>
            {content}
          </View>
        )}
      </View>
    );
  };

  const content = (
    <>
      {rows.map((row, index) => (
        <View key={index} style={[styles.row, isLoose && styles.wide]}>
          {row.map((part) => {
            const positions = positionsOf(part);
            const records = positions.map((position) => keys[position]);
            // The first position doubles as the React key, so it must differ between the parts of
            // a row.
            return place(positions[0], sizeOf(part, isLoose ? loose : small), records, draw(part, positions));
          })}
        </View>
      ))}
      {custom && (
        <View style={styles.custom}>
          {customKeys.map((record, position) => {
            // Skipped without renumbering: in [A, null, C], C still reports position 2.
            if (!record) return null;
            const isReady = custom === 'named' || isSet(record.isConfig);
            const key = (
              <KeyButton
                text={isReady ? (record.name ?? '') : '未配置'}
                isFaint={!isReady}
                colors={colors}
                onPress={() => press(position, { custom: true, canRename: true })}
              />
            );
            // The badge is a sibling of the place, not its child. It sticks out by 4 at the
            // corner, and the piece inside the place clips its overflow.
            return (
              <View key={position}>
                {place(position, [small, small], [record], key)}
                {editing?.isDeleting && <DeleteBadge />}
              </View>
            );
          })}
        </View>
      )}
    </>
  );
  // Without a body there is no RemoteBody to take the press counter, and the EditKeys buttons
  // aren't drawn.
  if (!body) return <ScrollArea contentContainerStyle={styles.loose}>{content}</ScrollArea>;
  // `body` is the ratio of the body's minimum height to its width of 300: 1.4 gives 420.
  return (
    <ScrollArea
      contentContainerStyle={[styles.page, body === 1.4 && styles.low, custom && editing && styles.edited]}
    >
      <RemoteBody presses={presses} style={[styles.body, { minHeight: px2DP(300 * body) }]}>
        <View style={[styles.rows, !rows.length && styles.ownRows]}>{content}</View>
      </RemoteBody>
      {custom && editing && <EditKeys {...editing} count={customKeys.length} most={most} />}
    </ScrollArea>
  );
}

/**
 * The custom grid is 218 wide for three keys in a row: 3 × 54 + 2 × 27 = 216. A fourth would need
 * 297 and wraps.
 */
const styles = StyleSheet.create({
  loose: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2DP(airy(18)),
    paddingTop: airy(16),
    paddingBottom: BottomSafeMargin + 16,
  },
  page: { paddingTop: 24, paddingBottom: BottomSafeMargin + 20 },
  low: { paddingTop: deviceHeight * 0.1 },
  /** Keeps the buttons for custom keys away from the bottom edge, where a swipe leaves the app. */
  edited: { paddingTop: 14 },
  body: { width: px2DP(300), borderRadius: 48, paddingVertical: 13 },
  rows: { flex: 1, alignItems: 'center', justifyContent: 'space-evenly' },
  ownRows: { justifyContent: 'flex-start', paddingTop: 40 },
  row: { width: px2DP(240), flexDirection: 'row', justifyContent: 'space-around' },
  wide: { width: px2DP(311) },
  piece: { flex: 1, borderRadius: radius.round, overflow: 'hidden' },
  hidden: { opacity: 0.3 },
  rocker: { flex: 1, gap: 2 },
  abbreviation: { textAlign: 'center' },
  custom: {
    width: px2DP(218),
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: px2DP(27),
    rowGap: 15,
  },
});
