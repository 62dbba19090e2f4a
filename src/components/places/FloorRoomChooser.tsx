/*
 * Draws a folding bar with the chosen floor's name and, below it, one of two grids: the floors
 * while unfolded, or the chosen floor's rooms while folded. The selection itself lives with the
 * caller: a tap builds a complete new `Area` and hands it to `onChange`, and the grids are drawn
 * from the `area` that comes back. Only the folding is kept here.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { radius, space } from '../../config/look';
import type { Id } from '../../contract/call';
import type { FloorRooms } from '../../contract/places';
import { useTheme } from '../../store/hooks';
import { useHues } from '../../store/hues';
import { hasId, sameId, toggleId } from '../../utils/ids';
import { numberOf } from '../../utils/json';
import { Icon } from '../art/Icon';
import { Card } from '../Card';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

/** The whole house, a floor, or some rooms of a floor. */
export interface Area {
  /** Null for the whole house. */
  floor: Id | null;
  /**
   * Kept beside the number because the bar shows this text directly, without looking the floor up
   * in the list.
   */
  floorText: string;
  /** In the order of choosing. */
  roomIds: Id[];
}

/**
 * Also supplies the name of the first radio cell, and is handed out as it is when that cell is
 * tapped.
 */
export const wholeHouse: Area = { floor: null, floorText: '整屋', roomIds: [] };

interface Props {
  /** The result of `roomList`. */
  floors: FloorRooms[];
  /**
   * The caller must pass back what `onChange` gave it, or a tap changes nothing on the screen.
   */
  area: Area;
  onChange: (area: Area) => void;
}

/** Chooses a floor, and any of its rooms. Choosing another floor clears the rooms. */
export function FloorRoomChooser({ floors, area, onChange }: Props) {
  const { tones } = useTheme();
  const { blue } = useHues();
  // Starts folded, so the rooms of a floor that is already chosen are visible at once.
  const [isOpen, setOpen] = useState(false);
  // Areas with a name instead of a number, such as a garden, can't be chosen, since requests take a floor's number.
  const storeys = floors.filter(({ floor }) => numberOf(floor));
  // Without a matching floor the list is empty, and the heading for rooms is then left out
  // together with its grid.
  const rooms = storeys.find(({ floor }) => sameId(floor, area.floor))?.listRoom ?? [];

  // The whole house comes in as `{}`: its missing floor selects `wholeHouse`. A floor 2 named 2楼
  // gives `{ floor: 2, floorText: '2楼', roomIds: [] }`. Tapping the current floor again takes the
  // same path, so that clears its rooms too.
  const choose = ({ floor, floorText = '' }: FloorRooms) => {
    onChange(floor ? { floor, floorText, roomIds: [] } : wholeHouse);
    // Folding is what brings up the rooms, since they are drawn only while the floors are not.
    setOpen(false);
  };
  return (
    <Card style={styles.card}>
      <Text kind="row" bold>
        请选择楼层
      </Text>
      <Touchable
        aria-expanded={isOpen}
        onPress={() => setOpen(!isOpen)}
        style={[styles.bar, { backgroundColor: tones.well }]}
      >
        <Icon name="stairs_2" size={20} color={blue} />
        <Text kind="row" numberOfLines={1} style={styles.floor}>
          {area.floorText}
        </Text>
        <Icon name={isOpen ? 'keyboard_arrow_up' : 'keyboard_arrow_down'} size={22} color={tones.quiet} />
      </Touchable>
      {isOpen ? (
        <View accessibilityRole="radiogroup" style={styles.grid}>
          <Cell role="radio" name={wholeHouse.floorText} isChosen={!area.floor} onPress={() => choose({})} />
          {storeys.map((each) => (
            <Cell
              key={each.floor}
              role="radio"
              name={each.floorText}
              isChosen={sameId(each.floor, area.floor)}
              onPress={() => choose(each)}
            />
          ))}
        </View>
      ) : (
        rooms.length > 0 && (
          <>
            <Text kind="row" bold style={styles.second}>
              请选择房间
            </Text>
            <View style={styles.grid}>
              {rooms.map(({ id, name }) => (
                <Cell
                  key={id}
                  role="checkbox"
                  name={name}
                  isChosen={hasId(area.roomIds, id)}
                  onPress={() => onChange({ ...area, roomIds: toggleId(area.roomIds, id) })}
                />
              ))}
            </View>
          </>
        )
      )}
    </Card>
  );
}

interface CellProps {
  /**
   * A radio for floors, where one choice replaces another, and a checkbox for rooms, which toggle
   * one by one.
   */
  role: 'radio' | 'checkbox';
  name?: string;
  isChosen: boolean;
  onPress: () => void;
}

/**
 * Both states have a border of the same width and differ only in its color, so selecting a cell
 * doesn't shift its content.
 */
function Cell({ role, name, isChosen, onPress }: CellProps) {
  const { colors, tones } = useTheme();
  const { blue } = useHues();
  return (
    <View style={styles.place}>
      <Touchable
        accessibilityRole={role}
        accessibilityState={{ checked: isChosen }}
        onPress={onPress}
        style={[
          styles.cell,
          isChosen
            ? { borderColor: blue, backgroundColor: colors.themeBg }
            : { borderColor: tones.well, backgroundColor: tones.well },
        ]}
      >
        <Text center numberOfLines={2} bold={isChosen} color={isChosen ? blue : undefined}>
          {name}
        </Text>
        {isChosen && (
          <View style={[styles.corner, { backgroundColor: blue }]}>
            <Icon name="check" size={12} color={colors.themeBg} />
          </View>
        )}
      </Touchable>
    </View>
  );
}

/**
 * Each cell's wrapper has half of this as padding, so neighbors are 4 + 4 = 8 apart, and the
 * grid's margin of -4 takes back the outer halves. A `gap` would add to three widths of 33.333%
 * and push the third cell to the next line.
 */
const GAP = 8;

const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  bar: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 12,
    borderRadius: radius.card,
    paddingHorizontal: 14,
  },
  floor: { flex: 1 },
  second: { marginTop: 24 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -GAP / 2, marginTop: 12 - GAP / 2 },
  place: { width: '33.333%', padding: GAP / 2 },
  cell: {
    flexGrow: 1,
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1.5,
    borderRadius: radius.card,
    paddingHorizontal: 10,
    // Leaves room for the check mark in the corner.
    paddingVertical: 12,
    overflow: 'hidden',
  },
  corner: {
    position: 'absolute',
    top: -1,
    right: -1,
    width: 18,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomLeftRadius: 8,
  },
});
