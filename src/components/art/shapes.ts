// The outlines that the app's components and its drawn pictures share.

/**
 * The path of a line of straight slopes and rounded peaks. A corner is written `x y` or `x y rounding`: how far from it,
 * at most, the slopes begin to bend.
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

/** The mark: a house whose roof is a ridge, on 80 x 74. */
export const house =
  'M4 57V46C4 41 5.5 37.5 8.5 34L25 13.5C29.5 8 37 8 41.5 13.5L46.5 20C48.8 22.8 51.5 22.8 54 20.5C58 16.8 63.5 17.3 67 21.5L72 28C75 32 76 35.5 76 40V57C76 67 69 73 60 73H20C11 73 4 67 4 57Z';
export const houseHill = 'M34 78C41 60 54 50 66 50C72 50 77 52 82 56V80H34Z';
