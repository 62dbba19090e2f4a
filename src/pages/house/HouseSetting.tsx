/*
 * Edits a house's name and background picture and sends both in one request. A chosen picture is
 * kept in the screen's state and shown at once, but nothing reaches the cloud before the save
 * button is pressed. After a successful save the opener's `callBack` runs and the screen closes.
 */
import { useState } from 'react';
import { Image, Keyboard, StyleSheet } from 'react-native';
import { choosePicture } from '../../components/ask/choosePicture';
import { Page } from '../../components/page/Page';
import { CardButton, FieldRow, Row, Rows } from '../../components/form/Rows';
import { Touchable } from '../../components/Touchable';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { splashImages } from '../../config/images';
import { radius, space } from '../../config/look';
import type { PickedFile } from '../../native/pictures/filePart';
import { deviceWidth } from '../../native/screen/screen';
import { Toast } from '../../utils/overlays';
import { sendPicture } from './sendPicture';

/** The name of a house, and its background picture. */
export default function HouseSetting() {
  // The delete button needs `isDefaultHouse` to be exactly false: if the opener leaves it out, the
  // button stays hidden. Deleting itself is up to the opener's `deleteCallBack`.
  const {
    title,
    id = '',
    img,
    isDefaultHouse,
    callBack,
    deleteCallBack,
    ...house
  } = useParams<'HouseSetting'>();
  const { pop } = useNavigation();
  const [name, setName] = useState(house.name ?? '');
  const [picture, setPicture] = useState<PickedFile>();
  // A picture just chosen goes before the stored one. With neither, the app's own splash picture
  // is shown.
  const shown = picture?.path ?? img;

  const choose = async () => {
    // `pictureHeight` is declared further down, which works because it is read when the person
    // chooses, long after the module has loaded.
    const chosen = await choosePicture({ aspect: [deviceWidth, pictureHeight] });
    if (chosen) setPicture(chosen);
  };
  const save = async () => {
    Keyboard.dismiss();
    // A name made of spaces counts as empty.
    if (!name.trim()) return Toast.show('房屋名称不能为空');
    // `picture` is undefined when just the name was edited; the stored `img` is not sent again.
    const answer = await sendPicture({ id, type: 1, name }, picture);
    // The screen stays open with what was entered, so the person can try again.
    if (!answer.ok) return;
    callBack?.();
    pop();
    Toast.show('设置成功');
  };

  return (
    <Page backTitle={title} scroll buttonArrays={[{ text: '保存', onPress: () => void save() }]}>
      <Rows>
        <FieldRow
          label="房屋名称"
          value={name}
          onChangeText={setName}
          placeholder="请输入房屋名称(不超过8个字)"
          maxLength={8}
        />
        <Row label="选取新房屋图片" onPress={() => void choose()} />
      </Rows>
      <Touchable label="选取新房屋图片" onPress={() => void choose()} style={styles.frame}>
        <Image source={shown ? { uri: shown } : splashImages.splash_ad} style={styles.picture} />
      </Touchable>
      {isDefaultHouse === false && <CardButton label="删除" danger onPress={deleteCallBack} />}
    </Page>
  );
}

/**
 * A screen 375 wide gives 0.8 × 323 = 258.4. The crop and the frame share this height.
 */
const pictureHeight = 0.8 * (deviceWidth - 52);

const styles = StyleSheet.create({
  frame: {
    marginHorizontal: space.page,
    marginTop: space.group,
    borderRadius: radius.card,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: pictureHeight },
});
