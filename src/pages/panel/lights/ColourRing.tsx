import Svg, { Circle } from 'react-native-svg';

const hues = Array.from({ length: 36 }, (_, part) => part * 10);

/** A ring of all hues, for the button that opens the color page. */
export function ColourRing({ size }: { size: number }) {
  return (
    <Svg width={size} height={size} viewBox="-10 -10 20 20">
      {hues.map((hue) => (
        <Circle
          key={hue}
          r={7.05}
          fill="none"
          stroke={`hsl(${hue}, 90%, 58%)`}
          strokeWidth={5.9}
          // A little longer than its share of the ring, so that no gaps show.
          strokeDasharray={[1.4, 100]}
          transform={`rotate(${hue})`}
        />
      ))}
    </Svg>
  );
}
