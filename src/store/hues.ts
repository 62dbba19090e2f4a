import { useTheme } from './hooks';

/** Colors of devices that are on, as in their pictures. */
export const lightHues = { lamp: '#E07B00', climate: '#0B97A0', other: '#2650D7' };
const night: typeof lightHues = { lamp: '#FFB340', climate: '#25CAD2', other: '#6C93FF' };

export const useHues = () => (useTheme().isDark ? night : lightHues);
