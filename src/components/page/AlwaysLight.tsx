import type { ReactNode } from 'react';
import { ColorsLight } from '../../config/palettes';
import { FixedTheme } from '../../store/hooks';

const light = { colors: ColorsLight, isDark: false };

/** Around screens that follow no theme, and parts of them. */
export function AlwaysLight({ children }: { children: ReactNode }) {
  return <FixedTheme value={light}>{children}</FixedTheme>;
}
