import { WebView, type WebViewMessageEvent } from 'react-native-webview';

export interface WebPageProps {
  /** An address, or the page itself, which then has no way to the app. */
  source: { uri: string } | { html: string };
  title: string;
  /** A text that the page at this address sent. Without it there is no channel. */
  onMessage?: (text: string) => void;
  /** The address of every page that it goes to. */
  onAddress?: (url: string) => void;
  onLoad?: () => void;
  onError?: () => void;
  /** Nothing that the pages store outlives the screen. */
  incognito?: boolean;
  /** A secure page may also load plain content. */
  mixedContent?: boolean;
  scrollEnabled?: boolean;
}

/** A page of the web inside the app. */
export function NativeWebPage({ title, source, onMessage, onAddress, mixedContent, ...rest }: WebPageProps) {
  const receive = ({ nativeEvent: { url, data } }: WebViewMessageEvent) => {
    if ('uri' in source && new URL(url).origin === new URL(source.uri).origin) onMessage?.(data);
  };
  return (
    <WebView
      accessibilityLabel={title}
      source={source}
      originWhitelist={['*']}
      mixedContentMode={mixedContent ? 'always' : 'never'}
      style={{ backgroundColor: 'transparent' }}
      onMessage={onMessage && receive}
      onNavigationStateChange={({ url }) => onAddress?.(url)}
      onHttpError={rest.onError}
      {...rest}
    />
  );
}
