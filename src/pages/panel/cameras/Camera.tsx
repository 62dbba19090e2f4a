import { Page } from '../../../components/page/Page';
import { SitePage } from '../../../components/page/SitePage';
import { useSignedAddress } from '../../../components/page/useSignedAddress';
import { NetUrls } from '../../../config/netUrls';
import { useParams } from '../../../navigation/useNavigation';

/** What a camera sees, as a page of the cloud. */
export default function Camera() {
  const { deviceData, deviceId = deviceData?.deviceId } = useParams<'Camera'>();
  const address = useSignedAddress(NetUrls.qzvideo, { deviceId });
  return address ? <SitePage title="监控" address={address} incognito /> : <Page title="监控" />;
}
