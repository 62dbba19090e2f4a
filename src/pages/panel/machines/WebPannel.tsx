/*
 * Shows a device's control page from the cloud inside the app's own frame. The device's id, its
 * h5Type and the theme go into an address to be signed, and until that address is there the frame
 * stays empty.
 */
import { useState } from 'react';
import { Page } from '../../../components/page/Page';
import { useSignedAddress } from '../../../components/page/useSignedAddress';
import { WebPage } from '../../../components/page/WebPage';
import { NetParams } from '../../../config/environment';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { useTheme } from '../../../store/hooks';

/** A device whose controls are a web page of the cloud, in the app's light or dark theme. */
export default function WebPannel() {
  const { title: name = '', deviceData } = useParams<'WebPannel'>();
  const { push } = useNavigation();
  const { isDark } = useTheme();
  const [title, setTitle] = useState(name);
  const uri = useSignedAddress(`${NetParams.baseUrl}/admin/control`, {
    h5Type: deviceData?.h5Type,
    id: deviceData?.deviceId,
    isDark: isDark ? 1 : 0,
  });
  // The settings screen gets the setter itself, so a new name appears in this title without the
  // device being loaded again.
  const saveBtnClick = () => push('DeviceSetting', { deviceData, nameCallBack: setTitle });
  return (
    <Page
      backTitle={title}
      hiddenBorder
      buttonArrays={[{ icon: 'settings', label: '设置', onPress: saveBtnClick }]}
    >
      {uri && <WebPage title={title} source={{ uri }} incognito />}
    </Page>
  );
}
