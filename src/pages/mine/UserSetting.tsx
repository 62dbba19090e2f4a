/*
 * Lets people change the photo and name of their account and leads to its devices, its linked
 * sign-ins and its closing. Both changes go to the cloud first and are followed by
 * `updateUserInfo`. The photo is shown before the cloud has answered, the name only afterwards.
 */
import { useEffect, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Icon } from '../../components/art/Icon';
import { Avatar } from '../../components/Avatar';
import { choosePicture, pictureConsent } from '../../components/ask/choosePicture';
import { cropPicture } from '../../components/ask/cropPicture';
import { Page } from '../../components/page/Page';
import { Row, Rows, RowView } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { Touchable } from '../../components/Touchable';
import { useNavigation } from '../../navigation/useNavigation';
import { callCloud, upload } from '../../network/callCloud';
import { useTheme, useUserInfo } from '../../store/hooks';
import { updateUserInfo } from '../../store/updateUserInfo';
import { Toast } from '../../utils/overlays';
import { LinkedAccounts } from './LinkedAccounts';

const PHOTO_PIXELS = 100;

/** Photo and name of the account, and its ways of signing in. */
export default function UserSetting() {
  const { tones } = useTheme();
  const { push, closeAbove } = useNavigation();
  const { photo, username = '', phone } = useUserInfo();
  /** The photo that was just chosen, shown at once in place of the stored one. */
  const [chosen, setChosen] = useState<string>();
  // The `void` keeps the promise from being returned to React, which would take it for a cleanup
  // function.
  useEffect(() => void updateUserInfo(undefined, { quiet: false }), []);

  // Leaving the choice or the cropping yields nothing, and the photo stays as it was. If the
  // upload fails, clearing `chosen` brings back the stored photo. After a success `chosen` stays,
  // so the old photo doesn't flash up while the account is still being read.
  const changePhoto = async () => {
    const picture = await choosePicture({ consent: pictureConsent });
    const cut = picture && (await cropPicture(picture, PHOTO_PIXELS));
    if (!cut) return;
    setChosen(cut.path);
    // The name stands after the spread and so replaces a `filename` that the cropped picture might
    // carry.
    const file = { ...cut, filename: 'userIcon.jpg' };
    const answer = await upload('updateUserThumb', {}, file, { spinner: true });
    if (!answer.ok) return setChosen(undefined);
    Toast.show('用户头像已更新');
    void updateUserInfo();
  };

  // Runs as the callback of the naming page, which is closed before the check, so the message
  // about an empty name appears on this page. A name of blanks counts as empty. After a refusal
  // the stored name is untouched.
  const changeName = async (name: string) => {
    closeAbove();
    Keyboard.dismiss();
    if (!name.trim()) return Toast.show('请输入用户名');
    const answer = await callCloud('updateUserNick', { name }, { spinner: true });
    if (!answer.ok) return;
    void updateUserInfo({ username: name });
    void updateUserInfo();
  };

  return (
    <Page backTitle="账号管理" hiddenBorder scroll>
      <Rows>
        <Touchable label="个人头像" onPress={() => void changePhoto()}>
          <RowView style={styles.photo}>
            <Text kind="row">个人头像</Text>
            <View style={styles.gap} />
            <Avatar uri={chosen ?? photo} size={38} />
            <Icon name="chevron_right" size={20} color={tones.quiet} />
          </RowView>
        </Touchable>
        <Row
          label="用户名"
          value={username}
          onPress={() =>
            push('ReName', { title: '修改名称', name: username, callBack: (name) => void changeName(name) })
          }
        />
        <Row label="登录设备管理" onPress={() => push('AccountLoginRecord')} />
        <Row label="账号" value={phone} />
        <Row label="注销账号" onPress={() => push('CloseAccount')} />
      </Rows>
      <LinkedAccounts />
    </Page>
  );
}

const styles = StyleSheet.create({ photo: { minHeight: 64 }, gap: { flex: 1 } });
