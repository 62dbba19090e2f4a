import { useRef } from 'react';
import { WebView, type WebViewMessageEvent } from 'react-native-webview';

export interface WebPageProps {
  /** An address, or the page's HTML, which then can't send messages to the app. */
  source: { uri: string; headers?: Record<string, string> } | { html: string };
  title: string;
  /** Gets the texts that the page at `source.uri` sends. Without it, pages can't send any. */
  onMessage?: (text: string) => void;
  /** Runs for each page that opens, with its address and title, and `goBack` if there is a page before. */
  onAddress?: (url: string, page: { title: string; goBack?: () => void }) => void;
  onLoad?: () => void;
  onError?: () => void;
  /** Deletes what the pages store when the screen closes. */
  incognito?: boolean;
  /** Lets an HTTPS page load HTTP content. */
  mixedContent?: boolean;
  scrollEnabled?: boolean;
  showsVerticalScrollIndicator?: boolean;
}

/** Shows a web page inside the app. */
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
