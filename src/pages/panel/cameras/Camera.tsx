import { Page } from '../../../components/page/Page';
import { SitePage } from '../../../components/page/SitePage';
import { useSignedAddress } from '../../../components/page/useSignedAddress';
import { NetUrls } from '../../../config/netUrls';
import { useParams } from '../../../navigation/useNavigation';

/** The live picture of a camera, on a web page that the cloud serves. */
export default function Camera() {
  const { deviceData, deviceId = deviceData?.deviceId } = useParams<'Camera'>();
  const address = useSignedAddress(NetUrls.qzvideo, { deviceId });
  return address ? <SitePage title="监控" address={address} incognito /> : <Page title="监控" />;
}
