/*
 * Shows two windows side by side and lets a slider open each one, or both at once while they are
 * linked. A drag goes through `preview` and its release through `send`; rows and drawing share one
 * panel state, so the picture moves along with the finger. Figures shown as text come from
 * `known`, while sliders and leaves take `state`. `group` ties the panel's fields to the cloud's
 * attributes and turns a push from one window into the attribute of its side. `Casement` swings
 * one leaf by the percentage that its window is open.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { flag, text, whole } from '../../../components/panel/fields';
import { MotionPanel } from '../../../components/panel/MotionPanel';
import { LevelRow } from '../../../components/panel/readings';
import { Drawing, Reported } from '../../../components/panel/Reported';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Slider } from '../../../components/Slider';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { motion } from '../../../config/look';
import { Animated } from '../../../native/screen/motion';
import { airy, px2DP } from '../../../native/screen/screen';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { sameId } from '../../../utils/ids';
import type { Held } from './covers';
import { WindowView } from './WindowView';

type Side = 'left' | 'right';

interface Group extends Record<Side, number> {
  /**
   * The two ids tell `push` which side a message belongs to.
   */
  leftId: string;
  rightId: string;
  isLinked: boolean;
}

/** Counts how far the windows are open. Each of the two reports for itself, under its own id. */
const group: PanelSpec<Group> = {
  fields: {
    left: whole('leftUnwind', { min: 0, max: 100 }),
    right: whole('rightUnwind', { min: 0, max: 100 }),
    leftId: text('leftId'),
    rightId: text('rightId'),
    // A status without this attribute means that the windows are not linked.
    isLinked: { ...flag('windowIsLink'), initial: true, read: (raw) => raw === true || Number(raw) === 1 },
  },
  // A push carries one bare `unwind`, so the sender's id decides the side: 40 from the right
  // window becomes `{ rightUnwind: 40, windowIsLink: isLinked }`.
  push({ deviceId, unwind }, { leftId, rightId, isLinked }) {
    // The result is false when the id fits neither window, and the push then yields undefined.
    const position = sameId(deviceId, leftId) ? 'leftUnwind' : sameId(deviceId, rightId) && 'rightUnwind';
    // The link has to be repeated here, since `read` turns a missing attribute into false and the
    // push would otherwise unlink the windows.
    return position ? { [position]: unwind, windowIsLink: isLinked } : undefined;
  },
};

/** Milliseconds that a refused window stays where it was moved to, so that people notice it going back. */
const REFUSED = 1000;

/** Two windows that are moved as one device. */
export default function CombineWindow() {
  const panel = usePanel(group);
  const { state, known, preview, drop, send, set, device, isHeld } = panel;
  // The dash stands in for an unknown position. With both unknown the two sides are equal, so the
  // text shows one dash instead of two.
  const { left = '-', right = '-' } = known;
  const { isLinked } = state;
  const { colors, tones } = useTheme();

  const link = async () => {
    if (!device) return;
    // While the link is unknown, `state` still holds the initial true. Inverting that assumption
    // could save the wrong value, so the press calls `seek` and saves nothing.
    if (known.isLinked === undefined) return panel.seek();
    const body = { id: device.deviceId, windowIsLink: !isLinked };
    const answer = await callCloud('saveDevice', body, { spinner: true });
    // The switch changes after the cloud has accepted the new value, so a failed call leaves it as
    // it was. The body above uses the cloud's attribute name, this line the panel's field name.
    if (answer.ok) set({ isLinked: !isLinked });
  };

  const row = (side: Side, title: string) => {
    // Linked, a drag of either slider to 30 gives `{ left: 30, right: 30 }`; unlinked, the left
    // one gives `{ left: 30 }` and the right window keeps its place.
    const to = (value: number) => (isLinked ? { left: value, right: value } : { [side]: value });
    return (
      <LevelRow title={title} label="开合度" value={known[side]} unit="%">
        <Slider
          label={title}
          thumb={32}
          value={state[side]}
          onValueChange={(value) => preview(to(value))}
          onSlidingComplete={(value) => send(to(value), { stays: REFUSED })}
          onCancel={drop}
        />
        <View style={styles.ends}>
          <Text color={tones.second} style={styles.end}>
            全关
          </Text>
          <Text color={tones.second} style={styles.end}>
            全开
          </Text>
        </View>
      </LevelRow>
    );
  };
  const line = <View style={[styles.line, { backgroundColor: isLinked ? tones.link : tones.quiet }]} />;

  return (
    <MotionPanel
      panel={panel}
      type={2}
      debug={false}
      stage={
        <>
          <Drawing style={styles.windows}>
            {(['left', 'right'] as const).map((side) => (
              <View key={side}>
                <Casement side={side} open={state[side]} isHeld={isHeld} />
              </View>
            ))}
          </Drawing>
          <Reported style={styles.words}>
            <Text>{left === right ? `打开${left}%` : `左窗打开${left}%    右窗打开${right}%`}</Text>
          </Reported>
        </>
      }
    >
      {row('left', '左窗')}
      <View style={styles.link}>
        {line}
        <Touchable
          label="联动"
          accessibilityRole="switch"
          accessibilityState={{ checked: isLinked }}
          onPress={link}
          style={[styles.disc, { backgroundColor: isLinked ? colors.themeButton : tones.well }]}
        >
          <Icon
            name={isLinked ? 'link' : 'link_off'}
            size={22}
            color={isLinked ? colors.white : tones.quiet}
          />
        </Touchable>
        {line}
      </View>
      {row('right', '右窗')}
    </MotionPanel>
  );
}

/**
 * The panes are translucent so that the view behind them shows through. `as const` keeps each
 * color list a fixed pair, which the gradient's types ask for.
 */
const glass = {
  light: {
    colors: ['rgba(255,255,255,0.74)', 'rgba(255,255,255,0.46)'],
    frame: '#FFFFFF',
    groove: '#DFE1E6',
    handle: '#8A96AE',
  },
  dark: {
    colors: ['rgba(255,255,255,0.2)', 'rgba(255,255,255,0.13)'],
    frame: '#C9D0DD',
    groove: '#B0B8C8',
    handle: '#5D6780',
  },
} as const;

/** A window that opens towards the room. */
function Casement({ side, open, isHeld }: Held & { side: Side; open: number }) {
  const { isDark } = useTheme();
  const { colors, frame, groove, handle } = glass[isDark ? 'dark' : 'light'];
  // Fully open is 84 degrees and half open 42. At 90 the leaf would be seen edge-on and vanish.
  const degrees = open * 0.84;
  // The side decides hinge, sign of the turn, direction of the shine and place of the handle.
  // These must change together: the opposite signs are what make both free edges swing towards the
  // viewer.
  const isLeft = side === 'left';
  return (
    <WindowView
      shape="casement"
      mirrored={!isLeft}
      front={
        <Animated.View
          style={[
            styles.leaf,
            {
              borderColor: frame,
              transformOrigin: side,
              transform: [{ perspective: 986 }, { rotateY: `${isLeft ? -degrees : degrees}deg` }],
              transitionProperty: 'transform',
              transitionDuration: isHeld ? 0 : motion.follow,
            },
          ]}
        >
          <LinearGradient
            colors={colors}
            start={{ x: isLeft ? 0 : 1, y: 0 }}
            end={{ x: isLeft ? 1 : 0, y: 0 }}
            style={StyleSheet.absoluteFill}
          />
          <View style={[styles.groove, { borderColor: groove }]} />
          <View style={[styles.handle, { [isLeft ? 'right' : 'left']: -2, backgroundColor: handle }]} />
        </Animated.View>
      }
    />
  );
}

/**
 * The height of `windows` repeats what WindowView gives a casement: px2DP(160), plus 4 and another
 * 4 where a rail would be. A change to that shape has to be made here too.
 */
const styles = StyleSheet.create({
  windows: { flexDirection: 'row', gap: 20, height: px2DP(160) + 8, flexShrink: 1 },
  words: { marginTop: airy(20) },
  ends: { flexDirection: 'row', justifyContent: 'space-between', marginTop: -4, marginBottom: airy(12) },
  end: { fontSize: 13 },
  link: { alignItems: 'center', gap: 3, marginTop: -10 },
  line: { width: 2, height: airy(12), borderRadius: 1 },
  disc: { width: 36, height: 36, borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  leaf: { position: 'absolute', top: -1, bottom: -1, left: -1, right: -1, borderWidth: 6, borderRadius: 2 },
  groove: { position: 'absolute', top: -3.5, bottom: -3.5, left: -3.5, right: -3.5, borderWidth: 1 },
  handle: { position: 'absolute', top: '50%', marginTop: -12, width: 5, height: 24, borderRadius: 2.5 },
});
