import { StyleSheet } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import type { Key } from './keypads';

export interface KeyColors {
  face: string;
  sign: string;
  /** The disc in the middle of a ring, and what stands on it. */
  centre: string;
  ok?: string;
}

interface Props extends Pick<Key, 'text' | 'icon' | 'isMain'> {
  /** It can do nothing yet. */
  isFaint?: boolean;
  isLarge?: boolean;
  colors: KeyColors;
  onPress: () => void;
}

/** They stand in two lines of two. */
const fourSigns = /^([\u4e00-\u9fff]{2})([\u4e00-\u9fff]{2})$/;

/** Fills its place. */
export function KeyButton({ text, icon, isMain, isFaint, isLarge, colors: { face, sign }, onPress }: Props) {
  const { colors, tones } = useTheme();
  const color = isMain ? colors.white : isFaint ? tones.quiet : sign;
  return (
    <Touchable
      label={text}
      onPress={onPress}
      style={[styles.key, { backgroundColor: isMain ? colors.themeButton : face }]}
    >
      {icon ? (
        <Icon name={icon} size={isLarge ? 44 : 26} color={color} />
      ) : (
        <Text kind={isLarge ? 'dialog' : 'extra'} bold={!isFaint} center numberOfLines={2} color={color}>
          {text.replace(fourSigns, '$1\n$2')}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  key: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 2,
  },
});
