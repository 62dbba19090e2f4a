/*
 * Turns energy readings into chart points, with tips in kWh unless the caller passes its own
 * wording.
 */
import { chartPoint } from '../../components/charts/chartSpec';
import type { EnergyPoint } from '../../contract/report/energy';

export const energyPoints = (list: EnergyPoint[] = [], valueText = (value: number) => `${value} kWh`) =>
  list.map((point) => chartPoint(point, point.quantity, valueText));
