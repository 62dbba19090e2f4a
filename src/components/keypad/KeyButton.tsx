import { StyleSheet } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Icon } from '../art/Icon';
import { Figure, Text } from '../Text';
import { Touchable } from '../Touchable';
import type { Key } from './keypads';

export interface KeyColors {
  face: string;
  sign: string;
  /** Colors of a ring's middle: the disc, the light on it, and its text. */
  centre: string;
  light?: string;
  ok?: string;
  /** The color of the main key's symbol. Without it, the whole key is blue. */
  main?: string;
}

interface Props extends Pick<Key, 'text' | 'icon' | 'isMain' | 'isFaint' | 'isChoice'> {
  isLarge?: boolean;
  colors: KeyColors;
  onPress: () => void;
}

/** Texts of four characters are broken into two lines. */
const fourSigns = /^([\u4e00-\u9fff]{2})([\u4e00-\u9fff]{2})$/;

/** A key of a remote. It fills its parent. */
export function KeyButton({ text, icon, isMain, isFaint, isChoice, isLarge, colors: own, onPress }: Props) {
  const { colors, tones } = useTheme();
  const color = isFaint ? tones.second : isMain ? (own.main ?? colors.white) : own.sign;
  return (
    <Touchable
      label={text || (isChoice ? '请选择' : undefined)}
      onPress={onPress}
      style={[
        styles.key,
        isChoice && styles.choice,
        { backgroundColor: isMain && !own.main ? colors.themeButton : own.face },
      ]}
    >
      {icon ? (
        <Icon name={icon} size={isLarge ? 44 : 26} color={color} />
      ) : /^\d{1,3}$/.test(text) ? (
        <Figure size={isLarge ? 24 : 20} color={color}>
          {text}
        </Figure>
      ) : (
        <Text
          kind={isLarge ? (isChoice ? 'row' : 'dialog') : 'extra'}
          bold={!isFaint}
          center
          numberOfLines={isChoice ? 1 : 2}
          color={color}
          style={styles.word}
        >
          {isChoice ? text : text.replace(fourSigns, '$1\n$2')}
        </Text>
      )}
      {isChoice && <Icon name="keyboard_arrow_down" size={18} color={tones.quiet} />}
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
  choice: { flexDirection: 'row', gap: 4, paddingHorizontal: 16 },
  word: { flexShrink: 1 },
});
