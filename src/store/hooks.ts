import { createContext, useContext } from 'react';
import { useSelector } from 'react-redux';
import { tonesDark, tonesLight, type Tones } from '../config/look';
import type { Palette } from '../config/palettes';
import type { StoreState, ThemeInfo } from '.';
import { isManager } from './role';

export interface Theme extends ThemeInfo {
  colors: Palette;
  tones: Tones;
}

/** Set around what stays as it is when the look changes. */
export const FixedTheme = createContext<ThemeInfo | undefined>(undefined);

/** The palette in force, with the colours of the look that follow from it. */
export function useTheme(): Theme {
  const chosen = useSelector((state: StoreState) => state.themeInfo);
  const { colors, isDark } = useContext(FixedTheme) ?? chosen;
  return { colors, isDark, tones: isDark ? tonesDark : tonesLight };
}

export const useUserInfo = () => useSelector((state: StoreState) => state.userInfo);

/** An ordinary member may look and switch, but not create or sort, nor may anybody whose role isn't known yet. */
export const useIsJuniorUser = () => !isManager(useUserInfo());

/** For a screen that was opened for somebody to look at: they may have got more rights since, or only now be known. */
export const useStillLooks = (isJuniorUser?: boolean) => useIsJuniorUser() && Boolean(isJuniorUser);
