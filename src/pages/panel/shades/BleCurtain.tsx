/*
 * Draws a motor-driven curtain or blind, with a reading and a level control below it. The device's
 * opening passes through `usePanel`; the drawings get it inverted, while the reading and the
 * control use it as it is.
 */
import { whole } from '../../../components/panel/fields';
import { LevelControl, levelOf } from '../../../components/panel/LevelControl';
import { Reading } from '../../../components/panel/readings';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Blind } from './Blind';
import { Cloth, Drapes } from './covers';
import { MotionPanel } from '../../../components/panel/MotionPanel';
import { WindowView } from './WindowView';

/** Unlike the wired motors, this one reports how far it is open, not how far it is closed. */
const curtain: PanelSpec<{ open: number }> = {
  fields: { open: whole('percent', { min: 0, max: 100 }) },
  // Renames the record's `value` to the attribute that `open` is read from.
  seed: ({ value }) => ({ percent: value }),
};

/** A curtain or blind with a Bluetooth motor. */
export default function BleCurtain() {
  const panel = usePanel(curtain);
  const { state, known, isHeld, device } = panel;
  // The covers are drawn by how far they are closed: 30 open gives 70 closed.
  const closed = 100 - state.open;
  // Any other type, or a missing device, is drawn as a blind.
  const type = device?.attributeTypeName === 'ble-window-curtain' ? 2 : 1;
  return (
    <MotionPanel
      panel={panel}
      type={type}
      motion="state"
      stage={
        type === 2 ? (
          <WindowView shape="curtain">
            <Drapes closed={closed} isHeld={isHeld} />
          </WindowView>
        ) : (
          <Blind closed={closed} isHeld={isHeld}>
            <Cloth isHeld={isHeld} />
          </Blind>
        )
      }
    >
      <Reading label="开至" value={known.open} unit="%" />
      <LevelControl label="开至" quick={[0, 25, 50, 75, 100]} {...levelOf(panel, 'open')} />
    </MotionPanel>
  );
}
