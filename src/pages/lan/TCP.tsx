import { useEffect, useRef, useState } from 'react';
import { Keyboard, ScrollView, StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Page } from '../../components/Page';
import { Text, TextInput } from '../../components/Text';
import { LanConsoleHost } from '../../config/environment';
import { radius, space } from '../../config/look';
import { deviceHeight } from '../../native/screen';
import { openTcpSocket, type TcpSocket } from '../../native/tcpSocket';
import { hexCharCodeToStr } from '../../network/lan';
import { useTheme } from '../../store/hooks';
import { Alert, Toast } from '../../utils/overlays';
import { AddressForm, readAddress, type TypedAddress } from './AddressForm';
import { ConnectionRow } from './ConnectionRow';

/** A stream of such bytes is complained about once. */
let complaint: Promise<void> | undefined;

/** Empty when the bytes are no text. */
function decode(digits: string): string {
  try {
    return hexCharCodeToStr(digits);
  } catch (error) {
    complaint ??= Alert.tell((error as Error).message, '确定').then(() => (complaint = undefined));
    return '';
  }
}

/** Tries any TCP server by hand, beside the connection to the gateway. */
export default function TCP() {
  const { colors, tones } = useTheme();
  const [typed, setTyped] = useState<TypedAddress>({ host: LanConsoleHost, port: '1235' });
  const [isConnected, setConnected] = useState(false);
  const [text, setText] = useState('');
  const [received, setReceived] = useState('');
  const socket = useRef<TcpSocket>(null);
  useEffect(() => () => socket.current?.destroy(), []);

  const connect = () => {
    Keyboard.dismiss();
    const address = isConnected ? undefined : readAddress(typed);
    if (!address) return;
    socket.current?.destroy();
    const own = openTcpSocket(address, 'hex', {
      connect() {
        setConnected(true);
        Toast.show('连接成功');
        own.write('Hello, server! Love, Client.');
      },
      data(digits) {
        const message = decode(digits);
        setReceived((log) => `${log}${message}\r\n`);
      },
      close(problem = '连接关闭') {
        own.destroy();
        setConnected(false);
        Toast.show(problem);
      },
    });
    socket.current = own;
  };
  const send = () => {
    Keyboard.dismiss();
    if (text && isConnected) socket.current?.write(text);
  };

  const surface = { backgroundColor: colors.themeBg };
  return (
    <Page backTitle="TCP" hiddenBorder scroll>
      <AddressForm value={typed} onChange={setTyped} portLength={4} />
      <ConnectionRow isConnected={isConnected} button="连接" onPress={connect} />
      <View style={[styles.card, surface]}>
        <TextInput
          value={text}
          onChangeText={setText}
          placeholder="请输入发送的文字"
          maxLength={200}
          multiline
          returnKeyLabel="换行"
          autoCapitalize="none"
          autoCorrect={false}
          style={styles.input}
        />
        <Button text="发送" onPress={send} />
      </View>
      <ScrollView nestedScrollEnabled style={[styles.card, styles.log, surface]}>
        <Text selectable color={tones.second}>
          {received}
        </Text>
      </ScrollView>
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: radius.card, marginHorizontal: space.page, marginTop: space.group, padding: 16 },
  input: { height: 88, marginBottom: 12, textAlignVertical: 'top' },
  log: { height: deviceHeight * 0.3 },
});
