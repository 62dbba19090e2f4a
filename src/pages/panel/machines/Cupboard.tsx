/*
 * Shows and moves a motorised drawer. The reported unwind becomes the state's open value, which
 * feeds both the slider and a side view of the cupboard, while what the slider chooses is sent
 * back as unwind. The picture knows four positions only, so the exact percentage is read from the
 * slider.
 */
import { Rect } from 'react-native-svg';
import { MachinePart, MachinePicture, useMetal } from '../../../components/panel/MachinePicture';
import { whole } from '../../../components/panel/fields';
import { MotionPanel } from '../../../components/panel/MotionPanel';
import { usePanel, type PanelSpec } from '../../../components/panel/usePanel';
import { ValueSlider, type Level } from '../../../components/panel/ValueSlider';
import { motion } from '../../../config/look';
import { px2DP } from '../../../native/screen/screen';

interface Drawer {
  open: number;
}

/**
 * The seed puts a starting value under the same name as a report, so both are read by the one rule
 * in fields.
 */
const drawer: PanelSpec<Drawer> = {
  fields: { open: whole('unwind') },
  seed: ({ value }) => ({ unwind: value }),
};

const level: Level<Drawer> = { name: 'open', label: '位置', unit: '%', quick: [0, 25, 50, 75, 100] };

/** How far the picture shows the drawer out: not at all, a little, mostly or all the way. */
const shownOpen = (open: number) => (open < 1 || open > 100 ? 0 : open <= 50 ? 0.35 : open < 100 ? 0.7 : 1);

/** A drawer with a motor. */
export default function Cupboard() {
  // Examples for the picture: 30 gives 0.35, 75 gives 0.7 and 100 gives 1. A report of 120 is
  // drawn as closed.
  const panel = usePanel(drawer);
  return (
    <MotionPanel
      panel={panel}
      type={2}
      debug={false}
      color="#3E7EF7"
      stage={<DrawerPicture out={shownOpen(panel.state.open)} />}
    >
      <ValueSlider panel={panel} level={level} bare />
    </MotionPanel>
  );
}

/** The drawer, seen from its side. */
function DrawerPicture({ out }: { out: number }) {
  // The drawer is drawn before the cupboard, whose body then covers it, so it seems to slide out
  // from inside. At 0.35 it moves 82 * 0.35 = 28.7 units to the right.
  const { body, line, well, foot } = useMetal();
  const front = (y: number) => <Rect x={156} y={y} width={8} height={32} rx={3} fill={line} />;
  return (
    <MachinePicture>
      <MachinePart
        at={[60, 70, 104, 32]}
        style={{
          transform: [{ translateX: px2DP(82) * out }],
          transitionProperty: 'transform',
          transitionDuration: motion.follow,
        }}
      >
        <Rect x={6} y={6} width={92} height={24} rx={2} fill={foot} />
        <Rect x={96} width={8} height={32} rx={3} fill="#2650D7" />
      </MachinePart>
      <MachinePart at={[0, 0, 300, 190]}>
        <Rect x={48} y={154} width={120} height={10} rx={5} fill={foot} opacity={0.6} />
        <Rect x={56} y={26} width={100} height={132} rx={6} fill={body} />
        <Rect x={66} y={76} width={80} height={20} rx={3} fill={well} />
        {front(34)}
        {front(106)}
      </MachinePart>
    </MachinePicture>
  );
}
