import { SitePage } from '../../components/page/SitePage';
import { useParams } from '../../navigation/useNavigation';

const isFirstPage = (url: string) => url.includes('/h5Index');

/** The pages on which a gateway is configured that brings its own. */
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
