/*
 * Draws the panel of a fresh air fan: three speeds to choose from, the room temperature and a
 * power switch. Values flow from the device through the spec into `state`, and a tap sends a
 * single field back. Nothing is stored here, so the highlighted speed is whatever the panel's
 * state holds. The colours come from a fixed palette and not from the theme hook, and only the
 * backdrop's shading has a day and a night form.
 */
import { StyleSheet, View } from 'react-native';
import { PanelHills } from '../../../components/art/PanelHills';
import { PanelShade } from '../../../components/art/PanelShade';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { flag, text, whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Figure, Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { inkOf } from '../../../config/look';
import { Colors } from '../../../config/palettes';

/**
 * There is no `refuse` here, unlike in the spec for floor heating, so the spec itself doesn't tie
 * the speed to the fan being on.
 */
const fan: PanelSpec<{ on: boolean; speed: number; temperature: string }> = {
  fields: { on: flag('status'), speed: whole('speed'), temperature: text('temperature') },
  // Only the power status is taken from what is known on opening. The speed and the temperature
  // have to come from the device's report.
  seed: ({ status }) => ({ status }),
};

/**
 * Listed in the order on the screen, fastest on top. The numbers are what is sent and compared
 * with the report, so changing the order is harmless but changing a number is not.
 */
const speeds = [
  { speed: 3, name: '高速' },
  { speed: 2, name: '中速' },
  { speed: 1, name: '低速' },
];

/** A fan for fresh air, with three speeds. */
export default function Ventilation() {
  const panel = usePanel(fan);
  const { state, send } = panel;
  // The empty views divide the height that is left over in the ratio 92 : 42 : 42 : 166. With 684
  // to spare they get 184, 84, 84 and 332, which keeps the controls above the middle on screens of
  // different heights.
  return (
    <Panel
      panel={panel}
      color={Colors.themeBG}
      backdrop={
        <>
          <PanelShade
            day={{ at: [0, 0.246, 0.345, 0.54, 1], dark: [0.6, 0, 0, 0.32, 0.41] }}
            night={{ at: [0, 0.345, 0.535, 0.616, 1], dark: [0.7, 0.3, 0.45, 0.45, 0.6] }}
          />
          <PanelHills tone="deep" />
        </>
      }
    >
      <View style={styles.stage}>
        <View style={{ flex: 92 }} />
        <View role="radiogroup" aria-label="风速" style={styles.speeds}>
          {speeds.map(({ speed, name }) => {
            // A speed that isn't in the list, such as 0, leaves all three buttons unchosen.
            const chosen = speed === state.speed;
            return (
              <Touchable
                key={speed}
                accessibilityRole="radio"
                accessibilityState={{ checked: chosen }}
                onPress={() => void send({ speed })}
                style={[styles.speed, chosen && styles.chosen]}
              >
                <Text
                  kind="title"
                  bold
                  style={styles.name}
                  color={chosen ? '#FFFFFF' : inkOf(Colors.themeBG, false)}
                >
                  {name}
                </Text>
              </Touchable>
            );
          })}
        </View>
        <View style={{ flex: 42 }} />
        <Reported style={styles.reading}>
          <Text kind="title" bold color="#FFFFFF" style={styles.name}>
            室温
          </Text>
          <Figure
            size={56}
            color="#FFFFFF"
            style={styles.temperature}
          >{`${state.temperature || '-'} `}</Figure>
        </Reported>
        <View style={{ flex: 42 }} />
        <BigSwitch look="small" on={state.on} onPress={() => void send({ on: !state.on })} />
        <View style={{ flex: 166 }} />
      </View>
    </Panel>
  );
}

/**
 * The speed buttons have a fixed height, 3 * 70 plus two gaps of 4, or 218 together. Only the
 * space around them adapts to the screen.
 */
const styles = StyleSheet.create({
  stage: { flex: 1, alignItems: 'center' },
  speeds: { width: '30%', gap: 4 },
  speed: {
    height: 70,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FFFFFF',
  },
  chosen: { borderWidth: 2, borderColor: '#FFFFFF', backgroundColor: '#1EBCB1' },
  name: { fontSize: 19 },
  temperature: { fontFamily: 'Barlow_600SemiBold' },
  reading: { flexDirection: 'row', alignItems: 'baseline', gap: 10, marginRight: -11 },
});
