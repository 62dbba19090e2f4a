import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { isIOS } from './platform';

/**
 * The frame around the whole app. On Android the app reaches to the edges of the screen, so the system no longer
 * shrinks it for the keyboard; this view does. On iPhones each page makes room for its own fields.
 */
export function Phone({ children }: { children: ReactNode }) {
  return (
    <GestureHandlerRootView style={StyleSheet.absoluteFill}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <KeyboardAvoidingView behavior="padding" enabled={!isIOS} style={styles.whole}>
          <View style={styles.whole}>{children}</View>
        </KeyboardAvoidingView>
      </SafeAreaProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ whole: { flex: 1 } });
