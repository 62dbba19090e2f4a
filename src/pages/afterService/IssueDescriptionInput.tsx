/*
 * Holds the text and the picked photos of a form, and hands them out through a ref instead of
 * reporting each change. `ServiceForm` calls `getDesc` to check the text, then `getAttachments`,
 * which uploads the photos and returns their URLs. Until then the photos exist only as picked
 * files in the state here, so they survive a failed submit.
 */
import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { choosePictures, type Consent } from '../../components/ask/choosePicture';
import { Rows } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { NetParams } from '../../config/environment';
import type { FeedbackAttachment } from '../../contract/afterService/afterService';
import type { PickedFile } from '../../native/pictures/filePart';
import { upload } from '../../network/callCloud';
import { useTheme } from '../../store/hooks';
import { Alert, Toast } from '../../utils/overlays';
import { WordsInput } from './fields';
import { Photos, photoSize } from './Photos';

const consent: Consent = {
  key: 'kAppGetAlbumPermissionOfIssueFeedback',
  message: [
    '此操作会调取您的相机和访问您的相册，现需要征求您的同意',
    '1.目的: 用于上传您的问题设备的照片，以便更好的帮您解决设备问题。',
    '2.方式: 通过访问您的本地相册,获取照片后上传到服务器。',
    '3.范围: 获取访问本地媒体及相册权限。',
    '',
  ].join(' \r\n'),
};

export interface IssueDescription {
  getDesc: () => string;
  /** Uploads the photos. Null when there are none; undefined when it failed, which the person has been told. */
  getAttachments: () => Promise<FeedbackAttachment[] | null | undefined>;
}

interface Props {
  ref: Ref<IssueDescription>;
  title: string;
  placeholder: string;
  maxPicNum?: number;
}

/** What somebody has to say about a problem, with photos of it. */
export function IssueDescriptionInput({ ref, title, placeholder, maxPicNum = 3 }: Props) {
  const { colors, tones } = useTheme();
  const [describe, setDescribe] = useState('');
  const [pictures, setPictures] = useState<PickedFile[]>([]);
  /** The album opens a moment after the tap: a second tap must not open it again. */
  const isChoosing = useRef(false);

  // Has no dependency list, so the handle is made anew on every render and its methods see the
  // current text and photos. With an empty list they would keep returning the first, empty ones.
  useImperativeHandle(ref, () => ({
    getDesc: () => describe,
    async getAttachments() {
      // `ServiceForm` stops at undefined but goes on with null, so a report without photos can be
      // sent.
      if (!pictures.length) return null;
      const answer = await upload('uploadBatch', {}, pictures, { spinner: true, quiet: true });
      const sent = (answer.ok && answer.result) || [];
      // Entries without a URL are dropped here, so that the count below reveals them: three photos
      // with two URLs give 2 against 3, and the whole upload counts as failed.
      const attachments = sent.flatMap(({ url }): FeedbackAttachment[] => (url ? [{ type: 1, url }] : []));
      if (attachments.length === pictures.length) return attachments;
      // Signing out ends the upload with `networkBreak`, and tells the reason itself.
      if (answer.ok || answer.code !== NetParams.networkBreak) Toast.show('图片上传失败');
      // The photos stay in the state, so another submit uploads all of them again.
      return undefined;
    },
  }));

  const add = async () => {
    if (isChoosing.current) return;
    isChoosing.current = true;
    const chosen = await choosePictures({ consent, most: maxPicNum, taken: pictures.length });
    isChoosing.current = false;
    // Adds to the photos held at this moment and cuts at the limit: with 2 held, 2 chosen and a
    // limit of 3, the last one is dropped.
    setPictures((before) => [...before, ...chosen].slice(0, maxPicNum));
  };
  const remove = async (index: number) => {
    const buttons = [{ text: '删除', primary: true }, { text: '取消' }];
    const message = `确定要删除第${index + 1}张图片？`;
    // The answer is the position of the pressed button in `buttons`; anything but 0, the delete
    // button, keeps the photo.
    if ((await Alert.open({ title: '提示', message, buttons })) !== 0) return;
    // `pictures` is the list as it was when the photo was tapped. Comparing the file itself, not
    // its index, removes the right one even if the list has changed while the question was open.
    setPictures((before) => before.filter((picture) => picture !== pictures[index]));
  };

  return (
    <Rows title={title}>
      <View style={styles.content}>
        <WordsInput
          accessibilityLabel={title}
          value={describe}
          onChangeText={setDescribe}
          placeholder={placeholder}
          maxLength={150}
        />
        <Photos pictures={pictures.map(({ path }) => path)} onPress={(index) => void remove(index)}>
          {pictures.length < maxPicNum && (
            <Touchable onPress={() => void add()} style={[styles.add, { borderColor: colors.split }]}>
              <Icon name="add_a_photo" size={28} color={tones.second} />
              <Text kind="caption" color={tones.second}>
                上传图片
              </Text>
            </Touchable>
          )}
        </Photos>
      </View>
    </Rows>
  );
}

const styles = StyleSheet.create({
  content: { padding: 16, gap: 12 },
  add: {
    width: photoSize,
    height: photoSize,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    borderRadius: 8,
    borderWidth: 1,
  },
});
