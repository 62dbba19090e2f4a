/*
 * Edits two things that are stored in different ways. The switches are sent at once, both flags
 * together, and the local answer changes only after the service has accepted them. The chosen
 * rooms stay in local state until the save page sends them. Three answers feed the page, and their
 * loading states are merged into one. The callbacks tell the opener what has changed, so that it
 * can refresh its own copy.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Rows, SwitchRow } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import { SavePage } from '../../components/page/SavePage';
import { FloorRoomChooser, wholeHouse, type Area } from '../../components/places/FloorRoomChooser';
import { Text } from '../../components/Text';
import type { Id } from '../../contract/call';
import type { ParamsOf } from '../../navigation/routes';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { isSet, numberOf } from '../../utils/json';
import { Alert } from '../../utils/overlays';

/**
 * An opener has to give both callbacks. In the props below they are optional, since the settings
 * can also be opened without a voice page behind them.
 */
export type SettingCallbacks = Required<Omit<ParamsOf<'VoiceSetting'>, 'fromVoicePop'>>;

interface Props extends Partial<SettingCallbacks> {
  /** Whether this is a screen, which also has the wake word. Otherwise it covers the voice page. */
  isScreen?: boolean;
  onBack?: () => void;
  onSaved: () => void;
}

const wakeUpHelp = [
  '1.开启麦克风权限，并打开语音唤醒开关',
  '2.直接对着手机说:“小岫小岫”或"你好小岫"或"小岫管家"',
  '3.语音卡片弹出后，说出您想要的操作',
].join('\r\n');

/** Sets whether answers are spoken, and in which rooms commands apply. */
export function SettingsPage({ isScreen, callBack, broadCastCallBack, onBack, onSaved }: Props) {
  // The three answers are requested side by side; none waits for another.
  const settings = useAnswer('getSpeechSetting', {}, { isEdited: true });
  const stored = useAnswer('speechControllArea', {}, { isEdited: true });
  const rooms = useAnswer('roomList', { type: 3 }, { isEdited: true });
  const [chosen, setChosen] = useState<Area>();

  const answers = [settings, stored, rooms];
  // The first answer that isn't ready speaks for all three. If the settings are ready but the
  // stored area has failed, the page shows that failure. If all are ready, the settings' own
  // status is used, which is then ready too.
  const { status, reason } = answers.find((answer) => answer.status !== 'ready') ?? settings;
  // Asks again only for what failed, so answers that have already arrived stay.
  const reload = () => answers.forEach((answer) => answer.status === 'failed' && answer.reload());

  // The screen builds the name from the floor itself, so 2 becomes '2楼'; the overlay takes the
  // text from the service. The chooser's floors and the stored area both go through here, so their
  // names agree.
  const nameOf = (floor?: Id, floorText = '') => (isScreen ? `${floor}楼` : floorText);
  const { floorName: floor, floorText, areaIds } = stored.result ?? {};
  // Without a floor number the area is the whole house. String accepts a lone id as well as a
  // list: 7 gives ['7'] and '3,5' gives ['3', '5']. Without ids the list is empty, as splitting an
  // empty text would give one empty id.
  const before = numberOf(floor)
    ? {
        floor: floor!,
        floorText: nameOf(floor, floorText),
        roomIds: areaIds ? String(areaIds).split(',') : [],
      }
    : wholeHouse;
  // Nothing is chosen until somebody touches the chooser, so the stored area shows through as soon
  // as it loads.
  const area = chosen ?? before;

  const isSpoken = isSet(settings.result?.isSpeechBroadcast);
  const isWoken = isSet(settings.result?.isWakeUp);
  // The service takes both flags in one call, so each switch passes the other's present value
  // along with its own new one.
  const turn = async (speaks: boolean, wakes: boolean) => {
    const flags = { isSpeechBroadcast: speaks ? 1 : 0, isWakeUp: wakes ? 1 : 0 } as const;
    const answer = await callCloud('setBroadcast', flags, { spinner: true });
    // The switches read the stored answer, so after a failure they simply stay as they were.
    if (!answer.ok) return;
    settings.change(() => flags);
    broadCastCallBack?.(flags.isSpeechBroadcast, flags.isWakeUp);
  };
  return (
    <SavePage
      backTitle="语音设置"
      hiddenBorder
      onBack={onBack}
      loaded={{ status, reason, reload }}
      isEmpty={!settings.result}
      saveTo="saveVoiceRooms"
      change={() => ({ speechRoomIds: area.roomIds.join(','), floor: area.floor })}
      onSaved={() => {
        // Comes before onSaved, which may close this page: the opener is told to load the new area
        // first.
        callBack?.();
        onSaved();
      }}
    >
      <Rows>
        <SwitchRow label="语音答复" value={isSpoken} onPress={() => void turn(!isSpoken, isWoken)} />
        <Explanation text="小岫收到语音指令后，是否用语音的形式播报给您的答复。" />
        {isScreen && (
          <>
            <SwitchRow
              label="语音唤醒功能"
              value={isWoken}
              onPress={() => void turn(isSpoken, !isWoken)}
              explain={() => void Alert.tell(wakeUpHelp, '知道了', '怎样使用语音唤醒')}
            />
            <Explanation text="是否随时响应“小岫小岫”等语音交互命令。" />
          </>
        )}
      </Rows>
      <FloorRoomChooser
        floors={(rooms.result ?? []).map((each) => ({
          ...each,
          floorText: nameOf(each.floor, each.floorText),
        }))}
        area={area}
        onChange={setChosen}
      />
    </SavePage>
  );
}

function Explanation({ text }: { text: string }) {
  const { tones } = useTheme();
  return (
    <Text kind="extra" color={tones.second} style={styles.explanation}>
      {text}
    </Text>
  );
}

/**
 * The negative margin pulls the explanation up towards the switch it belongs to.
 */
const styles = StyleSheet.create({
  explanation: { marginTop: -6, marginBottom: 16, paddingHorizontal: 16 },
});
