import { ItemPicture } from '../../components/art/ItemPicture';
import { ItemCard, ItemSkeleton } from '../../components/cards/ItemCard';
import type { RowStore } from '../../components/list/rowStore';
import { useNavigation } from '../../navigation/useNavigation';
import type { DaliDeviceRecord } from '../../contract/gateway/dali';
import { placeText } from '../../utils/placeText';
import { isOffline, openLamp } from './bus';
import { LampSwitch } from './LampSwitch';

interface Props<Row> {
  lamp: Row;
  /** The list that it belongs to. */
  store: RowStore<Row>;
  /** Replaces opening the lamp's panel. */
  onPress?: () => void;
}

/** A lamp on the bus, with its switch. */
export function DaliDeviceItem<Row extends DaliDeviceRecord>({ lamp, store, onPress }: Props<Row>) {
  const navigation = useNavigation();
  const { name, floorText, roomName, dayIcon, nightIcon, value } = lamp;
  const offline = isOffline(lamp);
  return (
    <ItemCard
      columns={1}
      height={70}
      picture={<ItemPicture uri={[dayIcon, nightIcon]} size={44} grey={offline || !(Number(value) > 0)} />}
      name={name}
      place={roomName && placeText(floorText, roomName)}
      offline={offline}
      onPress={onPress ?? (() => openLamp(lamp, navigation))}
      control={<LampSwitch lamp={lamp} store={store} />}
    />
  );
}

export const LampSkeleton = () => <ItemSkeleton columns={1} height={70} picture={44} />;
