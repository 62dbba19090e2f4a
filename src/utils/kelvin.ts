/** The color temperatures of a lamp in kelvin, from the lamp's own text such as "2700-6500". */
export function kelvinRange(scope = ''): { min: number; max: number } {
  const [min, max] = scope.split('-').map((end) => parseInt(end));
  return { min: min || 1000, max: max || 10000 };
}

/** The color temperature at `percent` of the lamp's range, counted from the warm end, in whole hundreds. */
export function kelvinOf(percent: number, scope?: string): number {
  const { min, max } = kelvinRange(scope);
  const kelvin = min + Math.floor((max - min) / 100) * percent;
  return Math.floor(kelvin / 100) * 100;
}
