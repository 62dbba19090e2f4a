/*
 * Shows a lamp's controls as a web page. The device's id goes into the address, and the page
 * appears once both the address and the device data are there; until then the frame stays empty.
 */
import { Page } from '../../../components/page/Page';
import { useSignedAddress } from '../../../components/page/useSignedAddress';
import { WebPage } from '../../../components/page/WebPage';
import { NetUrls } from '../../../config/netUrls';
import { useParams } from '../../../navigation/useNavigation';

/** A lamp whose controls are a page of the cloud. */
export default function FlashLightWebPannel() {
  const { title = '', deviceData } = useParams<'FlashLightWebPannel'>();
  const uri = useSignedAddress(NetUrls.lightingControl, { id: deviceData?.deviceId });
  return (
    <Page backTitle={title} hiddenBorder>
      {uri && deviceData && <WebPage title={title} source={{ uri }} incognito />}
    </Page>
  );
}
