/*
 * Lets a person put an effect together and send it in one call. The panel supplies what the lamp
 * reports, and local choices are laid over it, so tiles and sliders change at once without a
 * command. Nothing leaves the screen until the foot button is pressed. Choices live in this
 * component's state and end with it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../../components/page/ScrollArea';
import { Icon } from '../../../components/art/Icon';
import { Card } from '../../../components/Card';
import { FootButton } from '../../../components/FootButton';
import { whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Slider } from '../../../components/Slider';
import { Figure, Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { radius, space } from '../../../config/look';
import { callCloud } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';

interface Effect {
  /** 0 plays all the others in turn. */
  mode: number;
  /**
   * Runs from 0 to 8, not in percent, and is called `bright` in the cloud call.
   */
  brightness: number;
  /**
   * Starts at 4, so there is no zero speed.
   */
  speed: number;
}

/**
 * `count` comes from `modeqty` and leaves out entry 0, which is why one more tile is drawn than it
 * says.
 */
const lamp: PanelSpec<Effect & { count: number }> = {
  fields: {
    mode: whole('mode', { min: 0 }),
    count: whole('modeqty', { min: 0, max: 99 }),
    brightness: whole('brightness', { min: 0, max: 8 }),
    speed: whole('speed', { initial: 4, min: 4, max: 100 }),
  },
  // Pushes are ignored, since they would overwrite what the person is choosing.
  push: () => undefined,
  unreadable: '',
};

/**
 * These limits repeat those of the fields above and must change with them. `as const` keeps the
 * names exact, so that `effect[name]` is known to be a number.
 */
const sliders = [
  { name: 'brightness', title: '亮度', min: 0, max: 8 },
  { name: 'speed', title: '速度', min: 4, max: 100 },
] as const;

/** A lamp that plays effects: one is put together here and then sent as a whole. */
export default function LoraPannel() {
  const panel = usePanel(lamp);
  const { colors, tones } = useTheme();
  const { device, isLoaded } = panel;
  /** What the person has chosen; kept after a refusal or a lost connection. */
  const [chosen, setChosen] = useState<Partial<Effect>>({});
  // Builds on the previous choices and not on those of the last render, so quick changes add up:
  // mode 2 followed by speed 50 keeps both.
  const choose = (part: Partial<Effect>) => setChosen((before) => ({ ...before, ...part }));
  // The order matters: choices win over reports. If the lamp reports mode 1, brightness 5 and
  // speed 4 and the person picks mode 3, the effect is 3, 5 and 4. `count` still comes from the
  // panel, as it can't be chosen.
  const effect = { ...panel.state, ...chosen };
  const { mode, brightness: bright, speed, count } = effect;

  const apply = async () => {
    if (!device) return;
    // Sends the parts that weren't touched as well, since the effect is replaced as a whole.
    // `bright` was renamed above to fit this call.
    const answer = await callCloud('lora', { id: device.deviceId, mode, bright, speed }, { spinner: true });
    // The choices are kept after success too, so the screen goes on showing what was sent.
    if (answer.ok) Toast.show('修改成功');
  };

  // The button stays disabled until the panel has loaded; otherwise an early press could send
  // initial values for parts the person never chose.
  return (
    <Panel panel={panel}>
      <ScrollArea contentContainerStyle={styles.content}>
        <Text kind="row" bold>
          选择效果
        </Text>
        <View role="radiogroup" aria-label="选择效果" style={styles.tiles}>
          {Array.from({ length: count + 1 }, (_, number) => {
            // Tile numbers are the modes themselves. A count of 3 gives tiles 0 to 3: the repeat
            // sign, then three effects. With a count of 0 the repeat tile remains.
            const isChosen = number === mode;
            const color = isChosen ? colors.white : tones.second;
            return (
              <View key={number} style={styles.place}>
                <Touchable
                  label={number ? `效果${number}` : '循环'}
                  accessibilityRole="radio"
                  accessibilityState={{ checked: isChosen }}
                  onPress={() => choose({ mode: number })}
                  style={[styles.tile, { backgroundColor: isChosen ? colors.themeButton : colors.themeBg }]}
                >
                  {number ? (
                    <Figure size={20} color={color}>
                      {number}
                    </Figure>
                  ) : (
                    <Icon name="repeat" size={22} color={color} />
                  )}
                </Touchable>
              </View>
            );
          })}
        </View>
        <Card style={styles.card}>
          {sliders.map(({ name, title, min, max }) => (
            <View key={name}>
              <View style={styles.line}>
                <Text kind="row" bold>
                  {title}
                </Text>
                <Figure size={24}>{effect[name]}</Figure>
              </View>
              <Slider
                label={title}
                textOf={String}
                thumb={32}
                value={effect[name]}
                minimumValue={min}
                maximumValue={max}
                onValueChange={(value) => choose({ [name]: value })}
              />
              <View style={styles.line}>
                {[min, max].map((end) => (
                  <Text key={end} kind="extra" color={tones.second}>
                    {end}
                  </Text>
                ))}
              </View>
            </View>
          ))}
        </Card>
      </ScrollArea>
      <FootButton isFooter text="确定修改" disabled={!isLoaded} onPress={apply} />
    </Panel>
  );
}

/**
 * A width of 20% puts five tiles in a row. The margin of -5 cancels the outer padding of 5, which
 * lines the tiles up with the card below.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: space.page, paddingTop: 12, paddingBottom: 24 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', marginHorizontal: -5, marginVertical: 7 },
  place: { width: '20%', padding: 5 },
  tile: { height: 52, borderRadius: radius.card, alignItems: 'center', justifyContent: 'center' },
  card: { marginTop: 8, padding: 16, gap: 20 },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
