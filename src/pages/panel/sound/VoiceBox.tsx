/*
 * Shows a single loudspeaker with its song, its power switch and its volume, and links to the
 * player it belongs to. The spec tells `usePanel` how to read the reported fields; the page draws
 * the resulting state and sends the switch through `send`. The page of the player reports back
 * through a callback, so that this panel agrees with it on return.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { flag, text, whole } from '../../../components/panel/fields';
import { PowerPanel, PowerSwitch } from '../../../components/panel/PowerPanel';
import { Reported } from '../../../components/panel/Reported';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { Colors } from '../../../config/palettes';
import { BottomSafeMargin } from '../../../native/screen/screen';
import { useNavigation } from '../../../navigation/useNavigation';
import { parseJson } from '../../../utils/json';
import { VolumeRow } from './VolumeRow';

interface Loudspeaker {
  on: boolean;
  volume: number;
  song: string;
  playerId: string;
  playerName: string;
}

/**
 * Maps names used here to those in the report: `on` is read from `status`, and `song` from `name`.
 * The upper limit of the volume must equal the `max` given to `VolumeRow` below.
 */
const loudspeaker: PanelSpec<Loudspeaker> = {
  fields: {
    on: flag('status'),
    volume: whole('volume', { min: 0, max: 15 }),
    song: text('name'),
    playerId: text('musicDeviceId'),
    playerName: text('musicDeviceName'),
  },
  // The first values come from the JSON text in the device's own record.
  seed: ({ deviceStatus }) => parseJson(deviceStatus, {}),
  unreadable: '网络错误',
};

/** One loudspeaker of a music player. */
export default function VoiceBox() {
  const panel = usePanel(loudspeaker);
  const { state, send, set, device } = panel;
  const { push } = useNavigation();
  // The coloured panel and the switch take a number, not a boolean.
  const status = state.on ? 1 : 0;
  // Opens the page for the player, not for this loudspeaker, whose own id travels along as
  // `speakerId`.
  const openPlayer = () =>
    push('Music', {
      title: state.playerName,
      deviceData: { deviceId: state.playerId, deviceName: state.playerName, attributeTypeName: 'music' },
      speakerId: device?.deviceId,
      // Only the number 1 counts as on. This goes through `set`, as the change was made on the
      // other page and needs no command from here.
      statusCallBack: (now) => set({ on: now === 1 }),
    });
  // The player's name is a link, which is left out as long as no player id is known.
  return (
    <PowerPanel panel={panel} hue="violet" status={status}>
      <View style={styles.song}>
        <Reported>
          <Text kind="page" bold center numberOfLines={2} color={Colors.white}>
            {state.song}
          </Text>
        </Reported>
        {state.playerId !== '' && (
          <Touchable onPress={openPlayer} style={styles.player}>
            <Text kind="extra" numberOfLines={1} color={Colors.white} style={styles.name}>
              {state.playerName}
            </Text>
            <Icon name="chevron_right" size={18} color={Colors.white} />
          </Touchable>
        )}
      </View>
      <PowerSwitch hue="violet" status={status} onPress={() => void send({ on: !state.on })} />
      <View style={styles.volume}>
        <VolumeRow panel={panel} max={15} lines={['#FCB447', '#FFFFFF']} />
      </View>
    </PowerPanel>
  );
}

const styles = StyleSheet.create({
  song: { alignItems: 'center', gap: 4, paddingTop: 20, paddingHorizontal: 32 },
  player: { height: 44, maxWidth: '100%', flexDirection: 'row', alignItems: 'center' },
  name: { flexShrink: 1 },
  volume: { position: 'absolute', left: 0, right: 0, bottom: BottomSafeMargin + 56 },
});
