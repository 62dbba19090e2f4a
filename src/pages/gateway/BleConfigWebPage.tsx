import { SitePage } from '../../components/page/SitePage';
import { useParams } from '../../navigation/useNavigation';

const isFirstPage = (url: string) => url.includes('/h5Index');

/** The site's script may stop unless the app listens. Only the arrival is logged, since it may send a password. */
const noteMessage = () => console.log('message from the site of a gateway');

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
      onMessage={noteMessage}
      incognito
      mixedContent
    />
  );
}
