import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Outlook } from '../../../components/art/Outlook';
import { Reported } from '../../../components/panel/Reported';
import { px2DP } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';

/** Sizes of the view, without the frame around it. */
const shapes = {
  curtain: {
    width: px2DP(311),
    height: px2DP(272),
    sun: { left: '55.6%', top: '16.5%', size: 34 },
    rail: 10,
  },
  blind: { width: px2DP(300), height: px2DP(250), sun: { left: '63%', top: '18%', size: 34 }, rail: 21 },
  casement: {
    width: px2DP(140),
    height: px2DP(160),
    sun: { left: '63.5%', top: '15.6%', size: 22 },
    rail: 0,
  },
} as const;

/** Colors of the window's frame and of the rail. */
const woods = {
  light: { frame: '#FFFFFF', bar: '#FFFFFF', rail: '#C3CCDC' },
  dark: { frame: '#3A3A3A', bar: '#D9DEE8', rail: '#6B7486' },
  white: { frame: '#FFFFFF', bar: '#FFFFFF', rail: '#E3EAF6' },
};

export function useWood(onColor?: boolean) {
  const { isDark } = useTheme();
  return woods[onColor ? 'white' : isDark ? 'dark' : 'light'];
}

interface Props {
  shape: keyof typeof shapes;
  /** On a coloured page the frame is white in both looks. */
  onColor?: boolean;
  /** Mirrors the view, and leaves the sun out. */
  mirrored?: boolean;
  /** Drawn before the view, within the frame. */
  children?: ReactNode;
  /** Drawn over both view and frame. */
  front?: ReactNode;
}

/** A window with the far hills behind it, by day or by night. It becomes lower where there is little room. */
export function WindowView({ shape, onColor, mirrored, children, front }: Props) {
  const { isDark } = useTheme();
  const { width, height, sun, rail } = shapes[shape];
  const wood = useWood(onColor);
  const frame = rail || isDark ? wood.frame : wood.rail;
  return (
    <View style={[styles.window, { width: width + 8, height: height + 4 + (rail || 4) }]}>
      {rail > 0 && (
        <Reported
          style={[
            styles.rail,
            { height: rail, borderRadius: Math.min(rail / 2, 6), backgroundColor: wood.rail },
            rail > 10 ? styles.box : styles.pole,
          ]}
        />
      )}
      <Reported style={[styles.frame, { marginTop: rail && -4, borderColor: frame }]}>
        <View aria-hidden style={[styles.view, mirrored && styles.mirrored]}>
          <Outlook sun={mirrored ? undefined : sun} />
        </View>
        {rail > 0 && <View style={[styles.bar, { backgroundColor: wood.bar }]} />}
        {children}
      </Reported>
      {front && <View style={[styles.front, { top: rail || 4 }]}>{front}</View>}
    </View>
  );
}

const styles = StyleSheet.create({
  window: { flexShrink: 1 },
  rail: { zIndex: 1 },
  pole: { marginHorizontal: -8 },
  box: { marginHorizontal: -4 },
  frame: { flex: 1, borderWidth: 4, borderRadius: 10, overflow: 'hidden' },
  view: { ...StyleSheet.absoluteFill },
  mirrored: { transform: [{ scaleX: -1 }] },
  bar: { position: 'absolute', top: 0, bottom: 0, left: '50%', width: 4, marginLeft: -2 },
  front: { position: 'absolute', left: 4, right: 4, bottom: 4, zIndex: 2 },
});
