/*
 * Shows a chart inside a loading area and fetches the drawing code on demand. The fetched
 * component is kept in a module variable that all charts share, while each chart has its own
 * status, which moves from loading to ready or failed. A retry sets the status back to loading,
 * and that starts the effect again.
 */
import { useEffect, useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../../store/hooks';
import { AnswerArea } from '../loading/AnswerArea';
import { Text } from '../Text';
import type { AnswerStatus } from '../loading/useAnswer';
import type { ChartSpec } from './chartSpec';

const loaded: { ChartCanvas?: ComponentType<{ spec: ChartSpec; width: number }> } = {};

/** Loads the chart library, for pages that will show a chart once they have its values. */
export const loadCharts = () =>
  import('./ChartCanvas').then((module) => void (loaded.ChartCanvas = module.default));

/** A chart. The chart library loads with the first one that is shown, if not before. */
export function Chart({ spec }: { spec: ChartSpec }) {
  // Starts as ready if an earlier chart or `loadCharts` has already filled `loaded`, so no loading
  // state flashes up.
  const [status, setStatus] = useState<AnswerStatus>(loaded.ChartCanvas ? 'ready' : 'loading');
  const [width, setWidth] = useState(0);
  const { tones } = useTheme();
  useEffect(() => {
    if (status !== 'loading') return;
    loadCharts().then(
      () => setStatus('ready'),
      () => setStatus('failed'),
    );
  }, [status]);

  // `loaded` isn't state, so filling it renders nothing. The change to 'ready' causes the render
  // that finds the component here.
  const { ChartCanvas } = loaded;
  return (
    <AnswerArea status={status} height={spec.height} onRetry={() => setStatus('loading')}>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel={spec.points.map(({ tip }) => tip).join('; ')}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        style={{ height: spec.height }}
      >
        {ChartCanvas && width > 0 && <ChartCanvas spec={spec} width={width} />}
        {spec.unit && (
          <Text kind="caption" color={tones.second} style={styles.unit}>
            {`单位: ${spec.unit}`}
          </Text>
        )}
      </View>
    </AnswerArea>
  );
}

const styles = StyleSheet.create({ unit: { position: 'absolute', top: 2, left: 0 } });
