/*
 * Shows the readings and advice for the air in a room, under a notice when the sensor is offline.
 * The `sensor` spec loads the merged status and maps the cloud's names to those of `Air`, and
 * `usePanel` keeps the result for `AirQuality`. Old readings stay visible while offline. Pulling
 * down and the attribute event both load the status again.
 */
import { StyleSheet, View } from 'react-native';
import { PanelAnswer } from '../../../components/panel/PanelAnswer';
import { Icon } from '../../../components/art/Icon';
import { flag, list, text } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { PullScroll } from '../../../components/PullScroll';
import { Text } from '../../../components/Text';
import { NotificationKeys } from '../../../config/constants';
import { deviceHeight } from '../../../native/screen/screen';
import { callCloud } from '../../../network/callCloud';
import type { AirQualityReading } from '../../../contract/device/device';
import { useTheme } from '../../../store/hooks';
import { useEvent } from '../../../utils/eventBus';
import { AirQuality, Gap } from './AirQuality';

/**
 * Except for `isOnline`, the names must match the props of `AirQuality`, which gets the rest by
 * spreading. For `isOnline`, true, 1 and "1" count as online; a missing value or the text "true"
 * does not.
 */
interface Air {
  readings: AirQualityReading[];
  advice: string[];
  isOnline: boolean;
  time: string;
}

const sensor: PanelSpec<Air> = {
  fields: {
    readings: list('airQualityList'),
    advice: list('advise'),
    // A sensor counts as offline unless the cloud says that it is online.
    isOnline: { ...flag('isOnline', true), read: (raw) => raw === true || Number(raw) === 1 },
    time: text('timestamp'),
  },
  load: (deviceId, options) => callCloud('getMergeDeviceStatus', { deviceId }, options),
  // People may have switched off every value that the sensor measures.
  without: { airQualityList: [], advise: [], timestamp: '' },
  push: 'reload',
};

/** What one sensor or several together say about the air of a room. */
export default function Sensor() {
  const panel = usePanel(sensor);
  // `state` is read without checks for undefined, such as on the lengths below, whereas `known` is
  // what tells a loaded value from one that is still missing.
  const { isOnline, ...air } = panel.state;
  // Every answer sets `advice`, so it shows whether there was an answer yet.
  const isKnown = panel.known.advice !== undefined;
  // Changed attributes may alter which values are listed, so the whole status is loaded anew.
  useEvent(NotificationKeys.sensorAttributesUpdate, () => void panel.reload());
  const { tones } = useTheme();
  return (
    <Panel panel={panel} ownRetry={!isKnown} surface="page" ownOffline={!isOnline}>
      <PullScroll onPull={() => panel.reload(false)}>
        {isOnline ? (
          <Gap />
        ) : (
          <View style={[styles.offline, { backgroundColor: tones.notice }]}>
            <Icon name="cloud_off" size={18} color={tones.noticeText} />
            <Text kind="extra" color={tones.noticeText}>
              该设备已离线，历史数据仅供参考
            </Text>
          </View>
        )}
        <PanelAnswer
          panel={panel}
          isKnown={isKnown}
          isEmpty={!air.readings.length && !air.advice.length}
          height={deviceHeight * 0.6}
        >
          <AirQuality {...air} />
        </PanelAnswer>
      </PullScroll>
    </Panel>
  );
}

const styles = StyleSheet.create({
  offline: { height: 40, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
});
