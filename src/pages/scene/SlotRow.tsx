/*
 * Draws one slot of a scene template as a row that can be swiped to delete it. `SlotRow` supplies
 * the swipe action, and `SlotBody` draws the content and takes the tap. Whether the slot has a
 * device decides the look: without one the picture is grey and the kind of device stands in place
 * of a name.
 */
import { StyleSheet, View } from 'react-native';
import { ItemPicture } from '../../components/art/ItemPicture';
import { SwipeRow, useRowActions } from '../../components/cards/SwipeRow';
import { NameAndPlace } from '../../components/NameAndPlace';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import type { Slot } from './templateSlots';

interface Props {
  slot: Slot;
  /** Undefined while the slot has no device. */
  onPress?: () => void;
  /**
   * Offered for an empty slot, too, since the swipe action does not depend on the device.
   */
  onRemove: () => void;
}

/** A slot of a recommended scene: its device and what that does, or the kind of device that is missing. */
export function SlotRow({ slot, onPress, onRemove }: Props) {
  return (
    <SwipeRow width={90} actions={[{ text: '删除', danger: true, onPress: onRemove }]}>
      <SlotBody slot={slot} onPress={onPress} />
    </SwipeRow>
  );
}

/**
 * `useRowActions` is called here, in a component rendered inside `SwipeRow`, and its props are
 * spread after `onPress`, so they would win over a prop of the same name.
 */
function SlotBody({ slot: { picture, kind, device }, onPress }: Omit<Props, 'onRemove'>) {
  const { colors, tones } = useTheme();
  // An empty slot gets two empty texts, and `trim` removes the space left between them. With a
  // device, '延迟5秒' and '打开' become '延迟5秒 打开'.
  const { conditionValue = '', conditionTitle = '' } = device ?? {};
  return (
    <Touchable
      disabled={!onPress}
      onPress={onPress}
      {...useRowActions()}
      style={[styles.row, { backgroundColor: colors.themeBg }]}
    >
      <ItemPicture uri={picture} size={36} grey={!device} />
      <View style={[styles.body, { borderColor: tones.line }]}>
        <NameAndPlace
          name={device ? device.name : kind}
          place={device?.place}
          bold={Boolean(device)}
          color={device ? undefined : tones.second}
        />
        <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.action}>
          {`${conditionValue} ${conditionTitle}`.trim()}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * The bottom border belongs to the body and not to the row, so the dividing line starts to the
 * right of the picture.
 */
const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: space.page },
  body: { flex: 1, minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 8, borderBottomWidth: 1 },
  action: { maxWidth: '50%' },
});
