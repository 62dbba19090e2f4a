import { useTheme } from '../../store/hooks';

/** The colours of what works, as in the device pictures. */
const light = { lamp: '#E07B00', climate: '#0B97A0', other: '#2650D7' };
const night: typeof light = { lamp: '#FFB340', climate: '#25CAD2', other: '#6C93FF' };

export const useHues = () => (useTheme().isDark ? night : light);
