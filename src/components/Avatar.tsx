/*
 * Draws a round picture of a given size and falls back to an icon when the address is missing or
 * its image reports an error.
 */
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { useTheme } from '../store/hooks';
import { Icon } from './art/Icon';

interface Props {
  uri?: string;
  size: number;
  opacity?: number;
}

/** A person's photo, or a person symbol if there is none or it fails to load. */
export function Avatar({ uri, size, opacity }: Props) {
  const { colors, tones } = useTheme();
  // Holds the address that failed instead of a flag, so a new `uri` is tried at once without any
  // reset, while the failed one isn't requested again on every render.
  const [failed, setFailed] = useState<string>();
  const square = { width: size, height: size };
  return (
    <View style={[styles.avatar, square, { borderRadius: size / 2, backgroundColor: tones.quiet }]}>
      {uri && uri !== failed ? (
        <Image source={{ uri }} onError={() => setFailed(uri)} style={[square, { opacity }]} />
      ) : (
        <Icon name="person" size={size * 0.6} filled color={colors.white} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  avatar: { overflow: 'hidden', alignItems: 'center', justifyContent: 'center' },
});
