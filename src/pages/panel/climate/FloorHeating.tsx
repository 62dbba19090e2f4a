/*
 * Draws the panel of a heated floor: figures and buttons on the left, a tall temperature bar on
 * the right. Buttons and bar both change the same `temperature` field, so they follow each other
 * through the panel's state. While the floor is off its temperature can't be set. The spec refuses
 * such a command, and the bar is also given a function that explains the refusal as soon as it is
 * touched.
 */
import { StyleSheet, View } from 'react-native';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { flag, reading, whole } from '../../../components/panel/fields';
import { levelOf } from '../../../components/panel/LevelControl';
import { Panel } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { StepButtons } from '../../../components/panel/StepButtons';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Figure, Text } from '../../../components/Text';
import { deviceHeight, px2DP } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { parseJson } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';
import { TemperatureBar } from './TemperatureBar';

/**
 * In whole ℃. The bar, the step buttons and the starting value of the spec share these limits.
 */
const [min, max] = [5, 35];
const whileOff = '设备关闭中，无法调温';

/**
 * With `unlessZero`, a reported 0 doesn't count as a set temperature: after 35, a report of 0
 * leaves 35 on the screen.
 */
const floor: PanelSpec<{ on: boolean; temperature: number; room: string }> = {
  fields: {
    on: flag('status'),
    temperature: whole('temperature', { initial: min, unlessZero: true }),
    room: reading('RoomTemperature'),
  },
  seed: ({ deviceStatus }) => parseJson(deviceStatus, {}),
  // `asked` holds the fields about to be sent. Switching on carries no temperature, so it passes
  // while the floor is off; a temperature gets the message instead.
  refuse: (asked, { on }) => !on && asked.temperature !== undefined && whileOff,
  send: sendCommand('id', {}),
};

export default function FloorHeating() {
  const panel = usePanel(floor);
  // The large figure uses `known`, to show "-" before a report. The buttons and the bar need a
  // number and use `state`, which starts at 5.
  const { state, known, send } = panel;
  const { tones } = useTheme();
  const { onSlide, onRelease, onCancel } = levelOf(panel, 'temperature');
  // As long as it isn't known whether the floor is on, the message that it is off could be untrue,
  // so the panel calls `seek` instead.
  const refuse = () => (panel.isUnknown('on') ? panel.seek() : Toast.show(whileOff));
  return (
    <Panel panel={panel}>
      <View style={styles.columns}>
        <View style={styles.controls}>
          <Reported>
            <Figure size={56} unit="℃">
              {known.temperature ?? '-'}
            </Figure>
            <Text color={tones.second}>{`当前室温: ${state.room}℃`}</Text>
          </Reported>
          <StepButtons
            label="温度"
            value={state.temperature}
            range={[min, max]}
            ends={['温度已达最低值', '温度已达到最大值']}
            onChange={(next) => panel.turn('temperature', () => next)}
            size={px2DP(70)}
            style={styles.steps}
          />
          <BigSwitch look="blue" on={state.on} onPress={() => void send({ on: !state.on })} />
        </View>
        <TemperatureBar
          min={min}
          max={max}
          value={state.temperature}
          refuse={state.on ? undefined : refuse}
          onSlide={onSlide}
          onRelease={onRelease}
          onCancel={onCancel}
        />
      </View>
    </Panel>
  );
}

const styles = StyleSheet.create({
  columns: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    marginTop: deviceHeight * 0.1,
    paddingLeft: 80,
  },
  controls: { marginTop: -7 },
  steps: {
    flexDirection: 'column-reverse',
    alignItems: 'flex-start',
    gap: 22,
    marginTop: 28,
    marginBottom: 22,
  },
});
