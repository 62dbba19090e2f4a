import type { DeviceRecord } from '../../network/contract/device';
import { useRow, type RowStore } from '../list/rowStore';
import { ItemCard, ItemPicture, ItemSkeleton, placeText } from './ItemCard';
import { Star } from './Star';

/** Of a closed row and of a tile, by the number of columns. */
export const deviceCardHeight = { 1: 70, 2: 180 } as const;

interface Props {
  store: RowStore<DeviceRecord>;
  id: string;
  /** 1 a row, 2 a tile. */
  columns?: 1 | 2;
  /** After the cloud accepted a changed star; the card has shown it already. */
  collectClick?: (isAdd: boolean) => void;
}

/** A device with its quick control. It changes its own row of the list. */
export function DeviceCard({ store, id, columns = 1, collectClick }: Props) {
  const device = useRow(store, id);
  if (!device) return null;
  const { deviceId, deviceName, isCollect, dayImg, nightImg, floorText, roomName, controllerStatus } = device;
  return (
    <ItemCard
      columns={columns}
      height={deviceCardHeight[columns]}
      picture={<ItemPicture day={dayImg} night={nightImg} size={columns === 2 ? 56 : 44} />}
      pictureTop={16}
      name={deviceName}
      place={placeText(floorText, roomName)}
      offline={!controllerStatus}
      left={<Star store={store} id={deviceId} type={1} name={deviceName} isCollect={isCollect} collectClick={collectClick} />}
    />
  );
}

export function DeviceCardSkeleton({ columns = 1 }: Pick<Props, 'columns'>) {
  return <ItemSkeleton columns={columns} height={deviceCardHeight[columns]} picture={columns === 2 ? 56 : 44} pictureTop={16} />;
}
