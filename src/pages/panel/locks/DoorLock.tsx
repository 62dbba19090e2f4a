/*
 * Controls a door lock and manages the codes of its keypad. The panel hook holds the lock's mode,
 * words, battery and codes; the buttons send commands through it, while codes are changed by
 * separate cloud calls, followed by a reload. Adding a code leaves the sheet for another page,
 * which calls back here so that the sheet opens again. `known` holds just what has been reported
 * and may lack a value, whereas `state` is used where something must be drawn.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { useView } from '../../../components/overlays/useView';
import { list, text, whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius } from '../../../config/look';
import type { Id } from '../../../contract/call';
import type { DoorPasswordEntry } from '../../../contract/device/doors';
import { useNavigation } from '../../../navigation/useNavigation';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { useHues } from '../../../store/hues';
import { Alert, Toast } from '../../../utils/overlays';
import { DoorButton, DoorFacts, doorPage } from './DoorControls';
import { PasswordSheet } from './PasswordSheet';

interface Door {
  mode: number;
  words: string;
  battery: number;
  passwords: DoorPasswordEntry[];
}

const door: PanelSpec<Door> = {
  fields: {
    mode: { ...whole('status'), sentAs: 'value' },
    words: text('statusText'),
    battery: whole('battlevel'),
    passwords: list('pwdList'),
  },
  without: { pwdList: [] },
  waits: true,
};

/**
 * The order is that of the buttons on the page, not that of the numbers: a button is matched and
 * sent by its `mode`, so moving an entry is harmless.
 */
const modes = [
  { mode: 0, text: '关锁', icon: 'lock' },
  { mode: 2, text: '锁常开', icon: 'door_open' },
  { mode: 1, text: '开锁', icon: 'lock_open_right' },
] as const;

/** The lock of a door, with a keypad and cards. */
export default function DoorLock() {
  const panel = usePanel(door);
  const { state, known, send, reload, device } = panel;
  const { push, isOpen } = useNavigation();

  const openPasswords = useView({
    from: 'bottom',
    // Not loaded but with a `retry` means that loading failed; not loaded without one means that
    // it is still under way.
    render: (close) => (
      <PasswordSheet
        status={panel.isLoaded ? 'ready' : panel.retry ? 'failed' : 'loading'}
        reason={panel.reason}
        onRetry={panel.retry}
        passwords={state.passwords}
        onClose={() => close()}
        onDelete={(id, name) => void remove(id, name)}
        onAdd={() => {
          // The sheet closes before the page opens, so that it doesn't lie over it. `showAdded` is
          // defined further down, which works because this runs on a press, after the component's
          // body has finished.
          close();
          push('DoorLockAddPassWord', { deviceId: device?.deviceId ?? '', callBack: showAdded });
        }}
      />
    ),
  });
  // The add page calls this after a successful save. The reload isn't awaited, so the sheet opens
  // at once and the new code may appear a little later.
  const showAdded = () => {
    void reload();
    openPasswords();
  };
  const remove = async (id: Id, name: string) => {
    if (!(await Alert.confirm(`确定要删除密码: ${name}?`))) return;
    // Deleting sends the id of the code alone; the same call adds a code when it gets the lock's
    // id, a name and a password.
    await callCloud('changeDoorPwd', { id }, { spinner: true });
    // Also after a refusal: somebody else may have deleted it.
    void reload();
  };
  const readCard = async () => {
    // The person may leave while the command is under way, so the page is checked again before the
    // hint to present a card.
    if ((await send({ type: 3 })) && isOpen()) Toast.show('命令已发送，请及时刷卡!');
  };
  // An unknown battery shows '-' once loading has failed, and raises no alarm. The limit is
  // inclusive: 20% is red, 21% is not. Until the mode is known, no button is marked as chosen.
  return (
    <Panel panel={panel}>
      <View style={doorPage}>
        <DoorFacts
          facts={[
            { icon: 'door_front', name: '门状态:', value: state.words || '-' },
            {
              icon: 'battery_full',
              name: '电池状态:',
              value: known.battery === undefined && panel.retry ? '-' : `${state.battery}%`,
              alarm: known.battery !== undefined && known.battery <= 20,
            },
          ]}
        />
        {modes.map(({ mode, ...button }) => (
          <DoorButton
            key={mode}
            {...button}
            chosen={known.mode === mode}
            onPress={() => void send({ type: 1, mode })}
          />
        ))}
        <View style={styles.functions}>
          <FunctionButton icon="credit_card" text="刷卡" part={4} onPress={() => void readCard()} />
          <FunctionButton
            icon="dialpad"
            text={`密码管理（${state.passwords.length}个）`}
            part={6}
            onPress={openPasswords}
          />
        </View>
      </View>
    </Panel>
  );
}

interface FunctionProps {
  icon: IconName;
  text: string;
  /** Tenths of the row's width. */
  part: number;
  onPress: () => void;
}

/**
 * The two parts, 4 and 6, are flex weights for the width left after the gap of 12: a row of 312
 * gives 300 to share, so 120 and 180.
 */
function FunctionButton({ icon, text, part, onPress }: FunctionProps) {
  const { colors, tones } = useTheme();
  const { blue } = useHues();
  return (
    <Touchable
      onPress={onPress}
      style={[styles.function, { flex: part, backgroundColor: colors.themeBg }, tones.card]}
    >
      <Icon name={icon} size={24} color={blue} />
      <Text bold>{text}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  functions: { flexDirection: 'row', gap: 12 },
  function: {
    height: 64,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: radius.card,
  },
});
