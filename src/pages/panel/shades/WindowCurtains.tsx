/*
 * Controls a pair of curtains by one percentage. The level control changes `closed` in the panel,
 * the drapes are drawn from `panel.state`, and the reading shows the known value in figures and
 * words.
 */
import { whole } from '../../../components/panel/fields';
import { LevelControl, levelOf } from '../../../components/panel/LevelControl';
import { positions, positionWord, Reading } from '../../../components/panel/readings';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Drapes } from './covers';
import { MotionPanel } from '../../../components/panel/MotionPanel';
import { WindowView } from './WindowView';

const curtain: PanelSpec<{ closed: number }> = {
  fields: { closed: whole('unwind', { min: 0, max: 100 }) },
  // Stored under the raw name `unwind`, from which `closed` is read.
  seed: ({ value }) => ({ unwind: value }),
};

/** Curtains that open to the sides. */
export default function WindowCurtains() {
  const panel = usePanel(curtain);
  // This is the known position for the reading; it is not the one that the drapes follow.
  const { closed } = panel.known;
  return (
    <MotionPanel
      panel={panel}
      type={2}
      stage={
        <WindowView shape="curtain">
          <Drapes closed={panel.state.closed} isHeld={panel.isHeld} />
        </WindowView>
      }
    >
      <Reading value={closed} unit="%" word={positionWord(closed)} />
      <LevelControl label="位置" quick={positions} {...levelOf(panel, 'closed')} />
    </MotionPanel>
  );
}
