/*
 * Shows a remote control for a radio curtain motor and offers its setup under a button in the
 * panel. The buttons come from `motions`, chosen by the curtain type, and each press sends its
 * command as the field `motion`. That field also decides which button is lit, though just for the
 * window kind. Setup opens a sheet of steps for that kind and a settings page for the others.
 */
import { StyleSheet, View } from 'react-native';
import { RemoteBody } from '../../../components/keypad/RemoteBody';
import { flag, whole } from '../../../components/panel/fields';
import { MotionIcon } from '../../../components/panel/MotionButtons';
import { motions, type CurtainType } from '../../../components/panel/motions';
import { Panel } from '../../../components/panel/Panel';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Touchable } from '../../../components/Touchable';
import { useNavigation } from '../../../navigation/useNavigation';
import { vibrateButton } from '../../../native/touch/vibrateButton';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { ActionSheet } from '../../../utils/overlays';

/** The motor reports nothing, so only its last command is known. */
const remote: PanelSpec<{ motion: number; direction: number; isVibration: boolean }> = {
  fields: {
    motion: whole('status'),
    direction: whole('direction', { initial: 1 }),
    isVibration: flag('isVibration'),
  },
  // Passes `isVibration` on by itself, so neither a motion nor a direction is seeded.
  seed: ({ isVibration }) => ({ isVibration }),
  send: sendCommand('deviceId', { spinner: true }),
  tells: true,
};

/** A curtain motor that is controlled by radio. */
export default function RadioCurtains() {
  const panel = usePanel(remote);
  const { state, send, set, device } = panel;
  const { colors, tones } = useTheme();
  const { navigate } = useNavigation();
  const kind = device?.attributeTypeName;
  const isWindow = kind === 'RF433-window';
  // The kind 'rf-rf443-open' is type 2 whatever its direction. For other kinds the direction
  // decides, and as it starts at 1, they are type 1 until a 2 is known.
  const type: CurtainType = state.direction === 2 || kind === 'rf-rf443-open' ? 2 : 1;

  const turn = async (direction: CurtainType) => {
    const answer = await callCloud('saveDevice', { id: device!.deviceId, direction }, { spinner: true });
    // Setting the direction redraws the remote with the other type's buttons, so it waits until
    // the cloud has saved it.
    if (answer.ok) set({ direction });
  };
  const debug = async () => {
    // Other kinds are set up on a page of their own, which gets `deviceName` when `name` is null
    // or undefined.
    if (!isWindow) {
      navigate('PlerCurtainSetting', {
        name: device?.name ?? device?.deviceName,
        deviceId: device?.deviceId,
      });
      return;
    }
    const steps = [
      { text: '设为卷帘', run: () => turn(1) },
      { text: '设为开合帘', run: () => turn(2) },
      { text: '对码', run: () => send({ status: 4 }) },
      { text: '设置行程', run: () => send({ status: 5 }) },
    ];
    const choice = await ActionSheet.open({ items: steps });
    // The choice is an index into `steps`. It is compared with undefined because the first step
    // has index 0, which a plain truth test would skip.
    if (choice !== undefined) void steps[choice].run();
  };
  const press = (motion: number) => {
    // The vibration answers the finger at once and does not wait for the command's result.
    if (state.isVibration) vibrateButton();
    void send({ motion });
  };

  return (
    <Panel panel={panel} hideShare buttons={[{ icon: 'build', label: '调试', onPress: debug }]}>
      <View style={styles.above} />
      <RemoteBody style={styles.remote}>
        {motions[type].map(({ text, icon, command }) => {
          // Other kinds never light a button, even when their last motion is known.
          const isLast = isWindow && state.motion === command;
          return (
            <Touchable
              key={text}
              label={text}
              aria-pressed={isLast}
              onPress={() => press(command)}
              style={[
                styles.button,
                { backgroundColor: isLast ? colors.themeButton : tones.well },
                isLast && styles.lit,
              ]}
            >
              <MotionIcon icon={icon} size={34} color={isLast ? colors.white : colors.themeText} />
            </Touchable>
          );
        })}
      </RemoteBody>
      <View style={styles.below} />
    </Panel>
  );
}

/**
 * `above` and `below` share the free height 1 to 3, which puts the remote a quarter of the way
 * down.
 */
const styles = StyleSheet.create({
  above: { flex: 1 },
  below: { flex: 3 },
  remote: { width: 188, height: 488, borderRadius: 64, paddingTop: 31, gap: 28 },
  button: { width: 84, height: 84, borderRadius: 42, alignItems: 'center', justifyContent: 'center' },
  lit: { boxShadow: '0 8px 20px rgba(38,80,215,.28)' },
});
