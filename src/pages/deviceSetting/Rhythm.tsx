/*
 * Edits the points of a day at which a lamp changes its warmth and brightness, and switches the
 * whole scheme on or off. The loaded scheme is what the cloud knows, while `moved` holds the
 * sliders' values on top of it. Dragging changes `moved` alone; letting go saves all points
 * together, and success writes them back into the scheme. The curve reads the scheme and the cards
 * read the points, so the curve follows after a save and not during a drag.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { Icon, type IconName } from '../../components/art/Icon';
import { Card } from '../../components/Card';
import { Page } from '../../components/page/Page';
import { Chart } from '../../components/charts/Chart';
import { Rows, SwitchRow } from '../../components/form/Rows';
import { Slider, TrackSlider } from '../../components/Slider';
import { Figure, Text } from '../../components/Text';
import { useAnswer } from '../../components/loading/useAnswer';
import { useParams } from '../../navigation/useNavigation';
import { radius, space } from '../../config/look';
import { symbols } from '../../images/symbols';
import { callCloud } from '../../network/callCloud';
import type { CircadianScheme } from '../../contract/device/rhythm';
import { useTheme } from '../../store/hooks';
import { useHues } from '../../store/hues';
import { kelvinOf } from '../../utils/kelvin';
import { readPoints, writePoints, type Light, type RhythmPoint } from './rhythmPoints';

/** Name and icon of each point, by its index. */
const times: { name: string; icon: IconName; sign: string; isNight?: boolean }[] = [
  { name: '清晨', icon: 'wb_twilight', sign: symbols['wb_twilight-fill'] },
  { name: '正午', icon: 'sunny', sign: symbols['sunny-fill'] },
  { name: '日落', icon: 'wb_twilight_2', sign: symbols['wb_twilight_2-fill'] },
  { name: '晚上', icon: 'bedtime', sign: symbols['bedtime-fill'], isNight: true },
];

/**
 * Adds the green for brightness to the shared hues, so that the curve, the figure and the slider
 * agree on it.
 */
const useRhythmHues = () => ({ ...useHues(), brightness: useTheme().isDark ? '#2CC58F' : '#12936A' });

/** Has a lamp follow the day, from warm to cool light and back. */
export default function Rhythm() {
  const { deviceData } = useParams<'Setting_Rhythm'>();
  const deviceId = deviceData?.id;
  const {
    status,
    reason,
    result: scheme = {},
    reload,
    change,
  } = useAnswer('circadianPoint', { deviceId }, { isEdited: true });
  const isOn = Number(scheme.status) > 0;
  /** Values of the moved sliders: a refused change stays on them, and is sent with the next one. */
  const [moved, setMoved] = useState<RhythmPoint[]>();
  // Once a slider has been moved, its set of points takes precedence over the loaded one, even
  // after a reload.
  const points = moved ?? readPoints(scheme);

  // Sends the whole scheme each time. `next` is passed in by a released slider, whose new points
  // are not yet in the state of this render.
  const save = async (to: 0 | 1, next = points) => {
    // A scheme without points cannot be switched on, but switching off needs none.
    if (to && !next.length) return;
    const executeJsons = to ? writePoints(next) : null;
    const { ok } = await callCloud(
      'circadianSetting',
      { deviceId, status: to, executeJsons },
      { spinner: true },
    );
    // Switching off sends no points, so the known ones are kept here, and the cards have their
    // values when it is switched on again.
    if (ok) change((known) => ({ ...known, status: to, items: executeJsons ?? known?.items }));
  };
  // Returns the new points as well as storing them, so that a release can save them at once
  // without waiting for a render.
  const move = (index: number, light: Partial<Light>) => {
    // With index 1 and a light of 80, the second point gets the new brightness and keeps its hour
    // and warmth; the others pass through as they are.
    const next = points.map((point, at) => (at === index ? { ...point, ...light } : point));
    setMoved(next);
    return next;
  };

  // Curve and cards are drawn while the scheme is on. Each card reports its own index, which is
  // how its slider finds its point.
  return (
    <Page title="照明方案" scroll={status === 'ready'}>
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <Rows>
          <SwitchRow label="设备开启/关闭" value={isOn} onPress={() => void save(isOn ? 0 : 1)} />
        </Rows>
        {isOn && (
          <>
            <DayCurve scheme={scheme} />
            {points.map((point, index) => (
              <PointCard
                key={index}
                index={index}
                point={point}
                scope={scheme.cctScope}
                onMove={(light) => void move(index, light)}
                onRelease={(light) => void save(1, move(index, light))}
              />
            ))}
          </>
        )}
      </AnswerArea>
    </Page>
  );
}

/** The brightness over the day, as it is saved. */
function DayCurve({ scheme }: { scheme: CircadianScheme }) {
  const hues = useRhythmHues();
  const points = readPoints(scheme);
  // The empty state needs every point to lack a brightness. If just some do, the chart is drawn
  // and their tip shows a dash. The two digits after the colour are its opacity: 33 is a fifth, 00
  // is none, so the fill fades out.
  return (
    <Card style={styles.card}>
      <AnswerArea status="ready" isEmpty={points.every(({ light }) => light === undefined)} height={220}>
        <Chart
          spec={{
            kind: 'line',
            height: 220,
            color: hues.brightness,
            fill: [`${hues.brightness}33`, `${hues.brightness}00`],
            points: points.map(({ hour, light }) => ({
              label: `${hour}时`,
              value: light,
              tip: `${hour}时\n亮度: ${light ?? '-'} %`,
            })),
            signs: times.map(({ sign, isNight }) => ({
              path: sign,
              color: isNight ? hues.blue : hues.orange,
            })),
          }}
        />
      </AnswerArea>
    </Card>
  );
}

interface PointProps {
  index: number;
  point: RhythmPoint;
  scope?: string;
  /**
   * Runs all through a drag and must stay cheap: it changes state and calls no cloud.
   */
  onMove: (light: Partial<Light>) => void;
  /**
   * Runs when the slider is let go, and saves.
   */
  onRelease: (light: Partial<Light>) => void;
}

/**
 * A missing brightness is drawn as 0 but not stored as 0; the point gets a value once its slider
 * is moved.
 */
function PointCard({ index, point: { hour, cct, light = 0 }, scope, onMove, onRelease }: PointProps) {
  const hues = useRhythmHues();
  // There are four names. A further point finds none and is shown by its hour, without an icon.
  const { name = '', icon, isNight }: Partial<(typeof times)[number]> = times[index] ?? {};
  const hue = isNight ? hues.blue : hues.orange;
  // The warmth slider works on the stored value, and kelvinOf turns it into kelvin within the
  // device's scope for display. What is moved and saved is therefore the slider's value, not the
  // kelvin shown.
  return (
    <Card style={[styles.card, styles.point]}>
      <View style={styles.head}>
        {icon && (
          <View style={[styles.disc, { backgroundColor: `${hue}1F` }]}>
            <Icon name={icon} size={22} color={hue} />
          </View>
        )}
        <Text kind="row" bold>
          {`${name}${hour}:00`}
        </Text>
      </View>
      <Level name="色温" value={kelvinOf(cct, scope)} unit="K" color={hues.orange} />
      <TrackSlider
        label={`${name}色温`}
        textOf={(value) => `${kelvinOf(value, scope)}K`}
        thumb={26}
        style={styles.slider}
        color={hues.orange}
        value={cct}
        onValueChange={(value) => onMove({ cct: value })}
        onSlidingComplete={(value) => onRelease({ cct: value })}
      />
      <Level name="亮度" value={light} unit="%" color={hues.brightness} />
      <Slider
        label={`${name}亮度`}
        thumb={26}
        style={styles.slider}
        color={hues.brightness}
        value={light}
        onValueChange={(value) => onMove({ light: value })}
        onSlidingComplete={(value) => onRelease({ light: value })}
      />
    </Card>
  );
}

interface LevelProps {
  name: string;
  value: number;
  unit: string;
  color: string;
}

/**
 * The line above a slider: its name on the left, its present value with the unit on the right.
 */
function Level({ name, value, unit, color }: LevelProps) {
  const { tones } = useTheme();
  return (
    <View style={styles.level}>
      <Text color={tones.second}>{name}</Text>
      <Figure size={20} unit={unit} color={color}>
        {value}
      </Figure>
    </View>
  );
}

/**
 * The negative margins draw each slider closer to the line above it and to what follows.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: space.group },
  point: { paddingBottom: 8 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 10, marginBottom: 4 },
  disc: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: radius.round },
  slider: { marginTop: -8, marginBottom: -4 },
  level: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
