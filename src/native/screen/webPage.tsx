import { useRef } from 'react';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';

export interface WebPageProps {
  /** An address, or the page itself, which then has no way to the app. */
  source: { uri: string; headers?: Record<string, string> } | { html: string };
  title: string;
  /** A text that the page at this address sent. Without it there is no channel. */
  onMessage?: (text: string) => void;
  /** The address of every page that it goes to, what that is called, and the way back if there is one. */
  onAddress?: (url: string, page: { title: string; goBack?: () => void }) => void;
  onLoad?: () => void;
  onError?: () => void;
  /** Nothing that the pages store outlives the screen. */
  incognito?: boolean;
  /** A secure page may also load plain content. */
  mixedContent?: boolean;
  scrollEnabled?: boolean;
  showsVerticalScrollIndicator?: boolean;
}

/** A page of the web inside the app. */
export function NativeWebPage({ title, source, onMessage, onAddress, mixedContent, ...rest }: WebPageProps) {
  const view = useRef<WebView>(null);
  const receive = ({ nativeEvent: { url, data } }: WebViewMessageEvent) => {
    if ('uri' in source && new URL(url).origin === new URL(source.uri).origin) onMessage?.(data);
  };
  return (
    <WebView
      ref={view}
      accessibilityLabel={title}
      source={source}
      originWhitelist={['*']}
      allowsInlineMediaPlayback
      mixedContentMode={mixedContent ? 'always' : 'never'}
      style={{ backgroundColor: 'transparent' }}
      onMessage={onMessage && receive}
      onNavigationStateChange={({ url, title: name, canGoBack }) =>
        onAddress?.(url, { title: name, goBack: canGoBack ? () => view.current?.goBack() : undefined })
      }
      onHttpError={rest.onError}
      {...rest}
    />
  );
}
