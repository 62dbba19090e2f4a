import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { statusBar } from '../../native/screen/statusBar';
import { useTheme } from '../../store/hooks';

/** Sets the status bar's color while this screen shows, and then returns it to that of the look. */
export const useStatusBar = (style: 'light' | 'dark') => useStatusBarWhile(useIsFocused(), style);

/** The same for overlays, which aren't screens. */
export function useStatusBarWhile(isShown: boolean, style: 'light' | 'dark') {
  const { isDark } = useTheme();
  useEffect(() => {
    if (!isShown) return;
    statusBar.setStyle(style);
    return () => statusBar.setStyle(isDark ? 'light' : 'dark');
  }, [isShown, style, isDark]);
}
