/*
 * Takes the receiver's phone number and an SMS code, warns the person, and then asks the cloud to
 * hand over ownership. The button leads to ownerWarning, and homeOwner runs only once that warning
 * is confirmed, so the two inputs are checked after the dialog and not before it. When the cloud
 * agrees, the account is reloaded, navigation starts anew and the events in `changes` are sent, in
 * that order.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { Field } from '../../components/form/Field';
import { Page } from '../../components/page/Page';
import { Rows, RowView } from '../../components/form/Rows';
import { useNavigation } from '../../navigation/useNavigation';
import { checkPhone, useSmsCode } from '../../components/ask/useSmsCode';
import { NotificationKeys } from '../../config/constants';
import { NetParams } from '../../config/environment';
import { space } from '../../config/look';
import { callCloud } from '../../network/callCloud';
import { updateUserInfo } from '../../store/updateUserInfo';
import { eventBus } from '../../utils/eventBus';
import { Alert, Toast } from '../../utils/overlays';
import { CodeRow } from './CodeRow';

/** All lists still show the house that was given away. */
const changes = [
  NotificationKeys.kOtherHouseNotification,
  NotificationKeys.kDeviceStatusNotification,
  NotificationKeys.kSceneInfoNotification,
  NotificationKeys.kSmartListChangeNotification,
  NotificationKeys.kRoomFloorChangeNotification,
  NotificationKeys.kHouseInfoNotification,
  NotificationKeys.kWebsocketReconnectNotification,
] as const;

/** Gives the house to another account. */
export default function Transfer() {
  const { startAnew } = useNavigation();
  const [phone, setPhone] = useState('');
  const [code, setCode] = useState('');
  // The hook gets the phone number as it is typed at each render, and CodeRow gets what the hook
  // returns.
  const sms = useSmsCode(3, phone);

  // Checks the number first and the code second, and sends nothing if either check stops it. A
  // failed answer leaves the page open with both inputs kept, so the person can try again without
  // retyping.
  const homeOwner = async () => {
    Keyboard.dismiss();
    if (!checkPhone(phone)) return;
    if (!code) return Toast.show('请输入验证码');
    const options = { spinner: true, timeout: NetParams.networkTransferOwner, whenLeft: 'goOn' } as const;
    const answer = await callCloud('homeOwner', { phone, code }, options);
    if (!answer.ok) return;
    Toast.show('过户成功');
    // Not awaited: the reload of the account starts here, and leaving the page doesn't wait for
    // it.
    void updateUserInfo();
    // First, or a screen that is open in another tab would ask for its room in the next house.
    startAnew();
    for (const change of changes) eventBus.emit(change);
  };

  // Resolves the dialog to the index of the button pressed. With "确认过户" at 0 and "我再想想" at 1,
  // changing the order of the buttons would change which of them gives the house away.
  const ownerWarning = async () => {
    const chosen = await Alert.open({
      message: '过户后，原房屋成员将解散，房屋将从您的列表删除，此操作不可逆，确认过户？',
      buttons: [{ text: '确认过户' }, { text: '我再想想' }],
    });
    // Compared with 0 itself, because a plain truth test would take the confirming button for no
    // choice.
    if (chosen === 0) await homeOwner();
  };

  return (
    <Page backTitle="过户" scroll>
      <Rows>
        <RowView>
          <Field
            figures
            value={phone}
            onChangeText={setPhone}
            placeholder="请输入接收方账号"
            keyboardType="phone-pad"
            maxLength={11}
            style={styles.field}
          />
        </RowView>
        <CodeRow value={code} onChange={setCode} sms={sms} />
      </Rows>
      <Button text="确认过户" large onPress={() => void ownerWarning()} style={styles.confirm} />
    </Page>
  );
}

const styles = StyleSheet.create({
  field: { flex: 1, backgroundColor: 'transparent', paddingHorizontal: 0 },
  confirm: { marginHorizontal: space.page, marginTop: 24 },
});
