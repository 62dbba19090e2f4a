import { useState } from 'react';
import { Image, Keyboard, StyleSheet, View } from 'react-native';
import { AnswerArea } from '../../../components/loading/AnswerArea';
import { Icon } from '../../../components/art/Icon';
import { choosePicture } from '../../../components/ask/choosePicture';
import { cropPicture } from '../../../components/ask/cropPicture';
import { Page } from '../../../components/page/Page';
import { LongFieldRow, Rows, RowView } from '../../../components/form/Rows';
import { Text } from '../../../components/Text';
import { Touchable } from '../../../components/Touchable';
import { useAnswer } from '../../../components/loading/useAnswer';
import { useNavigation, useParams } from '../../../navigation/useNavigation';
import { radius, space } from '../../../config/look';
import type { PickedFile } from '../../../native/pictures/filePart';
import { upload } from '../../../network/callCloud';
import { useTheme } from '../../../store/hooks';
import { Toast } from '../../../utils/overlays';

const consent = {
  key: 'kAppGetAlbumPermissionOfLocation',
  message: [
    '此操作会调取您的相机和访问您的相册，现需要征求您的同意',
    '1.目的: 用于上传您的设备位置信息。',
    '2.方式: (1)通过手机相机拍摄照片后上传到服务器。（2）通过访问您的本地相册,获取照片后上传到服务器。',
    '3.范围: 获取相机权限,获取访问本地媒体及相册权限。',
    '',
  ].join(' \r\n'),
};

const PIXELS = 200;

/** The name of a gateway can be any text, that of a file cannot. */
export const fileNameOf = (name = '') => `${name.replace(/["'\\/:*?<>|\p{Cc}]/gu, '_')}location.jpg`;

/** Where a gateway hangs, in a photo and in words, for whoever has to mend it. */
export default function ControllerLocation() {
  const { getwayData, callBack } = useParams<'ControllerSetting_Location'>();
  const { pop } = useNavigation();
  const { tones } = useTheme();
  const id = getwayData?.id ?? '';
  const { status, reason, result, reload } = useAnswer('getwayLocation', { id }, { isEdited: true });
  const [photo, setPhoto] = useState<PickedFile>();
  const [typed, setTyped] = useState<string>();
  const describe = typed ?? result?.describe ?? '';
  const shown = photo?.path ?? result?.img;

  const choose = async () => {
    const picture = await choosePicture({ consent });
    const cut = picture && (await cropPicture(picture, PIXELS, 'square'));
    if (cut) setPhoto(cut);
  };
  const save = async () => {
    Keyboard.dismiss();
    if (!describe) return Toast.show('请输入位置信息');
    const file = photo && { ...photo, filename: fileNameOf(getwayData?.name) };
    const answer = await upload('controllerLocation', { id, describe }, file, { spinner: true });
    if (!answer.ok) return;
    Toast.show('信息已提交');
    callBack?.();
    pop();
  };

  return (
    <Page
      backTitle="位置"
      scroll={status === 'ready'}
      buttonArrays={[status === 'ready' && { text: '保存', onPress: () => void save() }]}
    >
      <AnswerArea status={status} reason={reason} onRetry={reload}>
        <Rows>
          <RowView style={styles.row}>
            <Touchable
              label="上传或拍照"
              onPress={() => void choose()}
              style={[styles.photo, { backgroundColor: tones.well }]}
            >
              {shown ? (
                <Image source={{ uri: shown }} resizeMode="contain" style={styles.picture} />
              ) : (
                <Icon name="photo_camera" size={32} color={tones.quiet} />
              )}
            </Touchable>
          </RowView>
          <LongFieldRow
            label="位置描述"
            multiline
            value={describe}
            onChangeText={setTyped}
            placeholder="请在此输入有关电器的位置描述.."
          />
        </Rows>
        <View style={styles.tip}>
          <Text kind="extra" color={tones.second}>
            请拍摄照片记录电器位置信息，以便日后维修、维护。
          </Text>
        </View>
      </AnswerArea>
    </Page>
  );
}

const styles = StyleSheet.create({
  row: { paddingVertical: 16 },
  photo: {
    width: 120,
    height: 120,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  picture: { width: 120, height: 120 },
  tip: { paddingHorizontal: space.page * 2, paddingTop: 12 },
});
