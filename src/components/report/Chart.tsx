/*
 * Draws a chart at the height that its spec gives, and fetches the drawing component with a
 * dynamic import. The status goes from loading to ready or failed, and `ReportArea` shows the
 * chart, a waiting text or a retry button accordingly. The fetched component is kept at module
 * level, so a chart that is mounted later starts as ready.
 */
import { useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { Text } from '../Text';
import type { ChartSpec } from './chartSpec';
import { ReportArea } from './ReportArea';
import type { AnswerStatus } from '../useAnswer';

const loaded: { ChartCanvas?: ComponentType<{ spec: ChartSpec; width: number }> } = {};

/** A chart of one series. The library behind it comes with the first one that is shown. */
export function Chart({ spec }: { spec: ChartSpec }) {
  const [status, setStatus] = useState<AnswerStatus>(loaded.ChartCanvas ? 'ready' : 'loading');
  // Zero until the first layout; the canvas isn't mounted before a real width is known.
  const [width, setWidth] = useState(0);
  const { tones } = useTheme();
  useEffect(() => {
    // A retry sets the status back to loading, which runs this effect and the import again.
    if (status !== 'loading') return;
    import('./ChartCanvas').then(
      (module) => {
        // Stored before the status changes, because the render that follows reads it from
        // `loaded`.
        loaded.ChartCanvas = module.default;
        setStatus('ready');
      },
      () => setStatus('failed'),
    );
  }, [status]);

  const { ChartCanvas } = loaded;
  return (
    <View
      accessibilityRole="image"
      accessibilityLabel={spec.points.map(({ tip }) => tip).join('; ')}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={{ height: spec.height }}
    >
      <ReportArea status={status} height={spec.height} onRetry={() => setStatus('loading')}>
        {ChartCanvas && width > 0 && <ChartCanvas spec={spec} width={width} />}
        {spec.unit && (
          <Text kind="caption" color={spec.labelColor ?? tones.second} style={styles.unit}>
            {`单位: ${spec.unit}`}
          </Text>
        )}
      </ReportArea>
    </View>
  );
}

const styles = StyleSheet.create({ unit: { position: 'absolute', top: 2, left: 0 } });
