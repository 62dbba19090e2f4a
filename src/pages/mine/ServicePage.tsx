import { SitePage } from '../../components/page/SitePage';
import { useParams } from '../../navigation/useNavigation';

interface Props {
  address: string;
  /** The pages' own titles take the place of the first one. */
  isTitled?: boolean;
}

/** What the service says on pages of its own. */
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
