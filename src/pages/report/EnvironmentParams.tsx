/*
 * Loads the limits of one air indicator, lets the user move them on a slider and saves them. The
 * loaded answer sets the slider's first position; once it is moved, the edited pair in local state
 * replaces the loaded one for both display and saving. The save page gets its request body from
 * `change`, and after a save the caller is told before the screen closes.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Card } from '../../components/Card';
import { RangeSlider } from '../../components/RangeSlider';
import { SavePage } from '../../components/page/SavePage';
import { Text } from '../../components/Text';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { inkOf, space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { numberOf } from '../../utils/json';

/** The indicator whose limits are set in hundredths. */
const FORMALDEHYDE = 5;

/** Sets the range in which an indicator of the air counts as normal. */
export default function EnvironmentParams() {
  const { type = 0, callBack } = useParams<'EnvironmentParams'>();
  const { pop } = useNavigation();
  const { tones, isDark } = useTheme();
  const answer = useAnswer('airQualityConfig', { type }, { isEdited: true });
  const config = answer.result;
  // `start` and `end` fall back to 0, so an answer without either of them ends in `end <= start`
  // and counts as empty. `lowest` gets no default, which keeps a missing lower limit distinct from
  // a real 0.
  const [start = 0, end = 0, lowest, highest] = [config?.start, config?.end, config?.min, config?.max].map(
    numberOf,
  );
  // `change` relies on this check as well, since it reads `config.id` only when the page is not
  // empty. A range of 0 to 0.15 without an id is therefore empty, although a slider could be drawn
  // for it.
  const isEmpty = config?.id === undefined || lowest === undefined || end <= start;
  const [edited, setEdited] = useState<{ min: number; max?: number }>();

  // Slider positions are values times this scale, so for type 5 the position 7 is labelled 0.07.
  // `Number` lets a type given as text match too.
  const scale = Number(type) === FORMALDEHYDE ? 100 : 1;
  // Rounding removes the noise of binary fractions: 0.07 * 100 gives 7.000000000000001, which
  // becomes 7. An upper limit of 0 is passed on as undefined.
  const loaded = { min: Math.round((lowest ?? 0) * scale * 100) / 100, max: highest || undefined };
  const { min, max } = edited ?? loaded;

  return (
    <SavePage
      backTitle="参数设置"
      loaded={answer}
      isEmpty={isEmpty}
      saveTo="saveAirConfig"
      change={() => (isEmpty ? undefined : { id: config.id, min: min / scale, max })}
      onSaved={() => {
        callBack?.();
        pop();
      }}
    >
      <Card style={styles.card}>
        <Text kind="row" bold>
          {`自定义${config?.name ?? ''}区间:`}
          {config?.unit ? <Text kind="extra" color={tones.second}>{` (单位: ${config.unit})`}</Text> : null}
        </Text>
        <RangeSlider
          min={min}
          max={max}
          minimumValue={start}
          maximumValue={scale === 1 ? end : 15}
          step={end - start > 10 || scale > 1 ? 1 : 0.01}
          onChange={setEdited}
          labels={['下限', '上限']}
          textOf={(value) => String(value / scale)}
          colors={{ inside: '#3FCD8C', outside: '#80DDD7', thumbs: ['#80DDD7', '#2CC7BC'] }}
          style={styles.slider}
        />
        <View style={styles.ranges}>
          <Text kind="extra" color={inkOf('#E4A87A', isDark)}>
            {config?.range1}
          </Text>
          <Text kind="extra" color={inkOf('#3FCD8C', isDark)}>
            {config?.range2}
          </Text>
          <Text kind="extra" color={inkOf('#2398FE', isDark)}>
            {config?.range3}
          </Text>
        </View>
        {loaded.min !== 0 && (
          <Button quiet text="恢复" onPress={() => setEdited(undefined)} style={styles.restore} />
        )}
      </Card>
    </SavePage>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.page, marginTop: 12 },
  slider: { marginTop: 20 },
  ranges: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 12 },
  restore: { alignSelf: 'center', minWidth: 120, marginTop: 20 },
});
