/*
 * Draws one air measure over time, as lines or bars, with tabs that switch between two histories
 * the caller has already loaded. The chosen range selects a list from `history`, each entry
 * becomes a chart point, and the chart itself is mounted only once the page has been scrolled far
 * enough. The box around it has a fixed height, so the page's layout stays the same whether a
 * chart, the empty text or nothing is inside.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Chart } from '../../../components/charts/Chart';
import { chartPoint } from '../../../components/charts/chartSpec';
import { PeriodTabs } from '../../../components/charts/PeriodTabs';
import { ListLoading } from '../../../components/loading/listStates';
import { Colors } from '../../../config/palettes';
import { deviceWidth } from '../../../native/screen/screen';
import { useTheme } from '../../../store/hooks';
import { Gap, Section } from './AirQuality';

export interface AirQualityHistoryPoint {
  timeX?: string;
  dateTime?: string;
  pm25?: unknown;
  temperature?: unknown;
  humidity?: unknown;
  tvoc?: unknown;
  co2?: unknown;
}

export interface Measure {
  title: string;
  unit: string;
  field: 'pm25' | 'temperature' | 'humidity' | 'tvoc' | 'co2';
  kind: 'line' | 'bar';
  straight?: boolean;
  filled?: boolean;
}

/**
 * Each `type` is also the key of a list in `history`, so a further range needs a further list
 * there.
 */
export const ranges = [
  { text: '24小时', type: 'hours' },
  { text: '30日', type: 'days' },
] as const;

interface Props extends Measure {
  history: Record<(typeof ranges)[number]['type'], AirQualityHistoryPoint[]>;
  /** How far down the page was scrolled: charts below that are not drawn yet, since that takes time. */
  seen: number;
}

const height = Math.round(deviceWidth * 0.55);

/** The history of one air reading, by the hour or by the day. */
export function AirChart({ title, unit, field, kind, straight, filled, history, seen }: Props) {
  const { isDark } = useTheme();
  const [range, setRange] = useState<keyof Props['history']>('hours');
  // Infinity is below no `seen`, so nothing is drawn before the layout is measured. The measured y
  // counts from the parent view, so `seen` must be measured from there too.
  const [top, setTop] = useState(Infinity);
  // Must stay a six-digit hex colour: the fill appends `40` as alpha, and `#1890FF40` is about a
  // quarter opaque.
  const color = isDark ? '#1890FF' : '#5B8FF9';
  const points = history[range].map((point) =>
    chartPoint(point, point[field], (value) => `${title}:  ${value}${unit}`),
  );
  return (
    <View onLayout={({ nativeEvent }) => setTop(nativeEvent.layout.y)}>
      <Gap />
      <Section
        title={title}
        unit={unit}
        end={
          <PeriodTabs
            small
            periods={ranges}
            chosen={range}
            onChoose={setRange}
            chosenColor={Colors.newBtnBlueBg}
            backColor="rgba(100,101,102,0.12)"
          />
        }
      >
        <View style={{ height }}>
          {!points.length ? (
            <ListLoading text="暂无数据" />
          ) : (
            top < seen && (
              <Chart
                spec={{
                  kind,
                  color,
                  height,
                  points,
                  straight,
                  scale: true,
                  pointerColor: Colors.themeTextLightGray,
                  fill: filled ? [`${color}40`, `${color}40`] : undefined,
                  zoomAbove: kind === 'bar' ? 18 : undefined,
                  zoomTo: 50,
                }}
              />
            )
          )}
        </View>
      </Section>
    </View>
  );
}
