import { useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { isIOS } from './platform';
import { firstBars, metricsAtStart } from './screen/bars';

/**
 * On Android the app reaches to the edges of the screen, so the system no longer shrinks it for the keyboard; this view
 * does. On iPhones each page makes room for its own fields. Bars that have grown since the first screen, such as buttons
 * in place of gestures, get their room here, too.
 */
function Frame({ children }: { children: ReactNode }) {
  const insets = useSafeAreaInsets();
  const [first] = useState(() => firstBars.tell(insets));
  const grown = {
    marginTop: Math.max(0, insets.top - first.top),
    marginBottom: Math.max(0, insets.bottom - first.bottom),
  };
  return (
    <KeyboardAvoidingView behavior="padding" enabled={!isIOS} style={[styles.whole, grown]}>
      <View style={styles.whole}>{children}</View>
    </KeyboardAvoidingView>
  );
}

/** What surrounds the whole app. It stays empty until the phone has told the heights of its bars. */
export function Phone({ children }: { children: ReactNode }) {
  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <SafeAreaProvider initialMetrics={metricsAtStart}>
        <Frame>{children}</Frame>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
