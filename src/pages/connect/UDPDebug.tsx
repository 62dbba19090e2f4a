/*
 * Offers a form for trying out UDP by hand: it sends the typed text to a host and port, and lists
 * the texts that come in. One socket is opened when the screen mounts and closed when it unmounts.
 * `socket` holds it only between `listening` and an error, and `send` refuses to work without it.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '../../components/Button';
import { Page } from '../../components/Page';
import { FieldRow, Rows } from '../../components/Rows';
import { TextInput } from '../../components/Text';
import { radius, space } from '../../config/look';
import { openUdpSocket, type UdpSocket } from '../../native/udpSocket';
import { useTheme } from '../../store/hooks';
import { Toast } from '../../utils/overlays';
import { Received } from './Received';

/** Sends any text anywhere, and shows what comes to the phone's port 12345. */
export default function UDPDebug() {
  const { colors } = useTheme();
  const [serverHost, setServerHost] = useState('192.168.1.9');
  const [serverPort, setServerPort] = useState('8266');
  const [remarkText, setRemarkText] = useState('');
  const [received, setReceived] = useState('');
  /** Once it listens. */
  const socket = useRef<UdpSocket>(undefined);

  useEffect(() => {
    const own = openUdpSocket(12345, {
      // `own` can be read only after `openUdpSocket` has returned, so this handler must not run
      // during that call.
      listening: () => (socket.current = own),
      // The effect runs once and would keep seeing the first, empty `received`, so the new text is
      // added through an updater. Texts 'a' and 'b' leave 'a\r\nb\r\n'.
      message: (text) => setReceived((before) => `${before}${text}\r\n`),
      unsent: () => Toast.show('数据发送出错。'),
      error: () => (socket.current = undefined),
    });
    // Closes `own` rather than `socket.current`, which is undefined before the socket listens and
    // after an error.
    return () => own.close();
  }, []);

  const send = () => {
    Keyboard.dismiss();
    if (!remarkText) return;
    if (!socket.current) return Toast.show('Udp初始化未完成。');
    const port = Number.parseInt(serverPort, 10);
    // An empty port parses to NaN and '0' to 0; both are refused here, as is an empty host.
    if (!port || !serverHost) return Toast.show('数据发送出错。');
    socket.current.send(remarkText, serverHost, port);
  };

  return (
    <Page backTitle="UDP" hiddenBorder scroll>
      <Rows>
        <FieldRow label="Host: " value={serverHost} onChangeText={setServerHost} placeholder="Host地址" />
        <FieldRow
          label="Port : "
          value={serverPort}
          onChangeText={setServerPort}
          placeholder="端口号"
          maxLength={4}
          keyboardType="number-pad"
        />
      </Rows>
      <View style={[styles.card, { backgroundColor: colors.themeBg }]}>
        <TextInput
          value={remarkText}
          onChangeText={setRemarkText}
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
      <Received text={received} height={0.3} />
    </Page>
  );
}

const styles = StyleSheet.create({
  card: { margin: space.page, marginBottom: 0, padding: 16, borderRadius: radius.card },
  input: { height: 88, marginBottom: 12, textAlignVertical: 'top' },
});
