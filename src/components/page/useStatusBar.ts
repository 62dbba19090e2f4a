import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { statusBar } from '../../native/screen/statusBar';
import { useTheme } from '../../store/hooks';

/** Clock and battery suit the top of this screen while it shows, and the theme afterwards. */
export function useStatusBar(style: 'light' | 'dark') {
  const { isDark } = useTheme();
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isFocused) return;
    statusBar.setStyle(style);
    return () => statusBar.setStyle(isDark ? 'light' : 'dark');
  }, [isFocused, style, isDark]);
}
