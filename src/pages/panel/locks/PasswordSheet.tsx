/*
 * Lists the codes of a keypad with their names and creation times, and offers to add or delete
 * one. It holds no state: the lock page passes in the codes and the loading status, and presses go
 * back to it through callbacks. Confirming, deleting and reloading are thus left to the caller,
 * and a deleted row goes when the caller passes a new list.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { RowView } from '../../../components/form/Rows';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import type { AnswerStatus } from '../../../components/loading/useAnswer';
import { Sheet } from '../../../components/Sheet';
import { Figure, Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import type { Id } from '../../../contract/call';
import type { DoorPasswordEntry } from '../../../contract/device/doors';
import { useTheme } from '../../../store/hooks';
import formatTime from '../../../utils/timeLabels';

interface Props {
  status: AnswerStatus;
  reason?: string;
  onRetry?: () => void;
  /**
   * The `id` of an entry is the React key of its row, so it has to be unique in the list.
   */
  passwords: DoorPasswordEntry[];
  onAdd: () => void;
  /**
   * The name is passed along for the question that the caller asks; an entry without one gives an
   * empty text.
   */
  onDelete: (id: Id, name: string) => void;
  onClose: () => void;
}

/** The codes of a lock's keypad, by their names. */
export function PasswordSheet({ status, reason, onRetry, passwords, onAdd, onDelete, onClose }: Props) {
  const { colors, tones } = useTheme();
  // The number before a name is its place in the list, so later codes move up after a deletion. An
  // entry without a creation time gets no time label. The hit slop widens the 22 wide delete icon
  // to at least 46 for touches.
  return (
    <Sheet tall title="密码管理" done="新增" onDone={onAdd} onClose={onClose}>
      <AnswerArea status={status} reason={reason} height={240} onRetry={onRetry}>
        {passwords.map(({ id, name, createTime }, index) => (
          <RowView key={id} style={styles.row}>
            <Figure size={18} color={tones.second} style={styles.number}>
              {index + 1}
            </Figure>
            <View style={styles.texts}>
              <Text kind="row" bold numberOfLines={1}>
                {name}
              </Text>
              <Text kind="caption" color={tones.second}>
                {createTime && formatTime(createTime)}
              </Text>
            </View>
            <Touchable label={`删除 ${name ?? ''}`} onPress={() => onDelete(id, name ?? '')} hitSlop={12}>
              <Icon name="delete" size={22} color={colors.red} />
            </Touchable>
          </RowView>
        ))}
        {!passwords.length && (
          <Text center color={tones.second} style={styles.none}>
            暂无密码
          </Text>
        )}
      </AnswerArea>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  row: { minHeight: 64, gap: 12 },
  number: { minWidth: 20 },
  texts: { flex: 1, gap: 2 },
  none: { marginTop: 96 },
});
