/** The whites that a lamp can do, in kelvin: "2700-6500" as it says them itself. */
export function kelvinRange(scope = ''): { min: number; max: number } {
  const [min, max] = scope.split('-').map((end) => parseInt(end));
  return { min: min || 1000, max: max || 10000 };
}

/** In whole hundreds, for a share of the range from its warm end. */
export function kelvinOf(percent: number, scope?: string): number {
  const { min, max } = kelvinRange(scope);
  const kelvin = min + Math.floor((max - min) / 100) * percent;
  return Math.floor(kelvin / 100) * 100;
}
