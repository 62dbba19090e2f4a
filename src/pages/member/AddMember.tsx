/*
 * Works from one cloud answer that has both the picture of the code and the card to share, so a
 * refresh asks for both together. The phone number is handled on a screen of its own, and the
 * route parameters are here only to be passed on to it.
 */
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Page } from '../../components/page/Page';
import { Row, Rows } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useAnswer } from '../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { ImagesDark, ImagesLight } from '../../config/images';
import { radius } from '../../config/look';
import { Picture } from '../../native/screen/Picture';
import { deviceWidth } from '../../native/screen/screen';
import { UMShareModule } from '../../native/umShareModule';
import { useTheme, useUserInfo } from '../../store/hooks';
import { useHues } from '../../store/hues';
import { Toast } from '../../utils/overlays';

/**
 * 70% of the device's width in whole points: 412 gives 288.4, rounded to 288. The box and the
 * picture share it, so the picture fills the box.
 */
const size = Math.round(deviceWidth * 0.7);

/** Invites somebody into the house: by a code to scan, a card to send, or their phone number. */
export default function AddMember() {
  const { isDark, tones } = useTheme();
  const { teal } = useHues();
  const { houseId } = useUserInfo();
  const { navigate } = useNavigation();
  const { isHouseHolder, callBack } = useParams<'AddMember'>();
  // The code is only replaced on request, since somebody may be scanning it.
  const { result, isAsking, reload } = useAnswer('memberQrCode', { houseId, type: 1 }, { isEdited: true });

  const share = async () => {
    // Before the first answer, result is undefined and so is the card. That case and a card
    // without a link both end in the toast, and the share module isn't called.
    const card = result?.shareInfo;
    if (!card?.miniprogramLink) return Toast.show('分享链接为空，请稍后再试');
    // Any falsy result counts as a failed share; after a successful one, nothing more is shown
    // here.
    if (!(await UMShareModule.shareToMinProgram(card))) Toast.show('分享失败');
  };

  // The spinner comes after the picture and therefore lies above it. Its cover is 90% white, so a
  // picture that is still there shows only faintly while a new code is on its way.
  return (
    <Page backTitle="添加成员" scroll>
      <View
        accessible
        accessibilityRole="image"
        accessibilityLabel="邀请二维码"
        style={[styles.code, tones.card]}
      >
        {result?.url && (
          <Picture uri={result.url} standIn={(isDark ? ImagesDark : ImagesLight).default} size={size} />
        )}
        {isAsking && <ActivityIndicator color="#2650D7" style={styles.coming} />}
      </View>
      <Touchable onPress={reload} style={styles.refresh}>
        <Icon name="refresh" size={20} color={tones.link} />
        <Text kind="row" bold color={tones.link}>
          刷新二维码
        </Text>
      </Touchable>
      <Rows title="其他方式">
        <Row
          label="微信邀请"
          picture={<Icon name="forum" filled size={22} color={teal} />}
          onPress={() => void share()}
        />
        <Row
          label="手机号验证"
          picture={<Icon name="sms" filled size={22} color={tones.link} />}
          onPress={() => navigate('AddMemberByPhone', { isHouseHolder, callBack })}
        />
      </Rows>
    </Page>
  );
}

/**
 * The clipping in code cuts both the picture and the spinner's cover to the rounded corners.
 */
const styles = StyleSheet.create({
  code: {
    width: size,
    height: size,
    alignSelf: 'center',
    marginTop: 32,
    borderRadius: radius.alert,
    overflow: 'hidden',
    // White in the dark theme, too, so that scanners can read the code.
    backgroundColor: '#FFFFFF',
  },
  coming: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(255,255,255,0.9)' },
  refresh: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 8,
    paddingHorizontal: 16,
    marginTop: 12,
  },
});
