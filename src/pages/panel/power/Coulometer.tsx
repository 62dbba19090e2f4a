/*
 * Shows how full a battery is, which way its current flows, eight readings, and a chart of voltage
 * and current over time. The values arrive as texts, since they may carry units; only the
 * percentage and the chart need numbers, which two helpers outside the component derive. Until the
 * panel has loaded, missing amounts read "-" and the battery gets no percentage.
 */
import { StyleSheet, View } from 'react-native';
import { ScrollArea } from '../../../components/page/ScrollArea';
import { Chart } from '../../../components/charts/Chart';
import type { ChartSpec } from '../../../components/charts/chartSpec';
import { PanelAnswer } from '../../../components/panel/PanelAnswer';
import { list, text } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { ReadingCells } from '../../../components/panel/ReadingCells';
import { Reported } from '../../../components/panel/Reported';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { space } from '../../../config/look';
import { Colors } from '../../../config/palettes';
import { BottomSafeMargin, deviceWidth } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { parseJson } from '../../../utils/json';
import { LargeBattery } from './LargeBattery';

/** Readings by their labels, row by row. */
const readings = {
  实时电压: text('voltage'),
  实时电流: text('electricity'),
  当前功率: text('power'),
  续航时间: text('batteryAlife'),
  环境温度: text('temperature'),
  工作时间: text('runAtime'),
  累计容量: text('capacityAtotal'),
  电池内阻: text('resistance'),
};

interface Measured {
  /** The label on the time axis. */
  timeX?: string;
  /**
   * The first line of the tip at a point; the tip goes without that line if this is missing.
   */
  dateTime?: string;
  /** In A. */
  electricity?: number;
  /**
   * In V. The types of both values are only what is expected: they come from outside, so `chartOf`
   * tests them again.
   */
  voltage?: number;
}

interface Battery {
  left: string;
  capacity: string;
  direction: string;
  chart: Measured[];
}

/**
 * Kept apart from the spec because the `chart` field there reuses its `read`: the points arrive
 * wrapped in an object under `list`, which has to be taken off first. The optional chaining lets a
 * missing wrapper through as undefined.
 */
const points = list<Measured>('coulombKGFChart');

const meter: PanelSpec<Battery & Record<keyof typeof readings, string>> = {
  fields: {
    ...readings,
    left: text('capacityAreamin'),
    capacity: text('capacityAset'),
    direction: text('currentAdir'),
    chart: { ...points, read: (raw) => points.read((raw as { list?: unknown } | undefined)?.list) },
  },
  // The starting values lie in the JSON text `deviceStatus`, not in the record itself.
  seed: ({ deviceStatus }) => parseJson(deviceStatus, {}),
};

/** Whole percents; a battery of less than 1 Ah counts as empty. Undefined if it doesn't tell what is left. */
function percentOf(left: string, capacity: string) {
  // Also keeps a zero divisor out of the next line. "0.8Ah" is cut to 0, and so is the placeholder
  // "0Ah" that stands in for a capacity missing after loading; both give 0 percent.
  if (!parseInt(capacity, 10)) return 0;
  // Parsing ignores a unit behind the number: "45.5Ah" of "60Ah" is 4550 / 60 = 75.83, which gives
  // 75.
  const percent = Math.floor((100 * parseFloat(left)) / parseFloat(capacity));
  // NaN comes from a `left` that doesn't begin with a number. The limits matter because the result
  // becomes a width: 66 of 60 would be 110 and is held at 100.
  return Number.isNaN(percent) ? undefined : Math.min(Math.max(percent, 0), 100);
}

/** Where voltage or current is not a number, both are drawn at 0. */
function chartOf(measured: Measured[]): ChartSpec {
  const rows = measured.map(({ timeX, dateTime, ...values }) => {
    // A missing value turns into 0 before the types are tested, so a point without a current still
    // keeps its voltage.
    const [voltage, current] = [values.voltage ?? 0, values.electricity ?? 0];
    // A number sent as text fails here: "12.1" with a current of 3 draws both lines at 0, and so
    // does the tip.
    const areNumbers = typeof voltage === 'number' && typeof current === 'number';
    return { timeX, dateTime, voltage: areNumbers ? voltage : 0, current: areNumbers ? current : 0 };
  });
  // The voltage is the main line and the current the second. Both are mapped from the same `rows`,
  // so the value at an index belongs to the same moment in each.
  return {
    kind: 'line',
    height: 300,
    color: '#2DC9EB',
    fill: ['#2DC9EB20', '#2DC9EB20'],
    pointerColor: Colors.borderLightGray,
    scaleName: '电压(V)',
    points: rows.map(({ timeX, dateTime, voltage, current }) => ({
      label: timeX ?? '',
      value: voltage,
      tip: [dateTime, `电压:  ${voltage}V`, `电流:  ${current}A`].filter(Boolean).join('\n'),
    })),
    second: {
      color: '#B568F3',
      scaleName: '电流(A)',
      values: rows.map(({ current }) => current),
    },
  };
}

/** Counts what goes into a battery and out of it. */
export default function Coulometer() {
  const panel = usePanel(meter);
  const { state, isLoaded } = panel;
  const { colors, tones } = useTheme();
  // An empty text means zero once the panel has loaded, but not known before that.
  const unsaid = isLoaded ? '0Ah' : '-';
  // These hold display texts, which `percentOf` parses again. The "-" has to be caught before that
  // call, or an unknown capacity would be drawn as an empty battery.
  const [left, capacity] = [state.left || unsaid, state.capacity || unsaid];
  const line = <View style={[styles.line, { backgroundColor: colors.themeInactive }]} />;
  return (
    <Panel panel={panel} ownRetry={!isLoaded} surface="page">
      <ScrollArea background={colors.themeBg} contentContainerStyle={styles.page}>
        <Reported style={styles.capacity}>
          <Text kind="row" center>
            {'容量: '}
            <Text kind="row" bold>{`${left}/${capacity}`}</Text>
          </Text>
        </Reported>
        <LargeBattery percent={capacity === '-' ? undefined : percentOf(left, capacity)} />
        <Reported style={styles.direction}>
          {line}
          <Text kind="row" bold color={tones.good}>
            {state.direction}
          </Text>
          {line}
        </Reported>
        <ReadingCells
          lined
          readings={Object.keys(readings).map((name) => ({
            name,
            value: state[name as keyof typeof readings],
          }))}
          style={[styles.cells, { backgroundColor: tones.well }]}
        />
        <PanelAnswer panel={panel} isKnown={isLoaded} isEmpty={!state.chart.length} height={300}>
          <Chart spec={chartOf(state.chart)} />
        </PanelAnswer>
      </ScrollArea>
    </Panel>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: space.page, paddingBottom: BottomSafeMargin + 16 },
  capacity: { marginTop: 6, marginBottom: 14 },
  direction: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
  },
  line: { width: 28, height: 1 },
  cells: { height: deviceWidth * 0.4, marginBottom: 20 },
});
