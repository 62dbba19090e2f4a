/*
 * Switches the two outputs of a music box between playing the same and playing separately, and
 * sets the active zone and the volume of each. The starting values come from the route and then
 * live in local state, so the page shows a change before the box has answered. `tell` sends each
 * change as an action with a number. Only the choice between the two ways of playing waits for the
 * answer and is taken back after a refusal.
 */
import { useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { ChoiceRow, Row, Rows, RowView, SwitchRow } from '../../../components/form/Rows';
import { Page } from '../../../components/page/Page';
import { Slider } from '../../../components/Slider';
import { Text } from '../../../components/Text';
import type { MusicAction } from '../../../contract/device/music';
import type { ChosenRoom } from '../../../navigation/routes';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { sameId } from '../../../utils/ids';
import { numberOf } from '../../../utils/json';

/**
 * The order matters: the position in this table is also the position in `volumes`. `zone` is the
 * number that is sent as the channel.
 */
const zones = [
  { zone: 1, setVolume: 'setChannelOneVolume' },
  { zone: 2, setVolume: 'setChannelTwoVolume' },
] as const;

/** A music box has two outputs, which play the same or each its own. */
export default function VXMusicBoxSubareaSetting() {
  const { deviceId = '', deviceInfo: box = {} } = useParams<'VXMusicBoxSubareaSetting'>();
  const { push } = useNavigation();
  const { tones } = useTheme();
  const [isInSync, setInSync] = useState(!sameId(box.channelSync, 0));
  // The last way of playing that the box has accepted. It is a ref because nothing is drawn from
  // it.
  const accepted = useRef(isInSync);
  const [channel, setChannel] = useState(numberOf(box.channel));
  const [volumes, setVolumes] = useState([box.channelOneVolume, box.channelTwoVolume].map(numberOf));
  /** The room shown for both outputs; it is never saved. */
  const [room, setRoom] = useState<ChosenRoom>();

  // Resolves to whether the cloud accepted the action.
  const tell = async (action: MusicAction, actionValue: number) =>
    (await callCloud('setMusicControl', { deviceId, action, actionValue })).ok;
  // After a refusal the page returns to the accepted value, not to the opposite of the pressed
  // one. If the box is in sync and the same row is pressed again, the opposite would wrongly show
  // separate zones.
  const play = async (inSync: boolean) => {
    setInSync(inSync);
    if (await tell('setChannelSync', inSync ? 1 : 0)) accepted.current = inSync;
    else setInSync(accepted.current);
  };
  // Both switches call this, so pressing either one moves on to the other zone: 1 becomes 2, and 2
  // becomes 1. Any other value becomes 1.
  const changeZone = () => {
    const next = channel === 1 ? 2 : 1;
    setChannel(next);
    void tell('setChannel', next);
  };

  return (
    <Page backTitle="通道控制" hiddenBorder scroll>
      <Rows>
        <ChoiceRow label="同步播放" on={isInSync} onPress={() => void play(true)} />
        <ChoiceRow label="分区播放" on={!isInSync} onPress={() => void play(false)} />
      </Rows>
      {!isInSync &&
        zones.map(({ zone, setVolume }, index) => (
          <Rows key={zone}>
            <SwitchRow label={`分区${zone}`} value={channel === zone} onPress={changeZone} />
            <Row
              label="位置"
              value={room && `${room.floorText}  ${room.name}`}
              placeholder="请选择"
              onPress={() => push('Setting_Room', { roomId: room?.id, callBack: setRoom })}
            />
            <RowView>
              <Text kind="row">音量</Text>
              <Slider
                label={`分区${zone}音量`}
                textOf={String}
                value={volumes[index]}
                maximumValue={10}
                onSlidingComplete={(to) => {
                  // `with` returns a copy, which React needs to notice the change. Releasing zone
                  // 2 at 7 turns [3, 5] into [3, 7].
                  setVolumes(volumes.with(index, to));
                  void tell(setVolume, to);
                }}
                style={styles.slider}
              />
              <Icon name="volume_up" size={22} color={tones.quiet} />
            </RowView>
          </Rows>
        ))}
    </Page>
  );
}

const styles = StyleSheet.create({ slider: { flex: 1, marginHorizontal: 8 } });
