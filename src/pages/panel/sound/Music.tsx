/*
 * Shows the panel of a music player: the song on a turning record, the loudspeakers, the volume
 * and the keys. The `player` spec says how the cloud's fields become state and back, and
 * `usePanel` holds that state and sends the player's commands. Loudspeakers are devices of their
 * own, so a chip sends its command to the loudspeaker's id. When the cloud accepts, the chip
 * reports back and the new status is written into the panel's state, which draws the chip again.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { flag, list, text, whole } from '../../../components/panel/fields';
import { PowerPanel } from '../../../components/panel/PowerPanel';
import { Reported } from '../../../components/panel/Reported';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { space } from '../../../config/look';
import { Colors } from '../../../config/palettes';
import type { Id } from '../../../contract/call';
import { airy, BottomSafeMargin, deviceHeight, deviceWidth, isNarrow } from '../../../native/screen/screen';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { sameId } from '../../../utils/ids';
import { isSet, parseJson, plainText } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';
import { PlayKeys } from './PlayKeys';
import { Record } from './Record';
import { VolumeRow } from './VolumeRow';

interface Speaker {
  deviceId: Id;
  name?: string;
  /**
   * May be a number or text, so it is read through `isSet` and not compared directly.
   */
  status?: Id;
}

interface Player {
  plays: boolean;
  volume: number;
  name: string;
  /**
   * Index into `modes`, counted from 0. The mode key adds one and wraps around: after 3 comes (3 +
   * 1) % 4 = 0.
   */
  mode: number;
  /**
   * 2 is shown as Bluetooth and other values as local. The key swaps the two with `(now % 2) + 1`,
   * so 1 becomes 2 and 2 becomes 1.
   */
  source: number;
  speakers: Speaker[];
}

/**
 * Reading and writing differ for `plays`: it is read as a flag from `runningStatus` but written as
 * 1 for play and 2 for pause, not 0. The initial values give the page something to draw before a
 * status is known, such as volume 50 and mode 1.
 */
const player: PanelSpec<Player> = {
  fields: {
    plays: { ...flag('runningStatus'), write: (plays) => (plays ? 1 : 2) },
    volume: whole('volume', { initial: 50, min: 0, max: 100 }),
    name: text('name'),
    mode: whole('mode', { initial: 1 }),
    source: whole('source', { initial: 1 }),
    speakers: list('loudspeakers'),
  },
  // `deviceStatus` holds JSON as text. The empty object is the fallback, so the fields then keep
  // their initial values.
  seed: ({ deviceStatus }) => parseJson(deviceStatus, {}),
};

/**
 * The position in this list is the number that the cloud knows, so a new order would give the
 * modes wrong names.
 */
const modes: { text: string; icon: IconName }[] = [
  { text: '顺序', icon: 'playlist_play' },
  { text: '循环', icon: 'repeat' },
  { text: '单曲', icon: 'repeat_one' },
  { text: '随机', icon: 'shuffle' },
];

/**
 * Shared by the play key and the chips that are on: both are white, and their icons take this
 * color to stand out.
 */
const ink = '#4443C4';

/** Plays music, and switches the loudspeakers through which it is heard. */
export default function Music() {
  const panel = usePanel(player);
  const { state, send, turn } = panel;
  const { speakerId, statusCallBack } = useParams<'Music'>();
  const { isOpen } = useNavigation();
  // Runs after the cloud has accepted the switch. It replaces one entry of the list and keeps the
  // others, matching with `sameId` because ids may differ in type.
  const switched = ({ deviceId }: Speaker, status: 0 | 1) => {
    // The update works on the state of that moment, so chips whose answers arrive close together
    // do not undo each other.
    panel.set(({ speakers = [] }) => ({
      speakers: speakers.map((each) => (sameId(each.deviceId, deviceId) ? { ...each, status } : each)),
    }));
    // Tells the panel of the loudspeaker from which this player was opened.
    if (sameId(deviceId, speakerId)) statusCallBack?.(status);
  };
  // A number outside the list, such as 7, is shown as repeat instead of breaking the page.
  const mode = modes[state.mode] ?? modes[1];

  const step = async (by: -1 | 1) => {
    // The song keys have their own code, 1 for back and 2 for forward, which differs from the -1
    // and 1 that `PlayKeys` passes.
    const isDone = await send({ number: by < 0 ? 1 : 2 });
    // The answer may come after the user has left, and a message about the song would then appear
    // over another page.
    if (isDone && isOpen()) Toast.show(by < 0 ? '上一首' : '下一首');
  };
  return (
    <PowerPanel panel={panel} hue="violet" status={1}>
      <ScrollView contentContainerStyle={styles.page}>
        <Reported style={styles.song}>
          <Text kind="page" bold center numberOfLines={2} color={Colors.white} style={styles.name}>
            {state.name}
          </Text>
          <View style={styles.record}>
            <Record size={airy(deviceWidth / 2)} turns={state.plays} isNight />
          </View>
        </Reported>
        {state.speakers.length > 0 && (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            style={styles.row}
            contentContainerStyle={styles.speakers}
          >
            {state.speakers.map((speaker) => (
              <SpeakerChip
                key={speaker.deviceId}
                speaker={speaker}
                onSwitched={(status) => switched(speaker, status)}
              />
            ))}
          </ScrollView>
        )}
        <VolumeRow panel={panel} max={100} step={10} lines={['#FFFFFF', '#8E8EED']} />
        <View style={styles.keys}>
          <Touchable
            label={`播放模式 ${mode.text}`}
            onPress={() => turn('mode', (now) => (now + 1) % modes.length)}
            style={styles.side}
          >
            <Icon name={mode.icon} size={24} color={Colors.white} />
            <Text kind="extra" color={Colors.white}>
              {mode.text}
            </Text>
          </Touchable>
          <PlayKeys
            plays={state.plays}
            onPlay={() => void send({ plays: !state.plays })}
            onStep={(by) => void step(by)}
            pageColor={ink}
          />
          <Touchable onPress={() => turn('source', (now) => (now % 2) + 1)} style={styles.side}>
            <View style={styles.source}>
              <Text bold color={Colors.white}>
                {state.source === 2 ? '蓝牙' : '本地'}
              </Text>
            </View>
          </Touchable>
        </View>
      </ScrollView>
    </PowerPanel>
  );
}

/**
 * Not the panel's `send`, which addresses the player: this one takes the id of the device to
 * command. It is made once and shared by the chips.
 */
const switchSpeaker = sendCommand();

interface ChipProps {
  speaker: Speaker;
  /**
   * Called after the cloud has accepted the new status, not at the tap.
   */
  onSwitched: (status: 0 | 1) => void;
}

function SpeakerChip({ speaker, onSwitched }: ChipProps) {
  /** The state that was asked for, until the cloud answers. */
  const [asked, setAsked] = useState<0 | 1>();
  // `??` and not `||`: a request to switch off is 0, which has to win over the old status.
  const isOn = isSet(asked ?? speaker.status);
  const toggle = async () => {
    const status = isOn ? 0 : 1;
    // Shows the wanted state at once and disables the chip, so a second tap cannot start another
    // command before the answer.
    setAsked(status);
    const { ok } = await switchSpeaker(speaker.deviceId, { status });
    // Stored before `asked` is cleared, so that the chip does not flash back to its old state. If
    // the cloud refuses, nothing is stored and clearing `asked` brings the old state back.
    if (ok) onSwitched(status);
    setAsked(undefined);
  };
  return (
    <Touchable
      accessibilityRole="switch"
      accessibilityState={{ checked: isOn }}
      disabled={asked !== undefined}
      onPress={() => void toggle()}
      style={[styles.chip, isOn && styles.chipOn]}
    >
      <Icon name="speaker" size={26} color={isOn ? ink : Colors.white} />
      <Text kind="caption" bold={isOn} numberOfLines={1} color={isOn ? ink : Colors.white}>
        {plainText(speaker.name)}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  page: {
    flexGrow: 1,
    justifyContent: 'space-evenly',
    gap: 16,
    // Within the thumb's reach.
    paddingBottom: Math.max(BottomSafeMargin, deviceHeight * 0.1),
  },
  song: { alignItems: 'center', gap: 20 },
  record: { borderRadius: deviceWidth, boxShadow: '0 16px 60px rgba(20,18,80,0.4)' },
  name: { paddingHorizontal: 32 },
  row: { flexGrow: 0 },
  speakers: { gap: 12, paddingHorizontal: space.page },
  chip: {
    width: deviceWidth / 5,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 4,
    borderWidth: 1.5,
    borderRadius: 12,
    borderColor: 'rgba(255,255,255,0.7)',
  },
  chipOn: { backgroundColor: Colors.white, borderColor: Colors.white },
  keys: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.page - 4,
  },
  side: { flexShrink: 1, width: 64, height: 64, alignItems: 'center', justifyContent: 'center', gap: 4 },
  source: {
    height: 36,
    justifyContent: 'center',
    paddingHorizontal: isNarrow ? 8 : 14,
    borderRadius: 18,
    backgroundColor: 'rgba(255,255,255,0.16)',
  },
});
