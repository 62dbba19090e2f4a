import { useEffect, useEffectEvent, useRef } from 'react';
import type { WebPageProps } from './webPage';

/**
 * An `iframe` in place of the phone's web view. Pages send their messages to `parent`. The app can't see the address of
 * a page on another host.
 */
export function NativeWebPage({
  source,
  title,
  onMessage,
  onAddress,
  onLoad,
  onError,
  scrollEnabled,
}: WebPageProps) {
  const frame = useRef<HTMLIFrameElement>(null);
  /** Addresses from the first page to the current one. */
  const trail = useRef<string[]>([]);
  const address = 'uri' in source ? source.uri : undefined;
  const receive = useEffectEvent(({ source: sender, origin, data }: MessageEvent) => {
    const isOpened = address !== undefined && origin === new URL(address, location.href).origin;
    if (isOpened && sender === frame.current?.contentWindow && typeof data === 'string') onMessage?.(data);
  });

  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  const follow = ({ location, document: { title: name } }: Window) => {
    const { href } = location;
    const before = trail.current.at(-2);
    if (href === before) trail.current.pop();
    else if (href !== trail.current.at(-1)) trail.current.push(href);
    const last = trail.current.at(-2);
    onAddress?.(href, { title: name, goBack: last ? () => location.replace(last) : undefined });
  };

  const reportError = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (!address) return;
    // An `iframe` doesn't report whether its page could be loaded, so this also requests it.
    const asked = new AbortController();
    fetch(address, { signal: asked.signal, mode: 'no-cors' }).then(
      (answer) => answer.type !== 'opaque' && !answer.ok && reportError(),
      (failure: Error) => failure.name !== 'AbortError' && reportError(),
    );
    return () => asked.abort();
  }, [address]);

  return (
    <iframe
      ref={frame}
      title={title}
      src={address}
      srcDoc={'html' in source ? source.html : undefined}
      // Sandboxed, since foreign HTML would otherwise run as part of the app and could read the token.
      sandbox={'html' in source ? 'allow-scripts allow-popups' : undefined}
      scrolling={scrollEnabled === false ? 'no' : undefined}
      onLoad={() => {
        onLoad?.();
        try {
          if (frame.current?.contentWindow) follow(frame.current.contentWindow);
        } catch {
          // Browsers don't let the app look into a page of another host.
        }
      }}
      style={{ flex: 1, width: '100%', height: '100%', border: 0 }}
    />
  );
}
