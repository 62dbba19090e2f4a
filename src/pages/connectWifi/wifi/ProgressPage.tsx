/*
 * Draws the shared screen of both connecting flows: a Wi-Fi emblem on a blue sky with up to three
 * status lines below it. It keeps no progress of its own; the caller passes a new triple and each
 * line picks its text, icon and colour from its number. Positions come from the height of the
 * screen, so the emblem and the lines keep their distance on tall and short phones.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { PanelHills } from '../../../components/art/PanelHills';
import { Header } from '../../../components/page/header';
import { Text } from '../../../components/Text';
import { useStatusBar } from '../../../components/page/useStatusBar';
import { useWithoutVoiceButton } from '../../../components/voice/voiceButton';
import { Colors, ColorsLight } from '../../../config/palettes';
import { Animated, useReducedMotion } from '../../../native/screen/motion';
import { deviceHeight } from '../../../native/screen/screen';

/** The state of each line: 0 waiting, 1 under way, 2 done. */
export type Progress = readonly [number, number, number];

/**
 * One full turn in three seconds. Linear timing keeps the speed even where one turn runs into the
 * next.
 */
const turning = {
  animationName: { from: { transform: [{ rotate: '0deg' }] }, to: { transform: [{ rotate: '360deg' }] } },
  animationDuration: 3000,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
} as const;

interface Props {
  /**
   * Matched to `lines` by position: the first number belongs to the first pair of texts.
   */
  progress: Progress;
  /** The texts of each line while it is under way, and when it is done. */
  lines: [underway: string, done: string][];
}

/** Shows the progress of a device that joins the network. */
export function ProgressPage({ progress, lines }: Props) {
  useStatusBar('light');
  useWithoutVoiceButton();
  // With reduced motion the icon of a line under way stands still; text and colour still tell the
  // state.
  const reduced = useReducedMotion();
  return (
    <View style={styles.page}>
      <LinearGradient colors={['#2650D7', '#3D83FF', '#FFFFFF']} locations={[0, 0.52, 1]} style={styles.sky}>
        <PanelHills />
        <LinearGradient colors={['#FFFFFF00', '#FFFFFF']} style={styles.haze} />
        <View style={[styles.disc, styles.wide]} />
        <View style={[styles.disc, styles.middle]} />
        <View style={[styles.disc, styles.inner]}>
          <Icon name="wifi" size={84} color={ColorsLight.blue} />
        </View>
      </LinearGradient>
      <Header transparent tint={ColorsLight.white} />
      <View style={styles.lines} accessibilityLiveRegion="polite">
        <Text kind="dialog" bold color={Colors.newBtnBlueBg} style={styles.title}>
          正在为设备配置网络…
        </Text>
        {lines.map(([underway, done], index) => {
          const status = progress[index];
          // A waiting line takes no room at all. For [2, 1, 0] the first line shows its done text
          // with a check, the second turns, and the third is missing.
          if (!status) return null;
          const color = status === 2 ? Colors.newBtnBlueBg : '#646566';
          // The done text is the key, so it has to differ between the lines.
          return (
            <View key={done} style={styles.line}>
              <Animated.View style={status === 1 && !reduced && turning}>
                <Icon
                  name={status === 2 ? 'check_circle' : 'progress_activity'}
                  filled={status === 2}
                  size={20}
                  color={color}
                />
              </Animated.View>
              <Text color={color}>{status === 2 ? done : underway}</Text>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/**
 * Height of the point that all three discs share as their centre.
 */
const middle = deviceHeight * 0.325;
/**
 * Subtracting the radius from `middle` keeps the discs concentric. On a screen 800 high `middle`
 * is 260: the disc of radius 131 starts at 129, the one of 65 at 195, and both are centred at 260.
 * Sideways, the sky's `alignItems` centres them.
 */
const disc = (radius: number, opacity: number) => ({
  top: middle - radius,
  width: 2 * radius,
  height: 2 * radius,
  borderRadius: radius,
  backgroundColor: `rgba(255,255,255,${opacity})`,
});

/**
 * The sky ends at 0.67 of the height and the lines start at 0.7, so the texts stand on the plain
 * page background.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: ColorsLight.themeBg },
  sky: { position: 'absolute', top: 0, left: 0, right: 0, height: deviceHeight * 0.67, alignItems: 'center' },
  haze: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 120 },
  disc: { position: 'absolute', alignItems: 'center', justifyContent: 'center' },
  wide: disc(131, 0.12),
  middle: disc(98, 0.14),
  inner: disc(65, 0.94),
  lines: { position: 'absolute', top: deviceHeight * 0.7, left: 0, right: 0, alignItems: 'center' },
  title: { marginBottom: 8 },
  // As wide as the longest text, so that the icons stand in one column.
  line: { width: 168, height: 32, flexDirection: 'row', alignItems: 'center', gap: 10 },
});
