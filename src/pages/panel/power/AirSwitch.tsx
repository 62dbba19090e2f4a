/*
 * Shows a measuring breaker as a big switch with the word ON or OFF above it and three readings at
 * the foot. The spec maps the record to a numeric status and three texts; the component reduces
 * the status to on or off and sends the opposite when pressed. The word is taken from `known`, so
 * it stays "-" until a status has been reported, while the switch already draws `state`.
 */
import { StyleSheet } from 'react-native';
import { BigSwitch } from '../../../components/panel/BigSwitch';
import { text, whole } from '../../../components/panel/fields';
import { PanelStage } from '../../../components/panel/Panel';
import { PowerPanel } from '../../../components/panel/PowerPanel';
import { Reported } from '../../../components/panel/Reported';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Text } from '../../../components/Text';
import { Colors } from '../../../config/palettes';
import { BottomSafeMargin } from '../../../native/screen/screen';
import { Toast } from '../../../utils/overlays';
import { GlassReadings } from './GlassReadings';

const readings = {
  当前温度: text('temperature'),
  有效能耗: text('effectiveEfficiency'),
  无效能耗: text('invalidEfficiency'),
};

const breaker: PanelSpec<Record<keyof typeof readings, string> & { status: number }> = {
  fields: { ...readings, status: whole('status') },
  seed: ({ status }) => ({ status }),
  waits: true,
};

/** A circuit breaker that measures. */
export default function AirSwitch() {
  const panel = usePanel(breaker);
  const { status, ...values } = panel.state;
  // Any status but 0 counts as on, so a press at status 2 would send 0.
  const isOn = status !== 0;
  // A panel that offers a retry no longer counts as loading, so the switch then sends instead of
  // showing the toast.
  const isLoading = !panel.isLoaded && !panel.retry;
  const toggle = () =>
    isLoading ? Toast.show('正在请求数据，请稍后再试') : void panel.send({ status: isOn ? 0 : 1 });
  return (
    <PowerPanel panel={panel} status={Number(isOn)}>
      <PanelStage>
        <Reported style={styles.word}>
          <Text kind="readingSmall" bold color={Colors.white}>
            {panel.known.status === undefined ? '-' : isOn ? 'ON' : 'OFF'}
          </Text>
        </Reported>
        <BigSwitch on={isOn} onPress={toggle} />
      </PanelStage>
      <GlassReadings
        style={styles.foot}
        title="温度功率"
        columns={3}
        direction="column-reverse"
        readings={Object.entries(values).map(([name, value]) => ({ name, value: value || '-' }))}
      />
    </PowerPanel>
  );
}

const styles = StyleSheet.create({
  word: { marginBottom: 20 },
  foot: { marginBottom: BottomSafeMargin + 16 },
});
