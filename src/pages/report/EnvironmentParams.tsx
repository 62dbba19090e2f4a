import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Page } from '../../components/Page';
import { RangeSlider } from '../../components/RangeSlider';
import { ReportArea } from '../../components/report/ReportArea';
import { Text } from '../../components/Text';
import { useAnswer } from '../../components/useAnswer';
import { useNavigation, useParams } from '../../components/useNavigation';
import { radius, space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';

/** Its bounds are kept in hundredths. */
const FORMALDEHYDE = 5;

/** From where to where an indicator of the air counts as normal. */
export default function EnvironmentParams() {
  const { type = 0, callBack } = useParams<'EnvironmentParams'>();
  const { pop } = useNavigation();
  const { colors, tones } = useTheme();
  const [question] = useState({ type });
  const { status, result: config, reload } = useAnswer('airQualityConfig', question, { spinner: true });
  const [edited, setEdited] = useState<{ min: number; max?: number }>();

  const scale = Number(type) === FORMALDEHYDE ? 100 : 1;
  const loaded = { min: Math.round((config?.min ?? 0) * scale * 100) / 100, max: config?.max || undefined };
  const { min, max } = edited ?? loaded;
  const { start = 0, end = 0 } = config ?? {};

  const save = async () => {
    if (status !== 'ready' || !config) return Toast.show('数据加载中，请稍后');
    const answer = await callCloud(
      'saveAirConfig',
      { id: config.id, min: min / scale, max },
      { spinner: true },
    );
    if (!answer.ok) return;
    callBack?.();
    pop();
  };

  return (
    <Page backTitle="参数设置" scroll buttonArrays={[{ text: '保存', onPress: () => void save() }]}>
      <ReportArea status={status} isEmpty={!config} onRetry={reload}>
        <View style={[styles.card, { backgroundColor: colors.themeBg }, tones.card]}>
          <Text kind="row" bold>
            {`自定义${config?.name}区间:`}
            <Text kind="extra" color={colors.themeTextLight}>{` (单位: ${config?.unit})`}</Text>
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
            <Text kind="extra" color="#E4A87A">
              {config?.range1}
            </Text>
            <Text kind="extra" color="#3FCD8C">
              {config?.range2}
            </Text>
            <Text kind="extra" color="#2398FE">
              {config?.range3}
            </Text>
          </View>
          {loaded.min !== 0 && (
            <Button quiet text="恢复" onPress={() => setEdited(undefined)} style={styles.restore} />
          )}
        </View>
      </ReportArea>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, padding: 16, marginHorizontal: space.page, marginTop: 12 },
  slider: { marginTop: 20 },
  ranges: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 12 },
  restore: { alignSelf: 'center', minWidth: 120, marginTop: 20 },
});
