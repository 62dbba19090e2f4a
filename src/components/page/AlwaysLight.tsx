import type { ReactNode } from 'react';
import { ColorsLight } from '../../config/palettes';
import { FixedTheme } from '../../store/hooks';

const light = { colors: ColorsLight, isDark: false };

/** Keeps a screen, or a part of one, in the light look. */
export function AlwaysLight({ children }: { children: ReactNode }) {
  return <FixedTheme value={light}>{children}</FixedTheme>;
}
