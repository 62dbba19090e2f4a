/*
 * Draws the tiles of the groups page: one for each group and one that creates a new group. A group
 * tile takes its state from the record it is given, opens the panel on a press, leaves the "more"
 * button to its caller and hands switching to `LampSwitch`, which works on the same store.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { ItemPicture } from '../../components/art/ItemPicture';
import { ItemCard } from '../../components/cards/ItemCard';
import type { RowStore } from '../../components/list/rowStore';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { radius } from '../../config/look';
import type { DaliGroupRecord } from '../../contract/gateway/dali';
import { useTheme } from '../../store/hooks';
import { placeText } from '../../utils/placeText';
import { isOffline, openLamp } from './bus';
import { LampSwitch } from './LampSwitch';

/**
 * Shared by both tiles, the skeleton and the row height in `DaliHome`; they must agree for the
 * grid to stay even.
 */
export const GROUP_HEIGHT = 218;

/**
 * The type parameter lets a list pass its own wider rows, such as those with a `kind`, together
 * with their store.
 */
interface Props<Row> {
  group: Row;
  store: RowStore<Row>;
  onMore: () => void;
}

/** A group with its number on the bus and its switch. */
export function GroupTile<Row extends DaliGroupRecord>({ group, store, onMore }: Props<Row>) {
  const { tones } = useTheme();
  const navigation = useNavigation();
  const { name = '', floorText, roomName, dayIcon, nightIcon, value, deviceIndex } = group;
  const offline = isOffline(group);
  // `openLamp` gets the type of a group under the name used for lamps, because a group carries it
  // in `subAttributeTypeName`.
  const open = () => openLamp({ ...group, attributeTypeName: group.subAttributeTypeName }, navigation);
  // The picture is coloured only for an online group with a value above 0: 75 is coloured, while 0
  // and a missing value, which becomes NaN, are grey. The number is hidden when it is missing or
  // zero; the conversion is needed because the text "0" would count as true.
  return (
    <ItemCard
      columns={2}
      height={GROUP_HEIGHT}
      picture={<ItemPicture uri={[dayIcon, nightIcon]} size={62} grey={offline || !(Number(value) > 0)} />}
      pictureTop={18}
      name={name}
      nameLines={2}
      place={roomName && placeText(floorText, roomName)}
      offline={offline}
      onPress={open}
      left={
        deviceIndex && Number(deviceIndex) !== 0 ? (
          <Figure size={18} color={tones.second} style={styles.number}>
            {deviceIndex}
          </Figure>
        ) : null
      }
      right={
        <Touchable label={`${name}更多`} onPress={onMore} style={styles.more}>
          <Icon name="more_horiz" size={22} color={tones.second} />
        </Touchable>
      }
      control={<LampSwitch lamp={group} store={store} tile />}
    />
  );
}

/** In the place after the last group. */
export function NewGroupTile({ onPress }: { onPress: () => void }) {
  const { tones } = useTheme();
  return (
    <Touchable onPress={onPress} style={[styles.add, { borderColor: tones.quiet }]}>
      <Icon name="add" size={28} color={tones.second} />
      <Text color={tones.second}>新建分组</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  number: { marginTop: 10, marginLeft: 12 },
  more: { padding: 11 },
  add: {
    height: GROUP_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    borderRadius: radius.card,
    borderWidth: 1,
    borderStyle: 'dashed',
  },
});
