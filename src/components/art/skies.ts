/** Behind a window and behind a machine: the sky, its sun or moon, the far and the near hills. */
export const skies = {
  day: { sky: ['#BFD9FF', '#F2F8FF'], light: '#FFC857', far: '#A6C5F8', near: '#70D0E0' },
  night: { sky: ['#0E1A33', '#294276'], light: '#F4EBCB', far: '#34559D', near: '#227493' },
} as const;
