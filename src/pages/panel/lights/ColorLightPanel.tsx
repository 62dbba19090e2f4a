/*
 * Controls a coloured lamp that can also play effects. `known` feeds the readings and the
 * commands, while `state` feeds the controls. Colour and brightness go out together through the
 * local `send`, and the spec's `implies` clears the effect whenever a change names no mode. The
 * drawn colour is checked first, since the picture and the slider both depend on it.
 */
import { StyleSheet, View } from 'react-native';
import { isColour } from '../../../components/actions/colours';
import { chooseColour } from '../../../components/ask/chooseColour';
import { ChoiceButton } from '../../../components/panel/ChoiceButton';
import { list, text, whole, type Field } from '../../../components/panel/fields';
import { LampPicture } from '../../../components/panel/LampPicture';
import { Panel, PanelSheet } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Slider } from '../../../components/Slider';
import { Figure, Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { space } from '../../../config/look';
import type { Id } from '../../../contract/call';
import { useTheme } from '../../../store/hooks';
import { chooseOne } from '../../../utils/choose';
import { sameId } from '../../../utils/ids';
import { plainText } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';
import { ColourRing } from './ColourRing';

/**
 * `number` is an `Id`, so it is compared through `sameId` and turned into a number before it is
 * sent.
 */
interface Effect {
  name: string;
  number: Id;
}

/**
 * The overrides must follow the spread to win over what `text` supplies. The colour is read as
 * `color` but sent as `color_hex`, and `initial` is also the stand-by for text that can't be
 * drawn.
 */
const colour: Field<string> = {
  ...text('color'),
  initial: '#d9aaaa',
  sentAs: 'color_hex',
  // An empty report leaves the colour unknown, so the reading shows "-".
  read: (raw) => (raw ? plainText(raw) : undefined),
};

/**
 * Stands for "no effect playing". It is the initial mode and the one set when a colour or
 * brightness is chosen.
 */
const NO_EFFECT = -1;

const lamp: PanelSpec<{ light: number; color: string; mode: number; modes: Effect[] }> = {
  fields: {
    light: whole('light', { min: 0, max: 100 }),
    color: colour,
    mode: whole('mode', { initial: NO_EFFECT }),
    modes: list('modes'),
  },
  seed: ({ value }) => ({ light: value }),
  // Setting the color or the brightness ends the effect.
  implies: ({ mode }) => (mode === undefined ? { mode: NO_EFFECT } : {}),
};

const presets = { 红色: '#ff0000', 绿色: '#00ff00', 蓝色: '#0000ff', 白色: '#ffffff' };

/**
 * Tests for three high channels. In hex, each must start with e or f: #eee and #f0f8ff match,
 * #ffaaff doesn't. In the rgb forms each must be 220 or more, as in rgba(255,240,230,0.5), whose
 * alpha is not looked at.
 */
const nearlyWhite = /^#([ef][\da-f]?){3}$|^rgba?\((2[2-5]\d[,)]){3}/i;

/** A lamp of any colour, which also plays effects. */
export default function ColorLightPanel() {
  const panel = usePanel(lamp);
  const { state, known, preview, drop, set } = panel;
  const { tones, isDark } = useTheme();
  // Phones fall over any other text where something moves in this colour.
  const drawn = isColour(state.color) ? state.color : colour.initial;
  // A nearly white lamp gets a grey bulb and, in the light theme, a tinted backdrop, so that it
  // stands out.
  const isWhite = nearlyWhite.test(drawn);
  // Undefined while no effect plays or when the list lacks the current mode; the button then shows
  // its caption alone.
  const effect = state.modes.find(({ number }) => sameId(number, state.mode));

  /** Every command carries both color and brightness, as far as they are known. */
  const send = (values: Partial<typeof state>, options?: { stays: true }) => {
    // Takes the mode out so that an old effect isn't sent again. With light 40, red and mode 3
    // known, choosing blue sends light 40 and blue; had mode 3 stayed in, `implies` would not
    // clear the effect. `values` is spread last so that the new choice wins.
    const { modes, mode, ...light } = known;
    void panel.send({ ...light, ...values }, options);
  };

  const chooseEffect = async () => {
    // With no effects there is nothing to pick from, so a notice replaces the picker.
    if (!state.modes.length) return Toast.show('暂无灯光效果选项。');
    const effects = state.modes.map(({ name, number }) => ({ text: name, value: number }));
    const mode = await chooseOne('请选择灯光效果', effects, effect?.number);
    // Compared with undefined, so an effect numbered 0 can be chosen too.
    if (mode !== undefined) send({ mode: Number(mode) }, { stays: true });
  };
  const chooseFromPage = async () => {
    // There are three outcomes: undefined changes nothing, another empty result clears the effect
    // without a command, and a colour does both, clearing first.
    const color = await chooseColour();
    // The effect's name is cleared even when the person cancels on the color page.
    if (color !== undefined) set({ mode: NO_EFFECT });
    if (color) send({ color });
  };

  // Dragging the slider previews the brightness; the release sends it, and a cancelled drag drops
  // the preview. The readings show `known`, so an unreported value appears as "-" and not as a
  // default.
  return (
    <Panel
      panel={panel}
      backdrop={isWhite && !isDark && <View style={[StyleSheet.absoluteFill, styles.behindWhite]} />}
    >
      <Reported style={styles.readings}>
        <View style={styles.reading}>
          <Text color={tones.second}>亮度</Text>
          <Figure size={24} unit="%">
            {known.light ?? '-'}
          </Figure>
        </View>
        <View style={styles.reading}>
          <Text color={tones.second}>色值</Text>
          <Figure size={24}>{known.color?.toUpperCase() ?? '-'}</Figure>
        </View>
      </Reported>
      <ChoiceButton text={['灯光效果', effect?.name].join('  ').trim()} onPress={chooseEffect} />
      <LampPicture color={drawn} bulb={isWhite ? '#8A8F99' : undefined} />
      <PanelSheet>
        <Slider
          label="亮度"
          thumb={32}
          color={drawn}
          value={state.light}
          onValueChange={(light) => preview({ light })}
          onSlidingComplete={(light) => send({ light }, { stays: true })}
          onCancel={drop}
        />
        <View style={styles.colours}>
          {Object.entries(presets).map(([name, color]) => (
            <Touchable
              key={color}
              label={name}
              onPress={() => send({ color })}
              style={[styles.colour, { backgroundColor: color }]}
            />
          ))}
          <Touchable label="更多颜色" onPress={chooseFromPage}>
            <ColourRing size={48} />
          </Touchable>
        </View>
      </PanelSheet>
    </Panel>
  );
}

/**
 * The colour buttons are 48 wide with a radius of 24, hence round and as large as the ring beside
 * them. Their half-transparent border keeps the white one visible on a white sheet.
 */
const styles = StyleSheet.create({
  behindWhite: { backgroundColor: '#BEB1B2' },
  readings: {
    flexDirection: 'row',
    // For long forms of a colour, such as rgba(255,136,0,0.5).
    flexWrap: 'wrap',
    justifyContent: 'center',
    columnGap: 34,
    marginHorizontal: space.page,
    marginTop: 13,
    marginBottom: 16,
  },
  reading: { flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  colours: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 22, marginHorizontal: 4 },
  colour: { width: 48, height: 48, borderRadius: 24, borderWidth: 1, borderColor: 'rgba(128,128,128,0.3)' },
});
