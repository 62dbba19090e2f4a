import { useState } from 'react';
import type { WebPageProps } from '../../native/screen/webPage';
import { Page } from './Page';
import { useNavigation } from '../../navigation/useNavigation';
import { useWayBack } from '../../navigation/useWayBack';
import { WebPage } from './WebPage';

interface Props extends Omit<WebPageProps, 'source' | 'onAddress' | 'onError'> {
  address: string;
  /** Sent with the request for the first page. */
  headers?: Record<string, string>;
  /** Shows the title of the current page instead of `title`. */
  isTitled?: boolean;
  /** Whether a page counts as a first one, from which "back" closes the screen. */
  isFirstPage?: (url: string) => boolean;
}

/** A website. "Back" first returns to its previous page, and closes the screen from the first one. */
export function SitePage({ address, headers, title, isTitled, isFirstPage, ...web }: Props) {
  const { pop } = useNavigation();
  const [shown, setShown] = useState<{ title: string; goBack?: () => void }>({ title });
  useWayBack(shown.goBack);
  return (
    <Page title={shown.title} onBack={shown.goBack ?? pop}>
      <WebPage
        title={title}
        source={{ uri: address, headers }}
        // A page that failed to load can't lead back to the one before.
        onError={() => setShown((before) => ({ title: before.title }))}
        onAddress={(url, page) => {
          // While a page has no title yet, its address is given instead.
          const hasName = isTitled && page.title && !/www|http/.test(page.title);
          setShown((before) => ({
            title: hasName ? page.title : before.title,
            goBack: isFirstPage?.(url) ? undefined : page.goBack,
          }));
        }}
        {...web}
      />
    </Page>
  );
}
