import type { MachineRow } from '../gateway/serialLines';

/** The machines behind the serial controllers, by the controllers' names. */
export const machines: Record<string, MachineRow> = {
  影音室投影仪: {
    hard: 1,
    baud: 9600,
    parity: 0,
    stop: 1,
    cmdType: 2,
    commands: [
      ...['POWER ON', 'POWER OFF', 'KEY UP', 'KEY LEFT', 'KEY OK', 'KEY RIGHT', 'KEY DOWN'],
      ...['VOL UP', 'VOL DOWN', 'KEY BACK', 'MODE CINEMA', 'MODE NIGHT', 'ASPECT'],
    ],
  },
  影音室矩阵控制器: {
    hard: 0,
    baud: 19200,
    parity: 2,
    stop: 1,
    cmdType: 1,
    commands: ['A5 01 5A', 'A5 02 5A', 'A5 03 5A', 'A5 04 5A'],
  },
};
