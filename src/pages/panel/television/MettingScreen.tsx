/*
 * Controls a conference display and its camera. Power, volume and brightness are fields of the
 * panel, read from its state and sent through `send`. Camera motions have no field: pressing a key
 * starts one with `move`, releasing it calls `stop`, and `look` lets the picture follow the key
 * meanwhile. Each start therefore needs its stop, which is why a failed stop is repeated.
 */
import { useRef, useState, type ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../../components/page/ScrollArea';
import { Card } from '../../../components/Card';
import { HeldKey } from '../../../components/HeldKey';
import { useKeyColors } from '../../../components/keypad/Keypad';
import { RingKeys } from '../../../components/keypad/RingKeys';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { flag, whole } from '../../../components/panel/fields';
import { LevelControl, levelOf } from '../../../components/panel/LevelControl';
import { Panel } from '../../../components/panel/Panel';
import { LevelRow } from '../../../components/panel/readings';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { radius, space } from '../../../config/look';
import { useLowerEdge } from '../../../native/screen/lowerEdge';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';
import { CameraPicture, DisplayPicture } from './meetingPictures';

/**
 * Holds no camera values, since its motions are sent but not read back here.
 */
interface Display {
  on: boolean;
  volume: number;
  light: number;
}

const display: PanelSpec<Display> = {
  fields: { on: flag('status'), volume: whole('volume'), light: whole('light') },
  unreadable: '网络错误',
};

/**
 * The names are also those of the fields, and `as const` keeps them narrow enough to index `known`
 * and to pass to `levelOf`.
 */
const levels = [
  { name: 'volume', label: '音量' },
  { name: 'light', label: '亮度' },
] as const;

/** The value that stops each motion of the camera. */
const stops = { cameraMove: 4, zoomMove: 2 };
/**
 * Taken from the keys of `stops`, so a motion without a stop value cannot be passed to `move` or
 * `stop`.
 */
type Motion = keyof typeof stops;

/**
 * The picture at rest. `move` lays its change over this, so a turn to the left gives x -1, y 0 and
 * zoom 1.
 */
const still = { x: 0, y: 0, zoom: 1 };
/** The ring's keys, counterclockwise from the top: what each one sends, and where the camera in the picture turns. */
const turns = [
  { way: 0, y: -1 },
  { way: 2, x: -1 },
  { way: 1, y: 1 },
  { way: 3, x: 1 },
];
/**
 * `label` is split off when the keys are drawn; `way` goes to the camera and `zoom` scales the
 * picture.
 */
const zooms = [
  { way: 0, label: '放大', zoom: 1.2 },
  { way: 1, label: '缩小', zoom: 0.8 },
];

/** A conference display with a camera, which can also be moved while the display is off. */
export default function MettingScreen() {
  const panel = usePanel(display);
  const { state, known, send } = panel;
  const { tones } = useTheme();
  const keyColors = useKeyColors(true);
  const edge = useLowerEdge();
  // Follows the keys, not the answers of the cloud, so the picture moves at once and also when a
  // command fails.
  const [look, setLook] = useState(still);
  // Counts the presses. It is a ref because `stop` must read the newest count after waiting, and a
  // change needs no render.
  const holds = useRef(0);

  // Only `way` is sent; the rest moves the picture. The second key of the ring uses `turns[1]`,
  // sends `cameraMove: 2` and sets x to -1. The look is replaced rather than merged, so nothing of
  // an earlier motion remains.
  const move = (motion: Motion, { way, ...towards }: { way: number } & Partial<typeof still>) => {
    holds.current++;
    setLook({ ...still, ...towards });
    void send({ [motion]: way });
  };
  const stop = async (motion: Motion) => {
    // Noted before the wait. If the count was 3 here and a new press made it 4 while the stop was
    // under way, the second try is dropped, since it could halt the motion just started.
    const hold = holds.current;
    setLook(still);
    // Gives `{ cameraMove: 4 }` or `{ zoomMove: 2 }`.
    const command = { [motion]: stops[motion] };
    // The key is released, so the camera must stop: a failed stop is tried once more.
    if (!(await send(command)) && hold === holds.current) void send(command);
  };

  return (
    <Panel panel={panel} surface="header">
      <ScrollArea contentContainerStyle={[styles.page, { paddingBottom: edge + 16 }]}>
        <DisplayPicture on={state.on} />
        <Card style={styles.power}>
          <BigSwitch look="blue" on={state.on} onPress={() => void send({ on: !state.on })} />
        </Card>
        <Card style={styles.levels}>
          {levels.map(({ name, label }) => (
            <LevelRow key={name} title={label} value={known[name]} unit="%">
              <LevelControl
                label={label}
                off={!state.on}
                refuse={state.on ? undefined : () => Toast.show('设备未开启')}
                {...levelOf(panel, name)}
              />
            </LevelRow>
          ))}
        </Card>
        <CameraPicture {...look} />
        <View style={styles.camera}>
          <View style={styles.column}>
            {zooms.map(({ label, ...zoom }) => (
              <CameraKey
                key={label}
                label={label}
                onPress={() => move('zoomMove', zoom)}
                onRelease={() => void stop('zoomMove')}
              />
            ))}
          </View>
          <View style={[styles.ring, tones.card, tones.hairline]}>
            <RingKeys
              size={138}
              ok="none"
              colors={keyColors}
              onPress={(key) => move('cameraMove', turns[key - 1])}
              onRelease={() => void stop('cameraMove')}
            />
          </View>
          <View style={styles.column}>
            {[1, 2].map((preSetPos) => (
              <CameraKey
                key={preSetPos}
                label={`预设 ${preSetPos}`}
                onPress={() => void send({ preSetPos })}
              />
            ))}
          </View>
        </View>
      </ScrollArea>
    </Panel>
  );
}

/**
 * A round key beside the ring. The zoom keys pass `onRelease` to end their motion, whereas the
 * keys 预设 1 and 2 leave it out and send a single command when pressed.
 */
function CameraKey(key: Pick<ComponentProps<typeof HeldKey>, 'label' | 'onPress' | 'onRelease'>) {
  const { colors, tones } = useTheme();
  const { face } = useKeyColors(true);
  // Set by `HeldKey` and used only for the colour, so the key lights up while it is held, whatever
  // becomes of the command.
  const [isHeld, setHeld] = useState(false);
  return (
    <HeldKey
      {...key}
      onHeld={setHeld}
      style={[styles.key, tones.card, tones.hairline, { backgroundColor: isHeld ? colors.newTheme : face }]}
    >
      <Text kind="extra">{key.label}</Text>
    </HeldKey>
  );
}

/**
 * The bottom padding of the page is missing here because it depends on the lower edge, which a
 * hook supplies during rendering.
 */
const styles = StyleSheet.create({
  page: { paddingTop: 16, gap: space.group },
  power: { alignItems: 'center', marginHorizontal: space.page, paddingVertical: 10 },
  levels: { marginHorizontal: space.page, paddingVertical: 12, gap: 4 },
  camera: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
  ring: { borderRadius: radius.round },
  column: { gap: 20 },
  key: {
    width: 76,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.round,
  },
});
