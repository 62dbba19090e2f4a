// Outlines that the app's components share with the pictures made by `tools`.

/**
 * The SVG path of a line of straight slopes with rounded peaks. A corner is `x y` or `x y rounding`; `rounding` is how
 * far from the corner the slopes begin to bend, at most.
 */
export function ridge(line: string) {
  const corners = line.split(', ').map((corner) => corner.split(' ').map(Number));
  const path = corners.map(([x, y, rounding], i) => {
    if (!rounding) return `L${x} ${y}`;
    const towards = ([toX, toY]: number[]) => {
      const part = Math.min(rounding / Math.hypot(toX - x, toY - y), 0.5);
      return [x + (toX - x) * part, y + (toY - y) * part].map((value) => +value.toFixed(2)).join(' ');
    };
    return `L${towards(corners[i - 1])}Q${x} ${y} ${towards(corners[i + 1])}`;
  });
  return `M${path.join('').slice(1)}`;
}

/** The app's logo, 80 x 74: a house whose roof is a ridge. The hill is clipped to the house. */
export const mark = {
  house:
    'M4 57V46C4 41 5.5 37.5 8.5 34L25 13.5C29.5 8 37 8 41.5 13.5L46.5 20C48.8 22.8 51.5 22.8 54 20.5C58 16.8 63.5 17.3 67 21.5L72 28C75 32 76 35.5 76 40V57C76 67 69 73 60 73H20C11 73 4 67 4 57Z',
  hill: 'M34 78C41 60 54 50 66 50C72 50 77 52 82 56V80H34Z',
  window: { x: 21.5, y: 35.5, width: 14.5, height: 14.5, rx: 4.6 },
  /** Gradients from the first to the second color, along a line. */
  paints: {
    house: { line: { x1: 12, y1: 10, x2: 64, y2: 78 }, colors: ['#4A84FF', '#2650D7'] },
    hill: { line: { x1: 36, y1: 44, x2: 78, y2: 74 }, colors: ['#5BE7E4', '#25CAD2'] },
    window: { line: { x1: 0, y1: 36, x2: 0, y2: 50 }, colors: ['#FFD66E', '#FFB020'] },
  },
};

/** The logo's outline, placed like a symbol of the same size. */
export const outlinedMark = {
  viewBox: '-1 3 82 82',
  strokeWidth: 6,
  window: { x: 25, y: 39, width: 15, height: 15, rx: 4 },
};
