/*
 * Shows what a scanned invitation leads to and lets the person accept it. The `qrCode` route
 * parameter is read by `analysisQrCode` on every render, and its result decides both the text and
 * the button: a complete invitation is sent as `memberJion`, anything else leaves a button that
 * just closes the screen.
 */
import { Image, StyleSheet } from 'react-native';
import { FootButton } from '../../components/FootButton';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { useSave } from '../../components/loading/useSave';
import { ImagesLight } from '../../config/images';
import { space } from '../../config/look';
import { deviceWidth } from '../../native/screen/screen';
import type { BodyOf } from '../../contract';
import { parseJson } from '../../utils/json';
import { Toast } from '../../utils/overlays';

/** The request that accepts the scanned invitation; undefined when the text is none. */
function analysisQrCode(text?: string): BodyOf<'memberJion'> | undefined {
  // Text that is no JSON falls back to `{}`, so the three fields are undefined.
  // `{"accountId":7,"houseId":3}` lacks `uniqueKey` and therefore gives undefined too.
  const { accountId, houseId, uniqueKey } = parseJson<Record<string, any>>(text, {});
  return accountId && houseId && uniqueKey ? { houseId, parentAccountId: accountId, uniqueKey } : undefined;
}

/** Asks the person who has scanned an invitation whether to join the house. */
export default function JoinHouse() {
  const { qrCode } = useParams<'JoinHouse'>();
  const { pop } = useNavigation();
  const invitation = analysisQrCode(qrCode);

  // Runs after the cloud has accepted; a refusal leaves the screen open, so the person can press
  // again.
  const join = useSave('memberJion', () => {
    pop();
    Toast.show('加入成功，可在 "我的房屋" 中查看');
  });

  return (
    <Page backTitle="加入房屋" hiddenBorder>
      <Image source={ImagesLight.joinHouse} style={styles.picture} />
      <Text kind="row" center style={styles.text}>
        {invitation ? '加入我的房屋，一起体验智能生活吧' : '二维码解析错误，请确认后再尝试扫码'}
      </Text>
      <FootButton
        text={invitation ? '立即加入' : '退出'}
        onPress={() => (invitation ? void join(invitation) : pop())}
      />
    </Page>
  );
}

const size = deviceWidth * 0.7;

const styles = StyleSheet.create({
  picture: { width: size, height: size, alignSelf: 'center', marginTop: 48 },
  text: { marginHorizontal: space.signIn, marginTop: 24 },
});
