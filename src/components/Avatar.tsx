import { StyleSheet, View } from 'react-native';
import { ImagesLight } from '../config/images';
import { Picture } from '../native/Picture';
import { useTheme } from '../store/hooks';
import { Icon } from './art/Icon';

interface Props {
  uri?: string;
  size: number;
  opacity?: number;
}

/** A person's photo, or the sign of one. */
export function Avatar({ uri, size, opacity }: Props) {
  const { colors, tones } = useTheme();
  const round = { width: size, height: size, borderRadius: size / 2 };
  return (
    <View style={[styles.avatar, round, { backgroundColor: tones.quiet }]}>
      {uri ? (
        <Picture uri={uri} standIn={ImagesLight.default} size={size} opacity={opacity} />
      ) : (
        <Icon name="person" size={size * 0.6} filled color={colors.white} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  avatar: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
