import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { statusBar } from '../../native/screen/statusBar';
import { useTheme } from '../../store/hooks';

/** Clock and battery suit the top of this screen while it shows, and the theme afterwards. */
export const useStatusBar = (style: 'light' | 'dark') => useStatusBarWhile(useIsFocused(), style);

/** The same for what lies above the screens. */
export function useStatusBarWhile(isShown: boolean, style: 'light' | 'dark') {
  const { isDark } = useTheme();
  useEffect(() => {
    if (!isShown) return;
    statusBar.setStyle(style);
    return () => statusBar.setStyle(isDark ? 'light' : 'dark');
  }, [isShown, style, isDark]);
}
