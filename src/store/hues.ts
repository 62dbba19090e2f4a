import { useTheme } from './hooks';

/** The bright colors of symbols, here for the light theme. */
export const lightHues = { orange: '#E07B00', teal: '#0B97A0', blue: '#2650D7' };
const night: typeof lightHues = { orange: '#FFB340', teal: '#25CAD2', blue: '#6C93FF' };

export const useHues = () => (useTheme().isDark ? night : lightHues);
