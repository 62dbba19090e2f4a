/*
 * Controls an outdoor unit and its water pump from one panel, split into two tabs. Both tabs read
 * the same state, which is seeded from the device's status JSON, and both send their orders
 * through the same panel. The chosen tab decides which readings appear and which controls stand
 * below them. Mode and pump orders go through tell, which confirms them with a message, while
 * temperature and power are left to AirCards.
 */
import { useState } from 'react';
import { PillTabs } from '../../../components/PillTabs';
import { text, flag, whole } from '../../../components/panel/fields';
import { Panel } from '../../../components/panel/Panel';
import { ReadingCells } from '../../../components/panel/ReadingCells';
import { SignButton } from '../../../components/panel/SignButton';
import { sendCommand, usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import type { Level } from '../../../components/panel/ValueSlider';
import { useNavigation } from '../../../navigation/useNavigation';
import { useHues } from '../../../store/hues';
import { parseJson } from '../../../utils/json';
import { Toast } from '../../../utils/overlays';
import { AirCards, ButtonCard, CardPage, whileOff } from './AirCards';
import { OutdoorUnit, WaterPump } from './machines';

/** The unit of each reading, by the reading's label. */
const units = { 出水温: '℃', 进水温: '℃', 出管压: 'MPa', 进管压: 'MPa', 频率: 'Hz', 功率: 'KW' };

/**
 * The labels serve as field names too, so a reading added to units must also get a field in the
 * specification below.
 */
type Readings = Record<keyof typeof units, string>;
type Unit = Readings & { on: boolean; temperature: number; pattern: number };

/**
 * Only mode orders are refused while the unit is off: { pattern: 1 } gets the message, whereas {
 * on: true } or { waterPumpStatus: 1 } has no pattern and passes. Temperature is read from
 * refrigeratorSetValue but sent as temperature.
 */
const unit: PanelSpec<Unit> = {
  fields: {
    on: flag('externalUnitStatus'),
    temperature: { ...whole('refrigeratorSetValue', { initial: 10 }), sentAs: 'temperature' },
    // Only sent: the device never reports its mode.
    pattern: whole('pattern'),
    出水温: text('refrigeratorOutWaterTemperature'),
    进水温: text('refrigeratorInWaterTemperature'),
    出管压: text('waterSupplyPressure'),
    进管压: text('backWaterPressure'),
    频率: text('waterPumpFrequency'),
    功率: text('waterPumpPower'),
  },
  // The status is a JSON text; the empty object is the fallback for one that can't be parsed.
  seed: ({ deviceStatus }) => parseJson(deviceStatus, {}),
  refuse: ({ pattern }, { on }) => !on && pattern !== undefined && whileOff,
  send: sendCommand('id', {}),
};

/**
 * The lower end equals the initial temperature of the field above, so the slider starts within its
 * range before anything is reported.
 */
const level: Level<Unit> = {
  name: 'temperature',
  label: '温度',
  unit: '℃',
  min: 10,
  max: 46,
  quick: [10, 28, 46],
};

/**
 * The order matters: the page shows the outdoor controls for index 0 and the pump's for the other.
 */
const views: { name: string; readings: (keyof Readings)[] }[] = [
  { name: '外机', readings: ['出水温', '进水温', '出管压', '进管压'] },
  { name: '水泵', readings: ['频率', '功率'] },
];

/** Cools or heats water outdoors, and pumps it through the house. */
export default function AirconditionPump() {
  const panel = usePanel(unit);
  // No field holds the pump's own switch, so its picture follows the reported frequency: '35'
  // shows it running, while '0', an empty text or anything that isn't a number shows it stopped.
  const { state, send } = panel;
  const { isOpen } = useNavigation();
  const { teal } = useHues();
  const [view, setView] = useState(0);
  // The buttons don't change after an order, so this message is the confirmation. It needs a
  // successful send, and isOpen is asked after the wait, so that no message appears once the
  // person has left the screen.
  const tell = async (order: { pattern: number } | { waterPumpStatus: number }) => {
    if ((await send(order)) && isOpen()) Toast.show('操作成功');
  };
  return (
    <Panel panel={panel} surface="header">
      <CardPage>
        <PillTabs names={views.map(({ name }) => name)} chosen={view} onChoose={setView} color={teal} />
        <ReadingCells
          readings={views[view].readings.map((name) => ({
            name,
            value: state[name] || '-',
            unit: units[name],
          }))}
        />
        {view === 0 ? (
          <>
            <OutdoorUnit on={state.on} />
            <AirCards panel={panel} level={level} color="#1DCAD3">
              <SignButton
                label="模式"
                sign={{ text: '制冷', icon: 'ac_unit' }}
                off={!state.on}
                onPress={() => void tell({ pattern: 1 })}
              />
              <SignButton
                label="模式"
                sign={{ text: '制热', icon: 'sunny' }}
                off={!state.on}
                onPress={() => void tell({ pattern: 8 })}
              />
            </AirCards>
          </>
        ) : (
          <>
            <WaterPump on={Number(state.频率) > 0} />
            <ButtonCard>
              <SignButton
                label="水泵"
                sign={{ text: '开启', icon: 'water_pump' }}
                onPress={() => void tell({ waterPumpStatus: 1 })}
              />
              <SignButton
                label="水泵"
                sign={{ text: '关闭', icon: 'power_settings_new' }}
                off
                onPress={() => void tell({ waterPumpStatus: 0 })}
              />
            </ButtonCard>
          </>
        )}
      </CardPage>
    </Panel>
  );
}
