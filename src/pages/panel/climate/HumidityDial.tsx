/*
 * Shows the room's humidity as a figure in a round dial, with waves that rise and fall like water
 * behind it. The text is parsed into a share of 0 to 1, which decides how far the water layer is
 * pushed down. Moving the layer with a transform lets the change glide, and the round, clipped
 * dial hides what sticks out.
 */
import { StyleSheet } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { Reported } from '../../../components/panel/Reported';
import { Figure, Text } from '../../../components/Text';
import { motion } from '../../../config/look';
import { Animated } from '../../../native/screen/motion';
import { deviceHeight, deviceWidth } from '../../../native/screen/screen';

/** Smaller on a low screen, where the controls below need the room. */
const size = Math.min(deviceWidth / 2, deviceHeight * 0.231);

/**
 * Both waves are drawn in a box of 188 by 212 and closed along its bottom. The back one comes
 * first, so the front one covers all but its crests.
 */
const [back, front] = [
  'M0 12C40 24 60 22 94 12S150 -2 188 8V212H0Z',
  'M0 18C50 6 70 8 104 18S160 26 188 16V212H0Z',
];

interface Props {
  /** In %. */
  humidity?: string;
  /** The fault that the device reports. */
  state?: string;
}

/** The humidity of the room, also drawn as the water level in the dial. */
export function HumidityDial({ humidity = '-', state }: Props) {
  // The dry share, from 0 to 1. "61" gives 0.39, so in a dial of 200 the water moves down by 188 *
  // 0.39, about 73. "-" parses to NaN and counts as 0%, which still leaves a strip of 12 at the
  // bottom.
  const dry = 1 - Math.min(Math.max(parseFloat(humidity) || 0, 0), 100) / 100;
  return (
    <Reported clear={state !== undefined && state !== '正常'} style={styles.dial}>
      <Animated.View
        aria-hidden
        style={[
          styles.water,
          {
            transform: [{ translateY: (size - 12) * dry }],
            transitionProperty: 'transform',
            transitionDuration: motion.follow,
          },
        ]}
      >
        <Svg width="100%" height="100%" viewBox="0 0 188 212" preserveAspectRatio="none">
          <Path d={back} fill="#12868F" />
          <Path d={front} fill="#16A2AC" />
        </Svg>
      </Animated.View>
      <Text color="#FFFFFF" style={styles.caption}>
        室内湿度（%RH）
      </Text>
      <Figure size={56} color="#FFFFFF">
        {humidity}
      </Figure>
      <Text bold center numberOfLines={2} color="#FFFFFF" style={styles.state}>
        {state}
      </Text>
    </Reported>
  );
}

/**
 * The water is 1.13 times as high as the dial, close to the 212 / 188 of its drawing, so the waves
 * are hardly distorted.
 */
const styles = StyleSheet.create({
  dial: {
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    overflow: 'hidden',
    backgroundColor: '#0C717A',
  },
  water: { position: 'absolute', top: 0, width: size, height: size * 1.13 },
  caption: { fontSize: size * 0.075 },
  state: { maxWidth: '70%', minHeight: 20 },
});
