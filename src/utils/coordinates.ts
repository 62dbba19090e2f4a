export interface Position {
  longitude: number;
  latitude: number;
}

/** The ellipsoid that Chinese maps are computed on: its half axis in metres, and its eccentricity squared. */
const AXIS = 6_378_245;
const ECCENTRICITY = 0.006693421622965943;

/** A sum of sine waves, each given by its height and half its period. */
const waves = (at: number, parts: [height: number, half: number][]) =>
  parts.reduce((sum, [height, half]) => sum + height * Math.sin((at / half) * Math.PI), 0) * (2 / 3);

const isInChina = ({ longitude, latitude }: Position) =>
  longitude > 72.004 && longitude < 137.8347 && latitude > 0.8293 && latitude < 55.8271;

/**
 * Phones report satellite coordinates (WGS-84), but maps of China are shifted by up to 700 m (GCJ-02). Without the
 * conversion, a look-up would find a neighbor's address.
 */
export function toChineseMap(position: Position): Position {
  if (!isInChina(position)) return position;
  const { longitude, latitude } = position;
  const [x, y] = [longitude - 105, latitude - 35];
  const root = Math.sqrt(Math.abs(x));
  const fine = waves(x, [
    [20, 1 / 6],
    [20, 1 / 2],
  ]);
  const north =
    -100 +
    2 * x +
    3 * y +
    0.2 * y * y +
    0.1 * x * y +
    0.2 * root +
    fine +
    waves(y, [
      [20, 1],
      [40, 3],
      [160, 12],
      [320, 30],
    ]);
  const east =
    300 +
    x +
    2 * y +
    0.1 * x * x +
    0.1 * x * y +
    0.1 * root +
    fine +
    waves(x, [
      [20, 1],
      [40, 3],
      [150, 12],
      [300, 30],
    ]);
  const radians = (latitude / 180) * Math.PI;
  const flattened = 1 - ECCENTRICITY * Math.sin(radians) ** 2;
  const metresNorth = ((AXIS * (1 - ECCENTRICITY)) / flattened ** 1.5) * (Math.PI / 180);
  const metresEast = (AXIS / Math.sqrt(flattened)) * Math.cos(radians) * (Math.PI / 180);
  return { longitude: longitude + east / metresEast, latitude: latitude + north / metresNorth };
}
