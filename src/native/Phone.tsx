import type { ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { isIOS } from './platform';

/**
 * What everything is drawn on. Android no longer makes an app smaller that reaches to the edges of the screen: here it
 * ends above the keyboard. On iPhones each page sees to its own fields.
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
