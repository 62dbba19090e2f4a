/*
 * Draws the control panel of a dehumidifier and turns taps into commands. A spec maps the device's
 * attribute names to typed fields, `usePanel` holds their values, and the component draws from
 * them. It reads the values in two ways: `state` is used without a check, while in `known` a field
 * that was not reported is undefined, so that "-" can be shown for it. Buttons that step on from
 * the present value go through `turn`, which hands that value over; the power switch sends a fixed
 * new one. The limits of the humidity slider come from the device's own range text.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../../components/page/ScrollArea';
import { Icon } from '../../../components/art/Icon';
import { Card } from '../../../components/Card';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { flag, gone, text, whole } from '../../../components/panel/fields';
import { Panel, PanelSheet } from '../../../components/panel/Panel';
import { ReadingCells } from '../../../components/panel/ReadingCells';
import { SignButton, type Sign } from '../../../components/panel/SignButton';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { ValueSlider } from '../../../components/panel/ValueSlider';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { space } from '../../../config/look';
import { useTheme } from '../../../store/hooks';
import { parseJson } from '../../../utils/json';
import { HumidityDial } from './HumidityDial';

/** Air readings by their labels, in display order. */
const air = {
  'PM2.5': text('PM2_5'),
  TVOC: text('TVOC'),
  'CO₂': text('CO2'),
  温度: text('temperature'),
};

interface Dryer {
  on: boolean;
  /**
   * Kept as text, since the dial prints it as it is and parses it only for the water level.
   */
  humidity: string;
  /**
   * May lie outside `range` when the device reports it so: with "30-80" and a report of 20, the
   * text still says 20%, while the slider stands at 30.
   */
  target: number;
  /**
   * A key of `patterns`. For a code without an entry there the mode button is not drawn.
   */
  pattern: number;
  /**
   * 1 is high, and the button shows anything else as low. A tap sends `(now + 1) % 2`, so 0 and 2
   * both lead to 1, and 1 leads to 0.
   */
  speed: number;
  anion: boolean;
  lock: boolean;
  /**
   * A value that is numerically 0 means no fault and is not passed on. Other text goes to the
   * dial, which shows it under the humidity.
   */
  fault: string;
  /** The target humidities that can be set, as "min-max". */
  range: string;
}

/**
 * The keys are the names used in this component, and the quoted strings are the attributes on the
 * wire: `send({ on })` goes out as `status`, and `target` as `set_Hum`. Renaming a key is a local
 * change, but renaming a string breaks the link with the device.
 */
const dryer: PanelSpec<Dryer & Record<keyof typeof air, string>> = {
  fields: {
    ...air,
    on: flag('status'),
    humidity: text('RoomHumidity'),
    target: whole('set_Hum'),
    pattern: whole('pattern'),
    speed: whole('speed'),
    anion: flag('Anion'),
    lock: flag('lock'),
    fault: text('ErrorCode'),
    range: text('cctScope'),
  },
  // `deviceStatus` is JSON text and has to be parsed first. `cctScope` stands after the spread, so
  // it replaces an entry of the same name in the status, even when it is undefined itself.
  seed: ({ deviceStatus, cctScope }) => ({ ...parseJson<object>(deviceStatus, {}), cctScope }),
  without: { ...gone(air), ErrorCode: '' },
  needsText: true,
};

/**
 * The codes have to stay 0 to 2 without a gap, because the button steps with `(now + 1) % 3`: from
 * 2 it goes to 0, then to 1.
 */
const patterns: Record<number, Sign> = {
  0: { text: '连续', icon: 'all_inclusive' },
  1: { text: '普通', icon: 'humidity_mid' },
  2: { text: '睡眠', icon: 'bedtime' },
};

/**
 * Makes the slider's limits and its three quick choices from the range text. `parseInt` stops at
 * the first character that isn't a digit, so "35% - 80%" gives 35 and 80 just as "35-80" does.
 */
function levelIn(range: string) {
  const ends = range.split('-').map((end) => parseInt(end, 10));
  // A missing, reversed or equal pair falls back to 0 to 100. A text without numbers does too,
  // because a comparison with NaN is false.
  const [min, max] = ends[0] < ends[1] ? ends : [0, 100];
  // The middle is cut to a whole number: for 35 and 80 it is 57, not 57.5.
  const quick = [
    { value: min, text: '干燥' },
    { value: Math.trunc((min + max) / 2), text: '舒适' },
    { value: max, text: '潮湿' },
  ];
  // `as const` keeps the name as the literal 'target' instead of any string, so it can be checked
  // against the panel's fields.
  return { name: 'target', label: '设置湿度', unit: '%', min, max, quick } as const;
}

export default function Dehumidifier() {
  const panel = usePanel(dryer);
  const { state, known, send, turn } = panel;
  const { on, speed, anion } = state;
  // Taken from `known`, so that the mode button stays away until a mode is reported, and for
  // devices that never report one.
  const { pattern } = known;
  // An attribute that the status leaves out is off; before the status has come, it is unknown.
  const { lock } = panel.isLoaded ? state : known;
  const { colors, tones } = useTheme();
  return (
    <Panel panel={panel}>
      <ScrollArea contentContainerStyle={styles.page}>
        <Card style={styles.air}>
          <ReadingCells
            lined
            nameFirst
            readings={Object.keys(air).map((name) => ({
              name,
              value: known[name as keyof typeof air] || '-',
            }))}
          />
        </Card>
        <View style={styles.stage}>
          <Touchable
            onPress={() => turn('lock', (isLocked) => !isLocked)}
            style={[styles.lock, { backgroundColor: colors.themeBg }, tones.card]}
          >
            <Text>童锁</Text>
            <Text bold>{lock === undefined ? '-' : lock ? '已上锁' : '已打开'}</Text>
            <Icon name={lock ? 'lock' : 'lock_open_right'} size={20} color={tones.second} />
          </Touchable>
          <HumidityDial
            humidity={known.humidity}
            state={Number(known.fault) === 0 ? undefined : known.fault}
          />
        </View>
        <View style={styles.target}>
          <ValueSlider panel={panel} level={levelIn(state.range)} />
        </View>
        <PanelSheet>
          <View style={styles.row}>
            {pattern !== undefined && patterns[pattern] && (
              <SignButton
                label="模式"
                sign={patterns[pattern]}
                onPress={() => turn('pattern', (now) => (now + 1) % 3)}
              />
            )}
            <SignButton
              label={anion ? '已开启' : '已关闭'}
              sign={{ text: '负离子', icon: 'spa' }}
              off={!anion}
              onPress={() => turn('anion', (isOn) => !isOn)}
            />
            <SignButton
              label="风速"
              sign={{
                text: speed === 1 ? '高速' : '低速',
                icon: 'mode_fan',
                level: [speed === 1 ? 2 : 1, 2],
              }}
              onPress={() => turn('speed', (now) => (now + 1) % 2)}
            />
          </View>
          <View style={styles.power}>
            <BigSwitch look="blue" on={on} onPress={() => void send({ on: !on })} />
          </View>
        </PanelSheet>
      </ScrollArea>
    </Panel>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  stage: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 8 },
  air: { marginTop: 8, marginHorizontal: space.page, paddingVertical: 8, paddingHorizontal: 0 },
  lock: {
    height: 36,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginBottom: 10,
    paddingHorizontal: 16,
    borderRadius: 18,
  },
  target: { marginHorizontal: '5%' },
  row: { flexDirection: 'row', justifyContent: 'space-around', marginHorizontal: 12, marginTop: -10 },
  power: { alignItems: 'center', marginTop: 12, marginBottom: -8 },
});
