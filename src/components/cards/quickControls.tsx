/*
 * Draws the part of a device card that works without opening the device's panel. `QuickControl`
 * first handles the states that forbid control, then picks a component by `itemType`. The controls
 * keep no state of their own: they draw the device they are given, which already includes
 * unanswered requests, and hand wished-for fields to `send`. The new state comes back through the
 * `device` prop.
 */
import type { ComponentProps, ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { space } from '../../config/look';
import { deviceWidth, isNarrow } from '../../native/screen/screen';
import type { DeviceRecord } from '../../contract/device/device';
import { useTheme } from '../../store/hooks';
import { parseJson } from '../../utils/json';
import { Icon, type IconName } from '../art/Icon';
import { Slider } from '../Slider';
import { SwitchButton } from '../SwitchButton';
import { Figure, Text } from '../Text';
import { Touchable } from '../Touchable';
import { useHues } from '../../store/hues';
import { ROW_TEXT } from './ItemCard';
import { wholePart } from './mergeDeviceStatus';
import type { Send } from './useCommands';

export interface ControlProps {
  /** The device's state, with the changes that were requested but not answered yet. */
  device: DeviceRecord;
  /**
   * True in a tile, which takes half a line; false in a row over the full width.
   */
  tile: boolean;
  /**
   * Takes the fields to change. Waiting changes replace each other unless the second argument is
   * true, which `Media` uses for its steps.
   */
  send: Send;
}

/**
 * A missing status counts as off, so the first tap asks for 1.
 */
const toggled = ({ status }: DeviceRecord) => ({ status: status ? 0 : 1 }) as const;

interface RoundProps {
  icon: IconName;
  /** What the button does, read after the device's name. */
  label: string;
  device: DeviceRecord;
  on?: boolean;
  tile: boolean;
  disabled?: boolean;
  onPress: () => void;
}

/** A small round button of a card. */
function RoundButton({ icon, label, device, on, tile, disabled, onPress }: RoundProps) {
  const { colors, tones } = useTheme();
  // With the `hitSlop` of 5 on each side, the touchable area is 46 in a tile and 44 in a row.
  const size = tile ? 36 : 34;
  return (
    <Touchable
      label={`${device.deviceName}${label}`}
      onPress={onPress}
      disabled={disabled}
      hitSlop={5}
      style={[
        styles.round,
        { width: size, height: size, backgroundColor: on ? colors.themeButton : tones.well },
        disabled && styles.disabled,
      ]}
    >
      <Icon name={icon} size={20} filled color={on ? colors.white : colors.themeText} />
    </Touchable>
  );
}

/** A switch at the end of a row. */
export const RowSwitch = (props: ComponentProps<typeof SwitchButton>) => (
  <SwitchButton {...props} style={styles.rowSwitch} />
);

function Switch({ device, tile, send }: ControlProps) {
  const Button = tile ? SwitchButton : RowSwitch;
  return (
    <Button value={device.status} label={device.deviceName} onPress={() => void send(toggled(device))} />
  );
}

/**
 * Computed once when the module loads, from the screen width known then.
 */
const lineWidth = deviceWidth - 2 * space.page;
/**
 * Two tiles and the gap between them share a line. A line of 360 with a gap of 10 would give (360
 * - 10) / 2 - 28 = 147.
 */
const tileSlider = (lineWidth - space.tile) / 2 - 28;
const rowSlider = lineWidth - ROW_TEXT - space.page;

/** In a row, the slider is in the strip below. */
export function LevelSlider({ device, tile, send }: ControlProps) {
  // An unknown level is drawn as 0. Only the end of a slide is sent, cut to a whole number: 42.9
  // becomes 42.
  return (
    <Slider
      label={device.deviceName}
      value={wholePart(device.value) ?? 0}
      onSlidingComplete={(value) => void send({ value: Math.trunc(value) })}
      width={tile ? tileSlider : rowSlider}
    />
  );
}

function SetPoint({ device, tile, send }: ControlProps) {
  // Includes requested steps, so quick taps add up: from "26.5", three taps on 调高 ask for 27, 28
  // and 29.
  const level = wholePart(device.value);
  // Without a known value, there is nothing to add a step to.
  const step = (by: number) => level !== undefined && void send({ value: level + by });
  // For the two step buttons only. The power button between them doesn't take it, because
  // switching works without a known level.
  const common = { device, tile, disabled: level === undefined };
  return (
    <View style={[styles.buttons, tile && styles.wide]}>
      <RoundButton icon="remove" label="调低" {...common} onPress={() => step(-1)} />
      <RoundButton
        icon="power_settings_new"
        label={device.status ? '关闭' : '打开'}
        on={Boolean(device.status)}
        device={device}
        tile={tile}
        onPress={() => void send(toggled(device))}
      />
      <RoundButton icon="add" label="调高" {...common} onPress={() => step(1)} />
    </View>
  );
}

/**
 * 1 asks for the previous song and 2 for the next. These are steps and not states, so `send` gets
 * true to keep two equal ones apart; play and stop are an ordinary status that may be merged.
 */
function Media({ device, tile, send }: ControlProps) {
  const plays = Boolean(device.status);
  return (
    <View style={[styles.buttons, tile && styles.wide]}>
      <RoundButton
        icon="skip_previous"
        label="上一首"
        device={device}
        tile={tile}
        onPress={() => void send({ value: 1 }, true)}
      />
      <RoundButton
        icon={plays ? 'stop' : 'play_arrow'}
        label={plays ? '停止' : '播放'}
        on={plays}
        device={device}
        tile={tile}
        onPress={() => void send(toggled(device))}
      />
      <RoundButton
        icon="skip_next"
        label="下一首"
        device={device}
        tile={tile}
        onPress={() => void send({ value: 2 }, true)}
      />
    </View>
  );
}

function Sensor({ device, tile }: ControlProps) {
  const hues = useHues();
  // Stands in when there is no readable status, and then both figures show a dash. If the status
  // has only a temperature, the humidity stays blank.
  const unknown = { temperature: '-', humidity: '-' };
  const { temperature, humidity } = parseJson<Partial<Record<'temperature' | 'humidity', number | string>>>(
    device.deviceStatus,
    unknown,
  );
  const reading = (icon: IconName, value: number | string | undefined, color: string) => (
    <View style={styles.reading}>
      <Icon name={icon} size={18} filled color={color} />
      <Figure size={18}>{value}</Figure>
    </View>
  );
  return (
    <View style={[styles.buttons, tile && styles.readings]}>
      {reading('device_thermostat', temperature, hues.orange)}
      {reading('humidity_mid', humidity, hues.teal)}
    </View>
  );
}

/** The control for each `itemType`. Other types have none. */
const controls: Record<string, ComponentType<ControlProps>> = {
  switch: Switch,
  slider: LevelSlider,
  number: SetPoint,
  media: Media,
  // In a tile the text is centered, in a row it is aligned to the right beside the name.
  label: ({ device, tile }) => (
    <Text numberOfLines={2} style={tile ? styles.tileState : styles.rowState}>
      {device.statusText}
    </Text>
  ),
  sensor: Sensor,
};

/** What can be controlled or seen of a device without opening its panel. */
export function QuickControl(props: ControlProps) {
  // Must stay above the early returns, since hooks have to run in the same order on every render.
  const { tones } = useTheme();
  // The order of the checks below is the order of precedence: offline hides a lock, and a lock
  // hides the control. A device that is both offline and locked reads 离线.
  const { controllerStatus, islock, attributeTypeName, status, itemType = '' } = props.device;
  if (!controllerStatus) return <Text color={tones.offline}>离线</Text>;
  if (islock) return <Icon name="lock" size={24} filled color={tones.second} />;
  if (attributeTypeName === 'relay-light-read') {
    // This type only reports, so it gets a dot and a word instead of a switch, whatever its
    // `itemType`.
    const on = status === 1;
    return (
      <View style={styles.reading}>
        <View style={[styles.dot, { backgroundColor: on ? '#3AC457' : '#C8C9CC' }]} />
        <Text>{on ? '已打开' : '已关闭'}</Text>
      </View>
    );
  }
  // Rendered as a component and not called as a function, because `Sensor` uses a hook and the
  // type may differ between renders. An unknown or missing type finds no entry and draws nothing.
  const Control = controls[itemType];
  return Control ? <Control {...props} /> : null;
}

/**
 * The radius of 18 is half of the larger button, so both sizes are circles. In `rowSwitch`, the
 * negative margin cancels the right padding: the touchable area grows to the right while the
 * switch stays in place.
 */
const styles = StyleSheet.create({
  round: { borderRadius: 18, alignItems: 'center', justifyContent: 'center' },
  disabled: { opacity: 0.4 },
  rowSwitch: { alignSelf: 'stretch', justifyContent: 'center', paddingHorizontal: 16, marginRight: -16 },
  buttons: { flexDirection: 'row', gap: 10 },
  wide: { gap: isNarrow ? 6 : 14 },
  readings: { gap: 18 },
  reading: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  tileState: { textAlign: 'center', paddingHorizontal: 12 },
  /** Limits the width, to leave room for the name. */
  rowState: { maxWidth: '45%', textAlign: 'right' },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
