/*
 * Shows the QR code of the public account with a remark below it, and saves the picture after a
 * long press. `AnswerArea` covers loading, failure and emptiness of the request; a picture that
 * can't be loaded is reported through the same failed state, with the same retry.
 */
import { useState } from 'react';
import { Image, StyleSheet } from 'react-native';
import { AnswerArea } from '../../components/loading/AnswerArea';
import { askConsent } from '../../components/ask/askConsent';
import { Page } from '../../components/page/Page';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { downloadImage } from '../../native/pictures/downloadImage';
import { deviceWidth } from '../../native/screen/screen';
import { useTheme } from '../../store/hooks';
import { ActionSheet } from '../../utils/overlays';

const consent = [
  '此操作会获取您本地相册权限，现需要征求您的同意',
  '1.目的: 用于保存岫川智能公众号的二维码图片，以便您更方便的关注我们。',
  '2.方式: 下载并保存二维码图片到您的本地相册。',
  '3.范围: 获取访问本地相册权限。',
];

/**
 * The sheet answers with an index, and saving is index 0, so the test must be for undefined and
 * not for a falsy value. Consent is asked before the download.
 */
async function offerToSave(url: string) {
  if ((await ActionSheet.open({ items: [{ text: '保存图片' }] })) === undefined) return;
  const text = consent.map((line) => `${line} \r\n`).join('');
  if (await askConsent('kAppGetAlbumPermissionOfWechatQRCode', text)) await downloadImage(url);
}

/** The QR code by which people follow the service. */
export default function WechatBind() {
  const { tones } = useTheme();
  const { status, reason, result: { url, remark } = {}, reload } = useAnswer('getWechatServiceAccount', {});
  // Holds the address that failed rather than a flag, so a different address from a later answer
  // gets its own chance.
  const [broken, setBroken] = useState<string>();
  // A reload may bring the same address again; unless `broken` is cleared first, it would still
  // count as failed.
  const retry = () => {
    setBroken(undefined);
    reload();
  };
  // Before an answer `url` and `broken` are both undefined and therefore equal. The check for
  // `url` keeps that from showing as a failure.
  return (
    <Page title="绑定公众号">
      <AnswerArea
        status={url && url === broken ? 'failed' : status}
        reason={reason}
        isEmpty={!url && !remark}
        onRetry={retry}
      >
        {url && (
          <Touchable
            label="公众号二维码"
            accessibilityHint="长按保存"
            onLongPress={() => void offerToSave(url)}
            style={styles.code}
          >
            <Image source={{ uri: url }} onError={() => setBroken(url)} style={styles.picture} />
          </Touchable>
        )}
        <Text center color={tones.second} style={styles.remark}>
          {remark}
        </Text>
      </AnswerArea>
    </Page>
  );
}

/**
 * The code takes 60% of the screen's width, 240 of 400, which matches what margins of 20% leave
 * for the remark.
 */
const size = deviceWidth * 0.6;

const styles = StyleSheet.create({
  code: { alignSelf: 'center', marginTop: 40 },
  picture: { width: size, height: size, borderRadius: 12 },
  remark: { marginTop: 20, marginHorizontal: '20%' },
});
