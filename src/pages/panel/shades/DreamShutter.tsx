/*
 * Controls a shutter by its position and by the angle of its slats, whose range depends on the
 * position. `turn` gives that range, `held` forces an angle into it, and `moved` applies it to
 * each drag of the position, so preview and command carry the same pair of values.
 */
import { whole } from '../../../components/panel/fields';
import { LevelControl, levelOf } from '../../../components/panel/LevelControl';
import { LevelRow, positions, positionWord } from '../../../components/panel/readings';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { Drawn, Leaf } from './covers';
import { MotionPanel } from '../../../components/panel/MotionPanel';
import { WindowView } from './WindowView';

type Shutter = { closed: number; angle: number };

/** Only the closed shutter can turn its slats all the way. */
const turn = (closed: number) =>
  closed < 100
    ? { min: 45, max: 135, quick: [45, 90, 135] }
    : { min: 0, max: 180, quick: [0, 45, 90, 135, 180] };

/**
 * At 80 closed, an angle of 180 becomes 135 and one of 10 becomes 45; at 100 closed both stay as
 * they are.
 */
function held({ closed, angle }: Shutter): Shutter {
  const { min, max } = turn(closed);
  return { closed, angle: Math.min(Math.max(angle, min), max) };
}

const shutter: PanelSpec<Shutter> = {
  fields: { closed: whole('unwind', { min: 0, max: 100 }), angle: whole('angle', { min: 0, max: 180 }) },
  // The value is stored under the raw name `unwind`, from which the field `closed` is read.
  seed: ({ value }) => ({ unwind: value }),
  settle: held,
};

/** Two leaves of upright slats that turn. */
export default function DreamShutter() {
  const panel = usePanel(shutter);
  const { state, known, send, preview, isHeld } = panel;
  // Moving from 100 to 60 at an angle of 0 gives `{ closed: 60, angle: 45 }`.
  const { closed, angle } = state;
  /** The slats turn with the position only as far as they must, and not at all while their angle is unknown. */
  const moved = (to: number) => (panel.isUnknown('angle') ? { closed: to } : held({ closed: to, angle }));
  return (
    <MotionPanel
      panel={panel}
      type={2}
      color="#5C8DFF"
      stage={
        <WindowView shape="blind" onColor>
          {(['left', 'right'] as const).map((side) => (
            <Drawn key={side} from={side} closed={closed} isHeld={isHeld}>
              <Leaf angle={angle} isHeld={isHeld} />
            </Drawn>
          ))}
        </WindowView>
      }
    >
      <LevelRow title="位置" value={known.closed} unit="%" word={positionWord(known.closed)}>
        <LevelControl
          label="位置"
          quick={positions}
          {...levelOf(panel, 'closed')}
          onSlide={(value) => preview(moved(value))}
          onRelease={(value) => send(moved(value), { stays: true })}
        />
      </LevelRow>
      <LevelRow title="角度" value={known.angle} unit="°">
        <LevelControl label="角度" unit="°" {...turn(closed)} {...levelOf(panel, 'angle')} />
      </LevelRow>
    </MotionPanel>
  );
}
