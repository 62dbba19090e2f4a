/*
 * Wraps the native page in three states: loading, loaded and failed. A load event ends the wait,
 * while an error or too long a wait puts the retry button in place of the page. A retry returns to
 * loading, which mounts a new page.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { NativeWebPage, type WebPageProps } from '../../native/screen/webPage';
import { useTheme } from '../../store/hooks';
import { ListError } from '../loading/listStates';

/** Milliseconds after which a page counts as failed. */
const PATIENCE = 20_000;

/** A web page with a spinner while it loads, and a button to try again if it fails. */
export function WebPage({ onLoad, onError, ...rest }: WebPageProps) {
  const { tones } = useTheme();
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    if (state !== 'loading') return;
    // Leaving the loading state clears this timer, so a page that loads after 19 seconds isn't
    // failed at 20. A retry starts a full new wait.
    const timer = setTimeout(() => setState('failed'), PATIENCE);
    return () => clearTimeout(timer);
  }, [state]);
  if (state === 'failed') {
    return (
      <ListError
        onPress={() => {
          setAttempt(attempt + 1);
          setState('loading');
        }}
      />
    );
  }
  return (
    <View style={styles.fill}>
      <NativeWebPage
        key={attempt}
        onLoad={() => {
          // A load event that follows an error must not hide the failure.
          setState((now) => (now === 'loading' ? 'loaded' : now));
          onLoad?.();
        }}
        onError={() => {
          setState('failed');
          onError?.();
        }}
        {...rest}
      />
      {state === 'loading' && <ActivityIndicator color={tones.quiet} style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
