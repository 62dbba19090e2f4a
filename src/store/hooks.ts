import { createContext, useContext } from 'react';
import { useSelector } from 'react-redux';
import { tonesDark, tonesLight, type Tones } from '../config/look';
import type { Palette } from '../config/palettes';
import type { StoreState, ThemeInfo } from '.';
import { isJunior } from './role';

export interface Theme extends ThemeInfo {
  colors: Palette;
  tones: Tones;
}

/** Fixes the theme for a part of the screen, whatever look the person chose. */
export const FixedTheme = createContext<ThemeInfo | undefined>(undefined);

/** The current palette and the tones that belong to it. */
export function useTheme(): Theme {
  const chosen = useSelector((state: StoreState) => state.themeInfo);
  const { colors, isDark } = useContext(FixedTheme) ?? chosen;
  return { colors, isDark, tones: isDark ? tonesDark : tonesLight };
}

export const useUserInfo = () => useSelector((state: StoreState) => state.userInfo);

/** True for ordinary members, who may control things but not create or sort them, and while the role is unknown. */
export const useIsJuniorUser = () => isJunior(useUserInfo());
