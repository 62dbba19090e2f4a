import { useEffect, useEffectEvent, useState, useSyncExternalStore } from 'react';
import { lanClient, type LanRow, type ListTag } from '../../network/lan';
import { Alert, Toast } from '../../utils/overlays';

export const useLanState = () =>
  useSyncExternalStore(lanClient.onState, lanClient.getState, lanClient.getState);

/** Asks the local gateway for a list about a room, a gateway or the house. `rows` is undefined until it answers. */
export function useLanList<Tag extends ListTag>(tag: Tag, of?: string) {
  const [rows, setRows] = useState<LanRow<Tag>[]>();
  const load = () => {
    if (!lanClient.ask(tag, of)) Toast.show('获取数据出错，请检查TCP连接');
  };
  const take = useEffectEvent((answer: LanRow<Tag>[] | undefined) => {
    if (answer) setRows(answer);
    // Only the two lists that lead to devices tell of a broken answer.
    else if (tag === 'wlist' || tag === 'dlist') void Alert.tell('列表数据出错', '确定');
  });
  const open = useEffectEvent(load);
  useEffect(() => {
    const stop = lanClient.onList(tag, of, (answer) => take(answer));
    open();
    return stop;
  }, [tag, of]);
  return { rows, load };
}
