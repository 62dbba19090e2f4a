/*
 * Takes a serial number typed by hand, brings it into the form `SNO_` plus the rest, and has
 * `useSerialCheck` check it. The screen itself only reacts to a refusal, by showing its message;
 * whatever follows an accepted number is left to the hook. The header button swaps this screen for
 * the scanner and passes on the same `roomId` and `callBack`.
 */
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Button } from '../../components/Button';
import { Page } from '../../components/page/Page';
import { LongFieldRow, Rows } from '../../components/form/Rows';
import { Text } from '../../components/Text';
import { useNavigation, useParams } from '../../navigation/useNavigation';
import { space } from '../../config/look';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { useSerialCheck } from './serialCheck';

/** Completes the prefix of a serial number, of which people may have typed any part. */
const serialOf = (typed: string) =>
  `SNO_${typed.replace('SNO', '').replace('sno', '').replace('Sno', '').replace('_', '')}`;

/** Adds a new device by its serial number, for people who can't scan its code. */
export default function AddDevice() {
  const { roomId, callBack } = useParams<'AddDevice'>();
  const { replace } = useNavigation();
  const { tones } = useTheme();
  const [text, setText] = useState('');
  const checkSerialNo = useSerialCheck({ roomId, callBack });

  const confirm = async () => {
    Keyboard.dismiss();
    // Has to come before `serialOf`, which turns an empty text into 'SNO_', so emptiness couldn't
    // be seen afterwards.
    if (!text) return Toast.show('请输入网关或序列号');
    // '12', '_12' and 'sno_12' all become 'SNO_12'. For the last one, 'sno' is removed first, then
    // the underscore, and the prefix is put in front of '12'.
    const refused = await checkSerialNo(serialOf(text));
    if (refused) Toast.show(refused.msg);
  };

  return (
    <Page
      scroll
      backTitle="手动添加"
      buttonArrays={[{ text: '扫码添加', onPress: () => replace('AddDeviceQRCode', { roomId, callBack }) }]}
    >
      <Rows>
        <LongFieldRow
          label="网关/序列号"
          value={text}
          onChangeText={setText}
          placeholder="请输入网关或设备序列号"
          autoFocus
          alwaysClears
          autoCapitalize="none"
          autoCorrect={false}
          returnKeyType="done"
        />
      </Rows>
      <Text kind="extra" color={tones.second} style={styles.tip}>
        注：确保您要添加的设备已连接网络
      </Text>
      <Button large text="确定" onPress={() => void confirm()} style={styles.button} />
    </Page>
  );
}

const styles = StyleSheet.create({
  tip: { marginHorizontal: 32, marginTop: space.group },
  button: { marginHorizontal: space.page, marginTop: 32 },
});
