import { chartPoint } from '../../components/report/chartSpec';
import type { EnergyPoint } from '../../network/contract/home';

export const energyPoints = (list: EnergyPoint[] = [], valueText = (value: number) => `${value} kWh`) =>
  list.map((point) => chartPoint(point, point.quantity, valueText));
