import { SitePage } from '../../components/page/SitePage';
import { useParams } from '../../navigation/useNavigation';

const isFirstPage = (url: string) => url.includes('/h5Index');

/** Shows the web pages of a gateway that has its own pages for its configuration. */
export default function BleConfigWebPage() {
  const { url = '' } = useParams<'BleConfigWebPage'>();
  return (
    <SitePage
      title=""
      address={url}
      headers={{ 'Cache-Control': 'no-cache' }}
      isTitled
      isFirstPage={isFirstPage}
      incognito
      mixedContent
    />
  );
}
