/*
 * Shows the heart rate, its highest and lowest value, breaths and movements of a sleeping person,
 * with a switch for the monitor. Numbers pass through `count`, which keeps a value that was not
 * sent apart from one that is no number. Until the panel has loaded, the component reads `known`
 * instead of `state`, so gaps appear as "-" and not as 0. A high rate changes the page colour, the
 * disc and the box of readings together.
 */
import { StyleSheet, View } from 'react-native';
import { Icon, type IconName } from '../../../components/art/Icon';
import { PanelHills } from '../../../components/art/PanelHills';
import { PanelShade } from '../../../components/art/PanelShade';
import { AlwaysLight } from '../../../components/page/AlwaysLight';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { flag, whole, type Field } from '../../../components/panel/fields';
import { Panel, PanelSheet, PanelStage } from '../../../components/panel/Panel';
import { Reported } from '../../../components/panel/Reported';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Figure, Text } from '../../../components/Text';
import { inkOf } from '../../../config/look';
import { Colors } from '../../../config/palettes';
import { px2DP } from '../../../native/screen/screen';
import { parseJson } from '../../../utils/json';
import { GlassReadings } from './GlassReadings';
import { lightHues } from '../../../store/hues';

/** An integer; a text that is no number means 0, since the monitor has nobody to measure. */
const count = (wire: string): Field<number> => ({
  ...whole(wire),
  // Has to follow the spread, since it replaces the `read` that `whole` brings. Null or undefined
  // stays undefined; "72.9" gives 72, and "--" gives NaN and so 0.
  read: (raw) => (raw == null ? undefined : parseInt(String(raw), 10) || 0),
});

/**
 * Everything but `on` is a count that the page only displays; `on` is the one field it sends.
 */
const monitor: PanelSpec<{
  on: boolean;
  /**
   * Beats per minute.
   */
  rate: number;
  highest: number;
  lowest: number;
  breaths: number;
  moves: number;
}> = {
  fields: {
    on: flag('status'),
    rate: count('heartRate'),
    highest: count('heartRateMax'),
    lowest: count('heartRateMin'),
    breaths: count('breathe'),
    moves: count('bodyMoving'),
  },
  // The parsed `deviceStatus` is spread last, so where the record has a key of the same name, such
  // as `status`, the value from the JSON text wins.
  seed: ({ deviceStatus, ...record }) => ({ ...record, ...parseJson<object>(deviceStatus, {}) }),
};

/** Counts the heartbeat and breath of somebody asleep. */
export default function Healthy() {
  // While `known` is in use any field may be undefined, which is why `on` gets a default below and
  // the numbers are shown with `??`. With `||` a real 0 from the monitor would turn into "-".
  const panel = usePanel(monitor);
  // Somebody asleep must not seem to be without a pulse: only the monitor itself says 0.
  const { on = false, rate, highest, lowest, breaths, moves } = panel.isLoaded ? panel.state : panel.known;
  // A rate of exactly 100 is still normal, 101 is high. An unknown rate is not high, so the page
  // doesn't turn red while it waits.
  const isHigh = rate !== undefined && rate > 100;
  return (
    <Panel
      panel={panel}
      color={isHigh ? '#EE6658' : Colors.themeBG}
      backdrop={
        <>
          {!isHigh && <PanelShade />}
          <PanelHills high />
        </>
      }
    >
      <PanelStage>
        <Reported clear={isHigh} style={styles.disc}>
          <Text kind="row" bold color={Colors.themeTextBlack}>
            {isHigh ? '心率过高' : '心率'}
          </Text>
          <Figure size={56} color={isHigh ? '#FC534C' : inkOf(Colors.themeBG, false)}>
            {rate ?? '-'}
          </Figure>
          <Text color={Colors.answerTextColorGray}>BPM</Text>
        </Reported>
      </PanelStage>
      <GlassReadings
        columns={2}
        direction="column"
        style={isHigh ? styles.warm : undefined}
        readings={[
          { name: '最高心率', value: highest ?? '-', unit: 'BPM' },
          { name: '最低心率', value: lowest ?? '-', unit: 'BPM' },
        ]}
      />
      <View style={styles.space} />
      <AlwaysLight>
        <PanelSheet>
          <View style={styles.row}>
            <Count icon="pulmonology" value={breaths} name="呼吸次（分）" />
            <Count icon="accessibility_new" value={moves} name="体动" />
            <View style={styles.cell}>
              <BigSwitch look="blue" on={on} onPress={() => void panel.send({ on: !on })} />
            </View>
          </View>
        </PanelSheet>
      </AlwaysLight>
    </Panel>
  );
}

/**
 * One column of the sheet: icon, number and caption. A value of 0 is shown as 0; only a missing
 * one becomes "-".
 */
function Count({ icon, value, name }: { icon: IconName; value?: number; name: string }) {
  return (
    <View style={styles.cell}>
      <Icon name={icon} size={28} color={lightHues.teal} />
      <Reported>
        <Figure size={24}>{value ?? '-'}</Figure>
      </Reported>
      <Text kind="caption">{name}</Text>
    </View>
  );
}

/**
 * The radius of the disc is half its side, 94 of 188, which makes it round; the three change
 * together.
 */
const styles = StyleSheet.create({
  disc: {
    width: px2DP(188),
    height: px2DP(188),
    borderRadius: px2DP(94),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.white,
    boxShadow: `0 0 0 ${px2DP(16)}px rgba(255,255,255,0.28)`,
  },
  warm: { backgroundColor: 'rgba(96,16,10,0.4)' },
  space: { height: 32 },
  row: { flexDirection: 'row' },
  cell: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 4 },
});
