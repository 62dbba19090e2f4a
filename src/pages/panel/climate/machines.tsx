/*
 * Draws climate machines as vector pictures on an area of 300 by 190 units. Shapes are painted in
 * the order they are written, so pipes, feet and air streams come before the casings that may
 * cover their ends. Nothing is stored here: the props alone decide the accent colours, and the
 * machines with a wheel pass `on` to a `Fan` laid over the finished drawing.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import { Fan, MachinePart, MachinePicture, useMetal } from '../../../components/panel/MachinePicture';

/**
 * Marks a running machine: the small light of the outdoor unit and the inside of the pump's pipes.
 * The indoor unit takes the colour of its air instead.
 */
const working = '#25CAD2';
/**
 * Top edges of the slats, which also serve as React keys and so must differ. With a step of 11 and
 * a height of 4, a gap of 7 stays between slats; the last one ends at 119, above the light at 134.
 */
const louvres = [60, 71, 82, 93, 104, 115];

/** The unit on the balcony; its fan turns while it is on. */
export function OutdoorUnit({ on }: { on: boolean }) {
  // The fan has the same centre as the two circles, 124 and 93, so all three must be moved
  // together.
  const { body, line, well, foot } = useMetal();
  return (
    <MachinePicture>
      <MachinePart at={[0, 0, 300, 190]}>
        <Rect x={60} y={154} width={180} height={10} rx={5} fill={foot} opacity={0.6} />
        <Rect x={78} y={140} width={26} height={19} rx={2} fill={foot} />
        <Rect x={196} y={140} width={26} height={19} rx={2} fill={foot} />
        <Rect x={64} y={38} width={172} height={110} rx={12} fill={body} />
        <Circle cx={124} cy={93} r={44} fill={well} stroke={line} strokeWidth={1.5} />
        <Circle cx={124} cy={93} r={30} fill="none" stroke={line} />
        {louvres.map((y) => (
          <Rect key={y} x={184} y={y} width={38} height={4} rx={2} fill={line} />
        ))}
        <Circle cx={217} cy={134} r={3} fill={on ? working : line} />
      </MachinePart>
      <Fan at={[124, 93]} size={80} on={on} />
    </MachinePicture>
  );
}

/** A water pump between its pipes; its wheel turns while it is on. */
export function WaterPump({ on }: { on: boolean }) {
  // The pipes are the same path stroked twice: 22 wide as the wall, then 12 wide on top, which
  // leaves a rim of 5 on both sides. A change to one path must be made to the other.
  const { body, line, well, foot } = useMetal();
  return (
    <MachinePicture>
      <MachinePart at={[0, 0, 300, 190]}>
        <Path d="M0 96H118M182 70V0" stroke={foot} strokeWidth={22} fill="none" />
        <Path d="M0 96H118M182 70V0" stroke={on ? working : line} strokeWidth={12} fill="none" />
        <Rect x={72} y={154} width={170} height={10} rx={5} fill={foot} opacity={0.6} />
        <Path d="M112 158L124 130H176L188 158Z" fill={foot} />
        <Rect x={184} y={70} width={58} height={54} rx={10} fill={body} />
        {[198, 210, 222].map((x) => (
          <Rect key={x} x={x} y={80} width={4} height={34} rx={2} fill={line} />
        ))}
        <Rect x={168} y={58} width={28} height={12} rx={3} fill={body} />
        <Rect x={104} y={80} width={12} height={32} rx={3} fill={body} />
        <Circle cx={150} cy={96} r={46} fill={body} />
        <Circle cx={150} cy={96} r={34} fill={well} stroke={line} strokeWidth={1.5} />
      </MachinePart>
      <Fan at={[150, 96]} size={60} on={on} />
    </MachinePicture>
  );
}

/** The unit on the wall; `color` is that of the air it blows, and missing while it is off. */
export function IndoorUnit({ color }: { color?: string }) {
  // Without `color` the air streams get no stroke and so don't show, and the flap shrinks from 10
  // to 4. `index % 3` is 0 for the first and last stream, which makes the outer two fainter.
  const { body, line, foot } = useMetal();
  return (
    <MachinePicture>
      <MachinePart at={[0, 0, 300, 190]}>
        {[74, 108, 142, 176].map((x, index) => (
          <Path
            key={x}
            d={`M${x} 96q-10 12 0 24t0 24`}
            stroke={color}
            strokeWidth={6}
            strokeLinecap="round"
            fill="none"
            opacity={index % 3 ? 1 : 0.6}
          />
        ))}
        <Rect x={30} y={30} width={196} height={58} rx={14} fill={body} />
        <Rect x={46} y={70} width={164} height={color ? 10 : 4} rx={3} fill={color ? foot : line} />
        <Circle cx={206} cy={48} r={3} fill={color ?? line} />
      </MachinePart>
    </MachinePicture>
  );
}
