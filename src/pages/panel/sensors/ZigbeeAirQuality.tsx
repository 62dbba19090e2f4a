/*
 * Shows the current air values with advice, followed by one chart for each entry of `measures`. A
 * single status delivers four lists: two go to `AirQuality`, and the two histories go to every
 * chart. How far the screen has been seen is kept in `seen`, which a timer starts and scrolling
 * raises, and which the charts receive to decide when to draw.
 */
import { useEffect, useState } from 'react';
import { PanelAnswer } from '../../../components/panel/PanelAnswer';
import { list } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { PullScroll } from '../../../components/PullScroll';
import { motion } from '../../../config/look';
import type { AirQualityReading } from '../../../contract/device/device';
import { deviceHeight } from '../../../native/screen/screen';
import { AirChart, type AirQualityHistoryPoint, type Measure } from './AirChart';
import { AirQuality, Gap } from './AirQuality';

interface Air {
  readings: AirQualityReading[];
  advice: string[];
  hours: AirQualityHistoryPoint[];
  days: AirQualityHistoryPoint[];
}

/**
 * A status that leaves out a list stands for an empty one, because of `without`; otherwise old
 * readings could stay on screen after the sensor's values were switched off.
 */
const sensor: PanelSpec<Air> = {
  fields: {
    readings: list('zigbeeAirQualityData'),
    advice: list('proposedMeasures'),
    hours: list('airQualityZigbeeListOuts24'),
    days: list('airQualityZigbeeListOuts30'),
  },
  without: {
    zigbeeAirQualityData: [],
    proposedMeasures: [],
    airQualityZigbeeListOuts24: [],
    airQualityZigbeeListOuts30: [],
  },
  // Returns nothing, whatever a push carries, so the lists aren't filled from it.
  push: () => undefined,
};

/**
 * The order here is the order on screen. `field` names the property of a history point to draw and
 * is also the React key, so it must be unique.
 */
const measures: Measure[] = [
  { title: 'PM2.5', unit: 'ug/m³', field: 'pm25', kind: 'line', straight: true, filled: true },
  { title: '温度', unit: '°C', field: 'temperature', kind: 'bar' },
  { title: '湿度', unit: '%', field: 'humidity', kind: 'bar' },
  { title: 'TVOC', unit: 'mg/m³', field: 'tvoc', kind: 'line' },
  { title: 'CO₂', unit: 'ppm', field: 'co2', kind: 'line' },
];

/** The current air readings of a room, with charts of the last hours and days. */
export default function ZigbeeAirQuality() {
  const panel = usePanel(sensor);
  // What remains in `air` is spread into `AirQuality` as props, so a field added to `Air` ends up
  // there too unless it is taken out here.
  const { hours, days, ...air } = panel.state;
  // The lowest position seen so far, plus some lead. It only grows: with a `deviceHeight` of 800,
  // a bottom of 900 makes it 1100, and scrolling on to 1000 changes nothing.
  const [seen, setSeen] = useState(0);
  // `Math.max` keeps a larger value that scrolling may have set before the timer fires.
  useEffect(() => {
    // The first chart is drawn after the screen has moved in, since it would hold up that animation.
    const timer = setTimeout(() => setSeen((now) => Math.max(now, deviceHeight)), motion.enter);
    // Leaving before the animation has ended must not set state afterwards.
    return () => clearTimeout(timer);
  }, []);
  return (
    <Panel panel={panel} ownRetry={!panel.isLoaded} surface="page">
      <PullScroll
        onPull={() => panel.reload(false)}
        // Charts are drawn a little before they scroll into view.
        onSeen={(bottom) => setSeen((now) => (bottom > now ? bottom + deviceHeight / 4 : now))}
      >
        <Gap />
        <PanelAnswer panel={panel} isKnown={panel.isLoaded} height={deviceHeight * 0.6}>
          <AirQuality {...air} />
          {!air.advice.length && <Gap />}
          {measures.map((measure) => (
            <AirChart key={measure.field} {...measure} history={{ hours, days }} seen={seen} />
          ))}
        </PanelAnswer>
      </PullScroll>
    </Panel>
  );
}
