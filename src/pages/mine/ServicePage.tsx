import { SitePage } from '../../components/page/SitePage';
import { useParams } from '../../navigation/useNavigation';

interface Props {
  address: string;
  /** The titles of the web pages replace the screen's own. */
  isTitled?: boolean;
}

/** A web page of the service. Its address gets the account's phone number. */
export function ServicePage({ address, isTitled }: Props) {
  const { title = '', userData } = useParams<'AboutUs' | 'Questions'>();
  return (
    <SitePage
      title={title}
      address={`${address}?id=${encodeURIComponent(userData?.phone ?? '')}`}
      isTitled={isTitled}
      showsVerticalScrollIndicator={false}
    />
  );
}
