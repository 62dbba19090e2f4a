import { View } from 'react-native';
import type { Id } from '../../network/contract/call';
import type { SmartRecord } from '../../network/contract/home';
import { useTheme } from '../../store/hooks';
import { useRow, type RowStore } from '../list/rowStore';
import { ItemCard, ItemPicture, ItemSkeleton, placeText } from './ItemCard';

export const smartCardHeight = 130;

interface Props {
  store: RowStore<SmartRecord>;
  id: string;
  /** In place of the enable switch a dot: a tap reports the automation's id to `callBack`. */
  isSmartChoose?: boolean;
  isSelected?: boolean;
  /** The switch shows `status` and only reports the value asked for to `callBack`. */
  isStartAndStop?: boolean;
  callBack?: (value: Id) => void;
}

/** An automation: its switch enables it and a tap opens the editor, unless its list chooses or links automations. */
export function SmartCard({ store, id }: Props) {
  const smart = useRow(store, id);
  if (!smart) return null;
  const { intelligentName, conditionIcon, nightConditionIcon, floorText, roomName } = smart;
  return (
    <ItemCard
      columns={1}
      height={smartCardHeight}
      picture={<ItemPicture day={conditionIcon} night={nightConditionIcon} size={35} />}
      name={intelligentName}
      place={roomName && placeText(floorText, roomName)}
    />
  );
}

export function SmartCardSkeleton() {
  const { colors } = useTheme();
  return (
    <View style={{ backgroundColor: colors.themeBg, borderRadius: 12 }}>
      <ItemSkeleton columns={1} height={smartCardHeight} picture={35} />
    </View>
  );
}
