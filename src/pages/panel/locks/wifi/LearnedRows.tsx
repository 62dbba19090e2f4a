import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowLine, Rows } from '../../../../components/form/Rows';
import { NotificationKeys } from '../../../../config/constants';
import { space } from '../../../../config/look';
import type { Id } from '../../../../contract/call';
import { useEvent } from '../../../../utils/eventBus';
import { ActionSheet, Toast } from '../../../../utils/overlays';
import { learnedBy, register, registerAll, type Learned } from './learned';
import { PassRow } from './PassList';
import type { Reader } from './readers';

interface Props {
  deviceId: Id;
  reader: Reader;
  /** Runs when the cloud's list may have changed. */
  onChanged: () => void;
  /** Returns whether the lock has deleted it. */
  remove: (learned: Learned) => Promise<boolean>;
}

/** Cards or fingers that open the door but are missing in the cloud, even after a new try to register them. */
export function LearnedRows({ deviceId, reader, onChanged, remove }: Props) {
  const [learned, setLearned] = useState<Learned[]>([]);
  const look = async () => setLearned(await learnedBy(deviceId, reader.type));
  useEvent(NotificationKeys.kLockKeysNotification, look);
  const start = useEffectEvent(async () => {
    if (await registerAll(deviceId, reader.type)) onChanged();
    await look();
  });
  useEffect(() => void start(), []);

  const choose = async (each: Learned) => {
    const actions = [
      { text: '重新登记', icon: 'sync' as const, act: () => register(each, true) },
      { text: `删除${reader.noun}`, icon: 'delete' as const, danger: true, act: () => remove(each) },
    ];
    const chosen = await ActionSheet.open({ title: each.name, items: actions });
    if (chosen === undefined || !(await actions[chosen].act())) return;
    Toast.show('操作成功');
    onChanged();
  };
  if (!learned.length) return null;
  return (
    <View style={styles.rows}>
      <Rows title="门锁已录入，尚未登记">
        {learned.map((each) => (
          <View key={each.number}>
            <RowLine />
            <PassRow name={each.name} onPress={() => void choose(each)} />
          </View>
        ))}
      </Rows>
    </View>
  );
}

const styles = StyleSheet.create({
  // Cancels the margin of the list around these rows.
  rows: { marginHorizontal: -space.page, marginBottom: space.group },
});
