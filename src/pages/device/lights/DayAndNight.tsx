/*
 * Lays a day scene over a night scene and fades the day in or out as `on` changes. Night is drawn
 * all the time and gets covered, so one opacity is enough for the whole change.
 */
import { StyleSheet } from 'react-native';
import { PanelHills } from '../../../components/art/PanelHills';
import { PanelShade } from '../../../components/art/PanelShade';
import { motion } from '../../../config/look';
import { Animated } from '../../../native/screen/motion';

/**
 * Exported so that the page can have the same colour as the night.
 */
export const NIGHT = '#16161E';

/** Behind something that is on or off, on a page in the colour of night. */
export function DayAndNight({ on }: { on: boolean }) {
  return (
    <>
      <PanelHills tone="night" />
      <Animated.View
        style={[
          styles.day,
          { opacity: on ? 1 : 0, transitionProperty: 'opacity', transitionDuration: motion.switch },
        ]}
      >
        <PanelShade day={{ at: [0, 0.27], dark: [0.54, 0] }} night={{ at: [0, 0.69], dark: [0.7, 0] }} />
        <PanelHills />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({ day: { ...StyleSheet.absoluteFill, backgroundColor: '#17B7AC' } });
