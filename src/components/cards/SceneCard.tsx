/*
 * Shows a scene as a row or tile and runs it through the cloud. A tap first looks at the scene's
 * device count: with devices it goes on to `runScene`, which may ask, then calls the cloud, and
 * reports success last. Without devices nothing is run. The card hands its list's row store to the
 * star.
 */
import { NotificationKeys } from '../../config/constants';
import { callCloud } from '../../network/callCloud';
import type { SceneRecord } from '../../contract/smart/scene';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { eventBus } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';
import { placeText } from '../../utils/placeText';
import { Icon } from '../art/Icon';
import type { RowStore } from '../list/rowStore';
import { Touchable } from '../Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { ItemPicture } from '../art/ItemPicture';
import { ItemCard, ItemSkeleton } from './ItemCard';
import { Star } from './Star';

/** Heights by the number of columns: a row and a tile. */
export const sceneCardHeight = { 1: 80, 2: 128 } as const;

const pictureSize = { 1: 30, 2: 40 } as const;

/** Runs a scene. If it is protected against accidental taps (`mistakeLock`), it asks first. */
export async function runScene({
  id,
  name = '',
  mistakeLock,
  intelligentCount,
}: Pick<SceneRecord, 'id'> & Partial<SceneRecord>) {
  // `Number` makes 0, "0" and null count as unlocked, and undefined becomes NaN, which is falsy
  // too, so a caller that passes only an `id` gets no question. With "1", a declined question ends
  // here, before the cloud is called.
  if (Number(mistakeLock) && !(await Alert.confirm(`确定要执行：${name}?`, '执行'))) return;
  const answer = await callCloud('updateSceneStatus', { id, status: 1 }, { spinner: true });
  if (!answer.ok) return;
  // Stands after the check of the answer, so a failed run neither emits this nor shows the toast.
  if (intelligentCount) eventBus.emit(NotificationKeys.kSmartListChangeNotification);
  Toast.show(`${name} 执行成功`);
}

interface Props {
  scene: SceneRecord;
  store: RowStore<SceneRecord>;
  /** 1 for a row, 2 for a tile. */
  columns?: 1 | 2;
  /** Runs after the cloud accepted a changed star, which the card shows already. */
  collectClick?: (isAdd: boolean) => void;
}

/** A scene: a tap runs it. */
export function SceneCard({ scene, store, columns = 1, collectClick }: Props) {
  const { tones } = useTheme();
  const isJuniorUser = useIsJuniorUser();
  const { push } = useNavigation();
  const { name = '', roomId, floor, floorText, roomName, isCollect } = scene;

  const tap = async () => {
    // The text "0" would be truthy by itself; `Number` turns it into 0, so the scene counts as
    // empty.
    if (Number(scene.deviceCount)) return runScene(scene);
    if (isJuniorUser) return Toast.show('该场景暂无设备。');
    if (await Alert.confirm('该场景暂无设备，是否去设置页面添加设备组合?', '去添加')) {
      push('DeviceCombination', { roomId, sceneId: scene.id, floor, floorText, roomName });
    }
  };
  const star = (
    <Star
      store={store}
      id={scene.id}
      type={2}
      name={name}
      isCollect={isCollect}
      collectClick={collectClick}
    />
  );
  const settings = (
    <Touchable
      label={`设置${name}`}
      onPress={() => push('SceneSetting', { title: '场景设置', sceneId: scene.id, roomId, isCollect })}
      style={{ padding: 12 }}
    >
      <Icon name="settings" size={18} color={tones.quiet} />
    </Touchable>
  );
  // `ItemCard` ignores `left` in a row. A tile therefore has the star at the left and the settings
  // at the right, while a row has the star at its end and no settings button.
  return (
    <ItemCard
      columns={columns}
      height={sceneCardHeight[columns]}
      picture={<ItemPicture uri={[scene.dayIconOn, scene.nightIconOn]} size={pictureSize[columns]} />}
      pictureTop={20}
      name={name}
      place={placeText(floorText, roomName)}
      onPress={() => void tap()}
      left={star}
      right={columns === 2 ? settings : star}
    />
  );
}

export function SceneCardSkeleton({ columns = 1 }: Pick<Props, 'columns'>) {
  return (
    <ItemSkeleton
      columns={columns}
      height={sceneCardHeight[columns]}
      picture={pictureSize[columns]}
      pictureTop={20}
    />
  );
}
