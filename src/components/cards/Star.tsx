/*
 * Flips a favorite in the cloud first and in the list's row store second, so the star fills or
 * empties only after the cloud has agreed. The row in the store is what the list redraws from; the
 * button itself keeps no state.
 */
import { callCloud } from '../../network/callCloud';
import type { Id } from '../../contract/call';
import type { FavouriteType } from '../../contract/house/home';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import type { RowStore } from '../list/rowStore';
import { Touchable } from '../Touchable';
import { useHues } from '../../store/hues';

interface Props<Row> {
  store: RowStore<Row>;
  id: Id;
  type: FavouriteType;
  name: string;
  isCollect?: boolean;
  /** Runs after the cloud accepted the change. */
  collectClick?: (isAdd: boolean) => void;
}

/** The button that makes a device, scene or automation a favorite. */
export function Star<Row extends { isCollect?: boolean }>({
  store,
  id,
  type,
  name,
  isCollect,
  collectClick,
}: Props<Row>) {
  const { tones } = useTheme();
  const hues = useHues();
  const toggle = async () => {
    // A missing flag counts as not collected, so the first press sends `isAdd: true`.
    const isAdd = !isCollect;
    const answer = await callCloud('collect', { ids: id, type, isAdd });
    // After a refusal the row stays as it was, and the caller isn't told.
    if (!answer.ok) return;
    store.update(id, (row) => ({ ...row, isCollect: isAdd }));
    collectClick?.(isAdd);
  };
  return (
    <Touchable
      label={`收藏${name}`}
      aria-pressed={Boolean(isCollect)}
      onPress={toggle}
      hitSlop={1}
      style={{ padding: 12 }}
    >
      <Icon name="star" filled={isCollect} size={18} color={isCollect ? hues.blue : tones.quiet} />
    </Touchable>
  );
}
