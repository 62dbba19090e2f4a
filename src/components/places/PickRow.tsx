import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { heightWith } from '../../utils/textWidth';
import { Icon } from '../art/Icon';
import { ItemPicture, type PictureUri } from '../art/ItemPicture';
import { NameAndPlace } from '../NameAndPlace';
import { Tick } from '../Tick';
import { Touchable } from '../Touchable';

/** Where the name of a row begins, and the line above it: after a tick and a picture, or one of them. */
export const PICK_NAME = 100;
export const PLAIN_NAME = 64;
export const TICK_NAME = 48;

/** Goes with it in a long list, where `start` is the place of the names and `end` what the row has behind them. */
export const pickHeight = (name: string, start: number, end = 0) =>
  heightWith(64, name, 'body', deviceWidth - 2 * space.page - start - end - 16);

interface Props {
  /** Null: it has none, and room for none. */
  picture?: PictureUri | null;
  /** Off: colour means that something is working. */
  grey?: boolean;
  name: string;
  /** After the name. */
  badge?: ReactNode;
  place?: string;
  /** Left out where a tap settles it: then there is no tick. */
  isChosen?: boolean;
  /** Another choice takes its place: the tick stands at the end, unless something else does. */
  isOnly?: boolean;
  /** It cannot be chosen, and a tap says why. */
  isLocked?: boolean;
  /** None: it cannot be chosen. */
  onPress?: () => void;
  /** At the end, with a touch area of its own. */
  right?: ReactNode;
}

/** A thing of the house that can be chosen, in a card with others. */
export function PickRow({
  picture,
  grey,
  name,
  badge,
  place,
  isChosen,
  isOnly,
  isLocked,
  onPress,
  right,
}: Props) {
  const { tones } = useTheme();
  const tick = isChosen !== undefined && <Tick on={isChosen} />;
  const isTickLast = isOnly && !right;
  return (
    <View style={styles.row}>
      <Touchable
        accessibilityRole={tick ? (isOnly ? 'radio' : 'checkbox') : 'button'}
        accessibilityState={{ checked: isChosen, disabled: isLocked || !onPress }}
        label={name}
        disabled={!onPress}
        onPress={onPress}
        style={styles.body}
      >
        {isLocked ? <Icon name="lock" size={24} color={tones.quiet} /> : !isTickLast && tick}
        {picture !== null && <ItemPicture uri={picture} size={40} grey={grey} />}
        <NameAndPlace
          name={name}
          badge={badge}
          numberOfLines={badge && !right ? 1 : undefined}
          place={place}
          color={onPress ? undefined : tones.second}
        />
        {isTickLast && tick}
      </Touchable>
      {right}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, minHeight: 64, flexDirection: 'row', alignItems: 'center' },
  body: {
    flex: 1,
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 12,
    paddingRight: 16,
  },
});
