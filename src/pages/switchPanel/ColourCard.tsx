/*
 * Draws the light modes of a panel as radio buttons and the chosen mode's color as one slider per
 * channel, with a color picker below. The card holds no color itself: `colours` and `mode` come
 * down as props, and each tap, drag or pick goes up through a callback, so a slider's figure
 * changes once the parent passes the new color back. `mode` indexes both `colours` and
 * `lightModes`, and a channel number indexes both `channels` and the numbers from `channelsOf`.
 * The buttons and sliders are memoized because a drag can draw the card many times.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { chooseColour } from '../../components/ask/chooseColour';
import { Card } from '../../components/Card';
import { Slider } from '../../components/Slider';
import { Figure, Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { radius, space, tonesLight } from '../../config/look';
import { ColorsLight } from '../../config/palettes';
import { channelsOf, lightModes, type Colour } from './usePanelLights';

/**
 * The position in this list is the channel number that goes to `onMove` and that reads the value
 * out of `channelsOf`. Reordering the entries would make a slider change another channel than its
 * letter says.
 */
const channels = [
  { name: 'R', color: '#E0203A' },
  { name: 'G', color: '#1F9D4D' },
  { name: 'B', color: ColorsLight.themeButton },
];

/** "#0f8" and "#00ff88" are the same. */
const colourOf = (text: string): Colour =>
  (text.length === 4 ? text.replace(/[\da-f]/gi, '$&$&') : text)
    .match(/[\da-f]{2}/gi)!
    .map((channel) => parseInt(channel, 16));

interface Props {
  /** In the order of `lightModes`. */
  colours: (Colour | undefined)[];
  /** The index of the color that the sliders set. */
  mode: number;
  /**
   * Gets the index of the tapped mode, also when that mode is already chosen.
   */
  onMode: (mode: number) => void;
  /** Runs while a finger moves a slider: sets the channel 0 (red), 1 (green) or 2 (blue) to `to`. */
  onMove: (mode: number, channel: number, to: number) => void;
  /** Runs when the finger is lifted from a slider. */
  onChange: () => void;
  /**
   * Gets the parsed color without a mode: the parent has to apply it to the mode that it passed in
   * as `mode`.
   */
  onPick: (colour: Colour) => void;
}

/** The colours of a panel's indicator lights: one is chosen, and set. */
export function ColourCard({ colours, mode, onMode, onMove, onChange, onPick }: Props) {
  // Waits for the picker, then turns its text into numbers: "#0f8" is first doubled to "#00ff88",
  // then cut into "00", "ff" and "88", which gives [0, 255, 136].
  const pick = async () => {
    const text = await chooseColour();
    // Without a text there is nothing to parse, so the colors stay as they are. `colourOf` needs
    // hex pairs in the text, as its match would otherwise be null.
    if (text) onPick(colourOf(text));
  };
  // A mode's color goes to its button as a string such as "0,255,136", which equals the string of
  // the last drawing, where a new array would not. The key of a slider contains the mode, so going
  // from mode 0 to 1 replaces "0R" by "1R": the slider starts afresh instead of carrying its state
  // over to another light.
  return (
    <Card style={styles.card}>
      <Text kind="row" bold>
        面板灯光设置
      </Text>
      <View role="radiogroup" style={styles.modes}>
        {lightModes.map((_, index) => (
          <ModeButton
            key={index}
            mode={index}
            light={colours[index] && String(channelsOf(colours[index]))}
            isChosen={index === mode}
            onChoose={onMode}
          />
        ))}
      </View>
      {channels.map(({ name }, channel) => (
        <Channel
          key={`${mode}${name}`}
          mode={mode}
          channel={channel}
          value={colours[mode] && channelsOf(colours[mode])[channel]}
          onMove={onMove}
          onChange={onChange}
        />
      ))}
      <Touchable onPress={() => void pick()} style={styles.pick}>
        <Icon name="palette" size={20} color={tonesLight.link} />
        <Text kind="row" bold color={tonesLight.link}>
          调色盘选色
        </Text>
      </Touchable>
    </Card>
  );
}

/**
 * Plain values and one callback, so that the shallow comparison of `memo` can tell that nothing
 * has changed.
 */
interface ModeProps {
  mode: number;
  /** "red,green,blue". */
  light?: string;
  isChosen: boolean;
  onChoose: (mode: number) => void;
}

/**
 * Choosing another mode changes `isChosen` for the old and the new button; the others are skipped
 * as long as the parent passes the same `onMode` function.
 */
const ModeButton = memo(function ModeButton({ mode, light, isChosen, onChoose }: ModeProps) {
  // The string fits straight into `rgb(...)`. While the color is unknown, the bar has no fill and
  // shows its border alone.
  return (
    <Touchable
      accessibilityRole="radio"
      accessibilityState={{ checked: isChosen }}
      onPress={() => onChoose(mode)}
      style={[styles.mode, isChosen && styles.chosen]}
    >
      <View style={[styles.light, light !== undefined && { backgroundColor: `rgb(${light})` }]} />
      <Text
        kind="extra"
        bold={isChosen}
        numberOfLines={1}
        color={isChosen ? ColorsLight.white : tonesLight.second}
      >
        {lightModes[mode].name}
      </Text>
    </Touchable>
  );
});

/**
 * The callbacks are taken over from the card unwrapped: a new arrow function per drawing would
 * defeat the memoization.
 */
interface ChannelProps extends Pick<Props, 'mode' | 'onMove' | 'onChange'> {
  /**
   * Index in `channels`, from 0 to 2.
   */
  channel: number;
  /** Undefined while the color is unknown. */
  value?: number;
}

/** The slider of one channel. Memoized, so that moving it doesn't draw the others anew. */
const Channel = memo(function Channel({ mode, channel, value, onMove, onChange }: ChannelProps) {
  const { name, color } = channels[channel];
  // An unknown value puts the slider at 0 but shows "-" as its figure, which tells it apart from a
  // channel that really is 0.
  return (
    <View style={styles.channel}>
      <Figure size={18} style={styles.letter}>
        {name}
      </Figure>
      <Slider
        label={name}
        value={value ?? 0}
        maximumValue={255}
        textOf={String}
        color={color}
        style={styles.slider}
        onValueChange={(to) => onMove(mode, channel, to)}
        onSlidingComplete={onChange}
      />
      <View style={styles.value}>
        <Figure size={18}>{value ?? '-'}</Figure>
      </View>
    </View>
  );
});

/**
 * The letter and the figure have fixed widths, so the slider between them keeps its length while
 * the figure goes from "-" to "255".
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  modes: { flexDirection: 'row', gap: 8, marginTop: 12, marginBottom: 16 },
  mode: {
    flex: 1,
    height: 68,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    borderRadius: radius.card,
    backgroundColor: tonesLight.well,
  },
  chosen: { backgroundColor: ColorsLight.themeButton },
  light: {
    width: 30,
    height: 8,
    borderRadius: 4,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,.8)',
  },
  channel: { height: 56, flexDirection: 'row', alignItems: 'center', gap: 12 },
  letter: { width: 16 },
  slider: { flex: 1 },
  value: {
    width: 52,
    height: 34,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: tonesLight.well,
  },
  pick: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    paddingHorizontal: 16,
    marginTop: 4,
    marginBottom: -6,
  },
});
