/*
 * Draws two buttons, one that switches the deleting mode and one that adds a key. It holds no
 * state: the mode and the number of keys come from the parent, which also carries out both
 * actions.
 */
import { StyleSheet, View } from 'react-native';
import { px2DP } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { Text } from '../Text';
import { Touchable } from '../Touchable';

export interface Editing {
  /** While true, a tap on a custom key deletes it. */
  isDeleting: boolean;
  onToggleDeleting: () => void;
  onAdd: () => void;
}

interface Props extends Editing {
  /**
   * Keypad passes the length of its list of custom keys here, so empty places in that list count
   * as well.
   */
  count: number;
  most: number;
}

/** Buttons below a remote with which people add and delete custom keys. */
export function EditKeys({ isDeleting, onToggleDeleting, onAdd, count, most }: Props) {
  const { colors, tones } = useTheme();
  // At the limit the tap only explains itself: with most = 5, a count of 4 calls onAdd and a count
  // of 5 shows the toast. Keypad passes Infinity if its keypad sets no limit, and then the toast
  // does not appear.
  const add = () => (count < most ? onAdd() : Toast.show(`最多添加${most}个自定义按钮`));
  const key = [styles.key, { backgroundColor: colors.themeBg }, tones.card, tones.hairline];
  return (
    <View style={styles.row}>
      <Touchable label={isDeleting ? undefined : '删除按钮'} onPress={onToggleDeleting} style={key}>
        <Text kind={isDeleting ? 'row' : 'page'} bold>
          {isDeleting ? '完成' : '-'}
        </Text>
      </Touchable>
      <Touchable label="添加按钮" onPress={add} style={key}>
        <Text kind="page" bold>
          +
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 24, marginTop: 14 },
  key: {
    width: px2DP(104),
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
