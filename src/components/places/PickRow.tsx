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

/** Where a row's name and the line above it start: after a check mark and a picture, or after one of them. */
export const PICK_NAME = 100;
export const PLAIN_NAME = 64;
export const TICK_NAME = 48;

/** The height of a row in a long list. `start` and `end` are the widths before and after the name. */
export const pickHeight = (name: string, start: number, end = 0) =>
  heightWith(64, name, 'body', deviceWidth - 2 * space.page - start - end - 16);

interface Props {
  /** Null leaves no room for a picture. */
  picture?: PictureUri | null;
  /** For a device that is off: color means that something is working. */
  grey?: boolean;
  name: string;
  /** Shown after the name. */
  badge?: ReactNode;
  place?: string;
  /** Undefined if a tap finishes the choice, so that there is no check mark. */
  isChosen?: boolean;
  /** Only one row can be selected. The check mark is then at the end, unless `right` is there. */
  isOnly?: boolean;
  /** The row can't be selected, and `onPress` says why. */
  isLocked?: boolean;
  /** Undefined if the row can't be selected. */
  onPress?: () => void;
  /** Shown at the end, with its own touch area. */
  right?: ReactNode;
}

/** A device or scene that can be selected, as a row in a shared card. */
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
