/*
 * Shows and controls an air conditioner through one panel state, seeded from the device's status
 * JSON and changed by send and turn. Temperature and power are handled by AirCards, while mode and
 * fan speed step through fixed codes. Lock and sleep appear here as small marks and are changed on
 * a separate setting screen, which gets a snapshot of them and reports back through callbacks that
 * send from this panel.
 */
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../../components/art/Icon';
import { flag, text, whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { SignButton, type Sign } from '../../../components/panel/SignButton';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import type { Level } from '../../../components/panel/ValueSlider';
import { useNavigation } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';
import { parseJson } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';
import { AirCards, CardPage, whileOff } from './AirCards';
import { IndoorUnit } from './machines';

interface Air {
  on: boolean;
  temperature: number;
  /**
   * Kept as text. Both an empty text and '0' become 0 as a number, and then the room temperature
   * is left out.
   */
  room: string;
  /**
   * Codes run from 1 to 4, and the button goes round them: 1 leads to 2, and 4 to (4 % 4) + 1 = 1.
   */
  mode: number;
  speed: number;
  lock: boolean;
  sleep: boolean;
  exchange: boolean;
}

/**
 * Used by both the field and the slider, so the two can't disagree about the range.
 */
const [min, max] = [16, 30];

const airConditioner: PanelSpec<Air> = {
  fields: {
    on: flag('status'),
    temperature: whole('setTem', { initial: min, min, max }),
    room: text('roomTem'),
    mode: whole('mode', { initial: 1 }),
    speed: whole('speed', { initial: 4 }),
    lock: flag('lock'),
    sleep: flag('sleep'),
    exchange: flag('exchange'),
  },
  seed: ({ deviceStatus }) => parseJson(deviceStatus, {}),
  // While the device is off, an order with a mode or a speed gets the message: { speed: 3 } is
  // refused, but { on: true } and { lock: true } pass. Using ?? rather than || would keep even a
  // code of 0 refused.
  refuse: ({ mode, speed }, { on }) => !on && (mode ?? speed) !== undefined && whileOff,
  send: sendCommand('id', {}),
};

const level: Level<Air> = {
  name: 'temperature',
  label: '温度',
  unit: '℃',
  min,
  max,
  quick: [min, 23, max],
};

/** By mode code; an unknown code is shown as the first mode. */
const modes: Record<number, Sign & { color: string }> = {
  1: { text: '制冷', icon: 'ac_unit', color: '#39E1E7' },
  2: { text: '制暖', icon: 'sunny', color: '#FA6400' },
  3: { text: '通风', icon: 'air', color: '#6DD400' },
  4: { text: '自动', icon: 'automation', color: '#1DCAD3' },
};
/**
 * A lower code is a faster fan. The button counts down, 4, 3, 2, 1, and then finds no entry for 0
 * and returns to 4. An unknown code is shown as high speed.
 */
const speeds: Record<number, Sign> = {
  1: { text: '高速', icon: 'mode_fan', level: [3, 3] },
  2: { text: '中速', icon: 'mode_fan', level: [2, 3] },
  3: { text: '低速', icon: 'mode_fan', level: [1, 3] },
  4: { text: '自动', icon: 'mode_fan' },
};

/** An air conditioner that is reached by Bluetooth. */
export default function BleAircondition() {
  const panel = usePanel(airConditioner);
  const { state, send, turn, device } = panel;
  const { on, lock, sleep, exchange } = state;
  const { tones } = useTheme();
  const { navigate } = useNavigation();
  const mode = modes[state.mode] ?? modes[1];

  // As long as lock or sleep is unknown and no retry is on offer, a press asks for the status
  // instead of opening the screen. Once retry is set, the screen opens with the values at hand.
  const openSetting = () => {
    // They show what was known when they opened. If the status can't be loaded, they must still open.
    const isUnknown = panel.isUnknown('lock') || panel.isUnknown('sleep');
    if (isUnknown && !panel.retry) return panel.seek();
    navigate('BleAirconditionSetting', {
      deviceId: device?.deviceId,
      lock: Number(lock),
      sleep: Number(sleep),
      exchange: Number(exchange),
      // The setting screen works with 0 and 1, so they are turned back into booleans here. The
      // result of send is returned, which lets that screen learn how the order went.
      lockCb: (value) => send({ lock: value === 1 }),
      sleepCb: (value) => send({ sleep: value === 1 }),
    });
  };
  return (
    <Panel panel={panel} surface="header" buttons={[{ icon: 'tune', label: '配置', onPress: openSetting }]}>
      <CardPage>
        <View>
          <IndoorUnit color={on ? mode.color : undefined} />
          <View style={styles.marks}>
            {lock && <Icon name="lock" size={20} color={tones.quiet} />}
            {sleep && <Icon name="bedtime" size={20} color={tones.quiet} />}
          </View>
        </View>
        <AirCards
          panel={panel}
          level={level}
          color={mode.color}
          room={Number(state.room) === 0 ? undefined : state.room}
        >
          <SignButton
            label="模式"
            sign={mode}
            off={!on}
            onPress={() => turn('mode', (now) => (now % 4) + 1)}
          />
          <SignButton
            label="风速"
            sign={speeds[state.speed] ?? speeds[1]}
            off={!on}
            onPress={() => turn('speed', (now) => (speeds[now - 1] ? now - 1 : 4))}
          />
          <SignButton
            label="风向"
            sign={{ text: '角度', icon: 'swap_vert' }}
            off={!on}
            onPress={() => Toast.show(on ? '暂不支持角度控制。' : whileOff)}
          />
        </AirCards>
      </CardPage>
    </Panel>
  );
}

/**
 * The marks lie over the picture, so showing or hiding one doesn't move the cards below.
 */
const styles = StyleSheet.create({
  marks: { position: 'absolute', bottom: 6, alignSelf: 'center', flexDirection: 'row', gap: 12 },
});
