import { useRef } from 'react';
import { View } from 'react-native';
import { Page } from '../../components/page/Page';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { WebPage } from '../../components/page/WebPage';
import { BottomSafeMargin } from '../../native/screen/screen';

/** A web page on which the person authorizes this app. It leads to a blank page when that is done. */
export default function Authorize() {
  const { url, title, callBack } = useParams<'Authorize'>();
  const { pop } = useNavigation();
  const hasLeft = useRef(false);

  const follow = (address: string) => {
    if (!/^about:blank\b/.test(address)) return;
    if (!hasLeft.current) pop();
    hasLeft.current = true;
    callBack?.();
  };

  return (
    <Page title={title}>
      <View style={{ flex: 1, paddingBottom: BottomSafeMargin }}>
        {url ? (
          <WebPage title={title ?? ''} source={{ uri: url }} onAddress={follow} incognito mixedContent />
        ) : null}
      </View>
    </Page>
  );
}
