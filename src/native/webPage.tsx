import { WebView } from 'react-native-webview';

export interface WebPageProps {
  /** An address, or the page itself. */
  source: { uri: string } | { html: string };
  title: string;
  /** A text that the page sent. */
  onMessage?: (text: string) => void;
  /** The address of every page that it goes to. */
  onAddress?: (url: string) => void;
  onLoad?: () => void;
  onError?: () => void;
  /** Nothing that the pages store outlives the screen. */
  incognito?: boolean;
  scrollEnabled?: boolean;
  /** Runs in the page once it has loaded. */
  injectedJavaScript?: string;
}

function isFrom(source: WebPageProps['source'], sender: string): boolean {
  return 'html' in source || new URL(sender).origin === new URL(source.uri).origin;
}

/** A page of the web inside the app. */
export function NativeWebPage({ title, onMessage, onAddress, source, ...rest }: WebPageProps) {
  return (
    <WebView
      accessibilityLabel={title}
      source={source}
      originWhitelist={['*']}
      mixedContentMode="always"
      style={{ backgroundColor: 'transparent' }}
      onMessage={({ nativeEvent }) => {
        if (isFrom(source, nativeEvent.url)) onMessage?.(nativeEvent.data);
      }}
      onNavigationStateChange={({ url }) => onAddress?.(url)}
      onHttpError={rest.onError}
      {...rest}
    />
  );
}
