import type { SceneRecord } from '../../network/contract/home';
import { useRow, type RowStore } from '../list/rowStore';
import { ItemCard, ItemPicture, ItemSkeleton, placeText } from './ItemCard';
import { Star } from './Star';

/** Of a row and of a tile, by the number of columns. */
export const sceneCardHeight = { 1: 80, 2: 128 } as const;

interface Props {
  store: RowStore<SceneRecord>;
  id: string;
  /** 1 a row, 2 a tile. */
  columns?: 1 | 2;
  /** After the cloud accepted a changed star; the card has shown it already. */
  collectClick?: (isAdd: boolean) => void;
}

/** A scene: a tap runs it. */
export function SceneCard({ store, id, columns = 1, collectClick }: Props) {
  const scene = useRow(store, id);
  if (!scene) return null;
  const { name, isCollect, dayIconOn, nightIconOn, floorText, roomName } = scene;
  const star = <Star store={store} id={scene.id} type={2} name={name} isCollect={isCollect} collectClick={collectClick} />;
  return (
    <ItemCard
      columns={columns}
      height={sceneCardHeight[columns]}
      picture={<ItemPicture day={dayIconOn} night={nightIconOn} size={columns === 2 ? 40 : 30} />}
      pictureTop={20}
      name={name}
      place={placeText(floorText, roomName)}
      left={star}
      control={columns === 1 && star}
    />
  );
}

export function SceneCardSkeleton({ columns = 1 }: Pick<Props, 'columns'>) {
  return <ItemSkeleton columns={columns} height={sceneCardHeight[columns]} picture={columns === 2 ? 40 : 30} pictureTop={20} />;
}
