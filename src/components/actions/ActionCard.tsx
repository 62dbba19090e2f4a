/*
 * Draws a device as a card, with its action in a rounded button on the right. The card and the
 * button share one handler, `press`. If that is missing, the button is disabled and loses its
 * arrow, so the look always tells whether a tap does something.
 */
import { StyleSheet, View } from 'react-native';
import type { Id } from '../../contract/call';
import { useIsJuniorUser, useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { ItemPicture, type PictureUri } from '../art/ItemPicture';
import { ItemCard, ItemSkeleton } from '../cards/ItemCard';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import { placeText } from '../../utils/placeText';
import type { ActionWords } from './useEditAction';

interface Props extends ActionWords {
  picture?: PictureUri;
  name: string;
  floorText?: string;
  roomName?: string;
  /** With more than one attribute, the card opens a screen for them. */
  attributeCount?: Id;
  onPress: () => void;
}

/** A device and what it is to do. Ordinary members can open the attributes, but change nothing. */
export function ActionCard({ picture, name, floorText, roomName, attributeCount, onPress, ...words }: Props) {
  const { colors, tones } = useTheme();
  const isJuniorUser = useIsJuniorUser();
  // Without these defaults, a missing title or unit would be joined below as the word "undefined".
  const { conditionValue, conditionTitle = '', conditionUnit = '' } = words;
  // A missing count becomes NaN, which isn't above 1, so it counts as a single attribute.
  const isSeveral = Number(attributeCount) > 1;
  // An ordinary member keeps the handler with 3 attributes, since it only opens their screen, but
  // loses it with 1, where a tap would change the action.
  const press = isJuniorUser && !isSeveral ? undefined : onPress;
  return (
    <ItemCard
      columns={1}
      height={72}
      picture={<ItemPicture uri={picture} size={44} />}
      name={name}
      place={roomName && placeText(floorText, roomName)}
      onPress={press}
      control={
        <Touchable
          disabled={!press}
          onPress={press}
          hitSlop={{ top: 14, bottom: 14, right: 12 }}
          style={[styles.well, { backgroundColor: tones.well }]}
        >
          <Text kind="extra" numberOfLines={1} color={tones.second} style={styles.words}>
            {conditionValue ? `${conditionValue}  ` : ''}
            <Text kind="extra" bold color={colors.themeText}>
              {conditionTitle + conditionUnit}
            </Text>
          </Text>
          {press && (
            <View style={styles.arrow}>
              <Icon
                name={isSeveral ? 'chevron_right' : 'keyboard_arrow_down'}
                size={18}
                color={tones.quiet}
              />
            </View>
          )}
        </Touchable>
      }
    />
  );
}

/**
 * Has the height and picture size of `ActionCard`, so a list doesn't jump when the cards replace
 * it. Change both together.
 */
export const ActionSkeleton = () => <ItemSkeleton columns={1} height={72} picture={44} />;

/**
 * `maxWidth` keeps room for the device's name, and `flexShrink` lets a long text be cut off before
 * it pushes the arrow out. With 14 of `hitSlop` above and below, the button of 36 takes taps over
 * 64 of the card's 72.
 */
const styles = StyleSheet.create({
  well: {
    height: 36,
    maxWidth: '56%',
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 18,
    paddingHorizontal: 14,
    marginRight: -4,
  },
  words: { flexShrink: 1 },
  arrow: { marginLeft: 4, marginRight: -4 },
});
