/*
 * Draws a round pad with four arrow keys on its rim and OK in the middle, and reports each press
 * by number. One index, `side`, ties everything together: it picks the sign, the edge the key sits
 * on, the turn of the highlight and the number sent. The highlight follows whichever arrow is held
 * and is drawn first, so the icons and OK lie over it.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Icon } from '../art/Icon';
import { HeldKey } from '../HeldKey';
import { Text } from '../Text';
import { Touchable } from '../Touchable';
import type { KeyColors } from './KeyButton';
import type { Ring, RingSign } from './keypads';

/**
 * The order is fixed as up, left, down, right. `edges`, the rotation and the numbers given to
 * `onPress` rely on it, so signs passed in by a caller must keep it too.
 */
const arrows: RingSign[] = [
  { text: '向上', icon: 'keyboard_arrow_up' },
  { text: '向左', icon: 'chevron_left' },
  { text: '向下', icon: 'keyboard_arrow_down' },
  { text: '向右', icon: 'chevron_right' },
];
const edges = [{ top: 0 }, { left: 0 }, { bottom: 0 }, { right: 0 }];

interface Props extends Pick<Ring, 'ok' | 'signs' | 'centre'> {
  /** The diameter in points. */
  size: number;
  colors: KeyColors;
  /** 0 OK, 1 up, 2 left, 3 down, 4 right. */
  onPress: (key: number) => void;
  /** With it, a key works while it is held: from `onPress` until this. */
  onRelease?: () => void;
}

/** Four arrow keys around OK. The gaps between the arrows don't react. */
export function RingKeys({ size, centre = 0.4, ok, signs = arrows, colors, onPress, onRelease }: Props) {
  // The side being held, from 0 for up to 3 for right. Up is 0, so "none" has to be `undefined`,
  // and the check below can't be a plain truth test. There is one value for all arrows, so any
  // arrow that reports its release clears it.
  const [held, setHeld] = useState<number>();
  // OK's diameter and the margin around it. With a size of 194 and a centre of 0.4, `length` is
  // 77.6 and `from` is 58.2, and 58.2 + 77.6 + 58.2 fills the 194 again.
  const along = { length: size * centre, from: (size * (1 - centre)) / 2 };
  // The path is a quarter of the circle that points up, and each step of `held` turns it 90°
  // anticlockwise: 1 gives -90° for left, 3 gives -270° for right.
  return (
    <View style={{ width: size, height: size, borderRadius: size / 2, backgroundColor: colors.face }}>
      {held !== undefined && (
        <View
          aria-hidden
          style={[StyleSheet.absoluteFill, styles.still, { transform: [{ rotate: `${held * -90}deg` }] }]}
        >
          <Svg width={size} height={size} viewBox="0 0 100 100">
            <Path d="M50 50L14.6 14.6A50 50 0 0 1 85.4 14.6Z" fill="#25CAD2" fillOpacity={0.2} />
          </Svg>
        </View>
      )}
      {signs.map(({ text, icon }, side) => {
        // Up and down (0 and 2) are as wide as OK and as high as the margin. Left and right swap
        // the two, so the corners stay free of keys.
        const isUpright = side % 2 === 0;
        const [width, height] = isUpright ? [along.length, along.from] : [along.from, along.length];
        const place = isUpright ? { left: along.from } : { top: along.from };
        // `text` is also the React key, so the four signs need different texts.
        return (
          <HeldKey
            key={text}
            label={text}
            onHeld={(isHeld) => setHeld(isHeld ? side : undefined)}
            onPress={() => onPress(side + 1)}
            onRelease={onRelease}
            style={[styles.key, { width, height, ...edges[side], ...place }]}
          >
            <Icon name={icon} size={26} color={colors.sign} />
          </HeldKey>
        );
      })}
      <Touchable
        label="OK"
        disabled={ok !== undefined}
        aria-hidden={ok === 'none'}
        onPress={() => onPress(0)}
        style={[
          styles.key,
          {
            width: along.length,
            height: along.length,
            top: along.from,
            left: along.from,
            borderRadius: along.length / 2,
            backgroundColor: colors.centre,
          },
        ]}
      >
        {colors.light && (
          <LinearGradient
            colors={[colors.light, colors.centre]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 1 }}
            style={[StyleSheet.absoluteFill, { borderRadius: along.length / 2 }]}
          />
        )}
        {ok !== 'none' && (
          <Text kind="page" bold color={colors.ok ?? colors.sign}>
            OK
          </Text>
        )}
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  still: { pointerEvents: 'none' },
  key: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
});
