/*
 * Lays out the app inside a phone-sized column in the browser and draws the parts of the screen
 * that a real phone would add itself. The sizes come from `screen` once, when the module loads,
 * and reach the pages through the two safe area contexts, so nothing has to be measured before the
 * children render. Above the pages lie the bar with its clock and the home line, then the notices.
 * The bar's colour follows the `statusBar` store, while the clock keeps its own state.
 */
import { useEffect, useState, useSyncExternalStore, type ReactNode } from 'react';
import { StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaFrameContext, SafeAreaInsetsContext } from 'react-native-safe-area-context';
import Svg, { Path, Rect } from 'react-native-svg';
import { NotificationBanner } from './notices/notificationBanner.web';
import { screen } from './screen/screen';
import { statusBar } from './screen/statusBar.web';

/**
 * Made once outside the components, so the context value keeps its identity and a new render of
 * `Phone` alone doesn't update its readers. `styles.bar` takes its height from here, too.
 */
const insets = { top: screen.StatusBarHeight, bottom: screen.BottomSafeMargin, left: 0, right: 0 };
const frame = { x: 0, y: 0, width: screen.deviceWidth, height: screen.deviceHeight };

/** Formatted by hand: the browser's date formats take longer to set up than the rest of the screen. */
function clock() {
  const now = new Date();
  // Only the minutes are padded: five past nine gives "9:05".
  return `${now.getHours()}:${String(now.getMinutes()).padStart(2, '0')}`;
}

/** Makes the status bar dark on light content and white on everything else, as on a phone. */
const contrast = { backdropFilter: 'invert(1) grayscale(1) brightness(2) contrast(9)' } as ViewStyle;

/** The status bar and the home line of the phone that the browser plays. */
function Edges() {
  // Any value other than 'light' gives the dark colour.
  const color = useSyncExternalStore(statusBar.watch, statusBar.get) === 'light' ? '#FFFFFF' : '#1E1E1E';
  const [time, setTime] = useState(clock);
  useEffect(() => {
    // The text can lag behind the real minute by about ten seconds. Five of six ticks yield the
    // same string, for which React skips the update.
    const timer = setInterval(() => setTime(clock()), 10_000);
    return () => clearInterval(timer);
  }, []);
  // The layer covers the whole phone, so without `pointerEvents` "none" it would take each touch
  // meant for the page below.
  return (
    <View aria-hidden pointerEvents="none" style={StyleSheet.absoluteFill}>
      <View style={styles.bar}>
        <Text style={[styles.clock, { color }]}>{time}</Text>
        <Svg width={70} height={14} viewBox="0 0 70 14" fill={color}>
          <Path d="M0 9h3v4H0zM5 7h3v6H5zM10 4h3v9h-3zM15 1h3v12h-3z" />
          <Path d="M33 1c3.300 0 6.300 1.300 8.500 3.400l-1.700 1.800a9.800 9.800 0 0 0-13.600 0l-1.700-1.800A12.200 12.200 0 0 1 33 1zm0 4.600c2 0 3.900.8 5.300 2.100l-1.800 1.800a5.100 5.100 0 0 0-7 0l-1.800-1.800A7.600 7.600 0 0 1 33 5.600zm0 4.500c.8 0 1.500.300 2.100.8L33 13l-2.100-2.100c.6-.5 1.300-.8 2.100-.8z" />
          <Rect x={47.5} y={1.5} width={19} height={11} rx={3} fill="none" stroke={color} opacity={0.5} />
          <Rect x={49} y={3} width={16} height={8} rx={1.8} />
          <Path d="M68 5.500v3c.7-.3 1.100-.9 1.100-1.500s-.4-1.200-1.100-1.500z" opacity={0.6} />
        </Svg>
      </View>
      <View style={[styles.home, contrast]} />
    </View>
  );
}

/** The browser plays a phone; in a wide window it keeps a phone's width. */
export function Phone({ children }: { children: ReactNode }) {
  // Later siblings are drawn over earlier ones, so `Edges` and the banner must follow the
  // children.
  return (
    <View style={styles.desk}>
      <GestureHandlerRootView style={styles.phone}>
        <SafeAreaFrameContext.Provider value={frame}>
          <SafeAreaInsetsContext.Provider value={insets}>
            {children}
            <Edges />
            <NotificationBanner />
          </SafeAreaInsetsContext.Provider>
        </SafeAreaFrameContext.Provider>
      </GestureHandlerRootView>
    </View>
  );
}

const styles = StyleSheet.create({
  desk: { flex: 1, alignItems: 'center', backgroundColor: '#D9DEE8' },
  phone: { flex: 1, width: screen.deviceWidth, overflow: 'hidden', backgroundColor: '#F6F6F6' },
  bar: {
    height: insets.top,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingTop: 6,
    paddingLeft: 28,
    paddingRight: 17,
  },
  clock: { fontFamily: 'Barlow_600SemiBold', fontSize: 16 },
  home: { position: 'absolute', bottom: 8, alignSelf: 'center', width: 134, height: 5, borderRadius: 3 },
});
