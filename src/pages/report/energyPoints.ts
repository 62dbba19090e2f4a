import { chartPoint } from '../../components/report/chartSpec';
import type { EnergyPoint } from '../../network/contract/home';

export const energyPoints = (list: EnergyPoint[] = [], valueText = (value: number) => `${value} kWh`) =>
  list.map(({ timeX, quantity, dateTime = '' }) =>
    chartPoint(timeX, quantity, (value) => `${dateTime}\n${valueText(value)}`),
  );
