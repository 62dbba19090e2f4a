import { useEffect, useState } from 'react';
import { Page } from '../../components/Page';
import { useNavigation, useParams } from '../../components/useNavigation';
import { WebPage } from '../../components/WebPage';
import { backButton } from '../../native/backButton';

interface Props {
  address: string;
  /** The pages' own titles take the place of the first one. */
  isTitled?: boolean;
}

/** What the service says on pages of its own. The way back first leads from one of them to the one before. */
export function ServicePage({ address, isTitled }: Props) {
  const { title = '', userData } = useParams<'AboutUs' | 'Questions'>();
  const { goBack } = useNavigation();
  const [shown, setShown] = useState<{ title: string; goBack?: () => void }>({ title });
  const goBackInside = shown.goBack;
  useEffect(() => {
    if (!goBackInside) return;
    return backButton.on(() => {
      goBackInside();
      return true;
    });
  }, [goBackInside]);

  return (
    <Page title={shown.title} onBack={goBackInside ?? goBack}>
      <WebPage
        title={title}
        source={{ uri: `${address}?id=${encodeURIComponent(userData?.phone ?? '')}` }}
        showsVerticalScrollIndicator={false}
        // From a page that did not come, no way leads to the one before.
        onError={() => setShown((before) => ({ title: before.title }))}
        onAddress={(_, page) => {
          // Until a page has said its title, its address stands for it.
          const hasName = isTitled && page.title && !/www|http/.test(page.title);
          setShown((before) => ({ title: hasName ? page.title : before.title, goBack: page.goBack }));
        }}
      />
    </Page>
  );
}
