import { useSelector } from 'react-redux';
import { tonesDark, tonesLight, type Tones } from '../config/look';
import type { Palette } from '../config/palettes';
import type { StoreState, ThemeInfo } from '.';

export interface Theme extends ThemeInfo {
  colors: Palette;
  tones: Tones;
}

/** The palette in force, with the colours of the look that follow from it. */
export function useTheme(): Theme {
  const { colors, isDark } = useSelector((state: StoreState) => state.themeInfo);
  return { colors, isDark, tones: isDark ? tonesDark : tonesLight };
}

export const useUserInfo = () => useSelector((state: StoreState) => state.userInfo);

/** An ordinary member may look and switch, but not create or sort. */
export const useIsJuniorUser = () => Number(useUserInfo().memberType) === 2;
