import { useState } from 'react';
import type { WebPageProps } from '../../native/screen/webPage';
import { Page } from './Page';
import { useNavigation } from '../../navigation/useNavigation';
import { useWayBack } from '../../navigation/useWayBack';
import { WebPage } from './WebPage';

interface Props extends Omit<WebPageProps, 'source' | 'onAddress' | 'onError'> {
  address: string;
  /** Go with the request for the first page. */
  headers?: Record<string, string>;
  /** The pages' own titles take the place of the first one. */
  isTitled?: boolean;
  /** From its first page one leaves, whatever was seen before. */
  isFirstPage?: (url: string) => boolean;
}

/** Several pages of the web. The way back first leads from one of them to the one before. */
export function SitePage({ address, headers, title, isTitled, isFirstPage, ...web }: Props) {
  const { pop } = useNavigation();
  const [shown, setShown] = useState<{ title: string; goBack?: () => void }>({ title });
  useWayBack(shown.goBack);
  return (
    <Page title={shown.title} onBack={shown.goBack ?? pop}>
      <WebPage
        title={title}
        source={{ uri: address, headers }}
        // From a page that did not come, no way leads to the one before.
        onError={() => setShown((before) => ({ title: before.title }))}
        onAddress={(url, page) => {
          // Until a page has said its title, its address stands for it.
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
