import { useEffect, useState } from 'react';
import { Page } from '../../../components/page/Page';
import { useParams } from '../../../navigation/useNavigation';
import { WebPage } from '../../../components/page/WebPage';
import { NetUrls } from '../../../config/netUrls';
import { UserTokenStore } from '../../../network/userTokenStore';

/** A lamp whose controls are a page of the cloud, which knows the person by the token in its address. */
export default function FlashLightWebPannel() {
  const { title = '', deviceData } = useParams<'FlashLightWebPannel'>();
  const id = deviceData?.deviceId;
  const [token, setToken] = useState<string>();
  useEffect(() => void UserTokenStore.get().then((record) => setToken(record?.token)), []);
  const query = new URLSearchParams({ token: token ?? '', id: String(id) });
  return (
    <Page backTitle={title} small hiddenBorder>
      {token && id !== undefined && (
        <WebPage title={title} source={{ uri: `${NetUrls.lightingControl}?${query}` }} incognito />
      )}
    </Page>
  );
}
