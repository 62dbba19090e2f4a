/*
 * A console for a raw TCP connection: an address is typed, a socket opened, texts are sent, and
 * what comes back is appended to a log on the page. The address, the connected flag and the log
 * are React state, while the socket sits in a ref, as its change alone needs no render. The
 * socket's callbacks drive the state, so texts are sent only between its `connect` and its
 * `close`.
 */
import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { AddressForm, readAddress, type TypedAddress } from '../../components/console/AddressForm';
import { MessageForm } from '../../components/console/MessageForm';
import { Received } from '../../components/console/Received';
import { Page } from '../../components/page/Page';
import { LanConsoleHost } from '../../config/environment';
import { openTcpSocket, type TcpSocket } from '../../native/nearby/tcpSocket';
import { hexCharCodeToStr } from '../../network/lan';
import { Alert, Toast } from '../../utils/overlays';
import { ConnectionRow } from './ConnectionRow';

/** Set while the alert about unreadable bytes is open, so that a stream of them opens only one. */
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

/** For testing: talks to any TCP server, over a connection apart from that to the gateway. */
export default function TCP() {
  const [typed, setTyped] = useState<TypedAddress>({ host: LanConsoleHost, port: '1235' });
  const [isConnected, setConnected] = useState(false);
  const [received, setReceived] = useState('');
  const socket = useRef<TcpSocket>(null);
  // The cleanup reads the ref when the page goes, so it destroys the socket that is current by
  // then.
  useEffect(() => () => socket.current?.destroy(), []);

  const connect = () => {
    Keyboard.dismiss();
    // While connected, the address counts as missing, so a press then only hides the keyboard.
    const address = isConnected ? undefined : readAddress(typed);
    if (!address) return;
    socket.current?.destroy();
    // The callbacks use `own` and not the ref, so that each acts on the socket it belongs to.
    const own = openTcpSocket(address, 'hex', {
      connect() {
        setConnected(true);
        Toast.show('连接成功');
        own.write('Hello, server! Love, Client.');
      },
      data(digits) {
        const message = decode(digits);
        // The updater form appends to the latest log, as this callback outlives the render that
        // made it.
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

  return (
    <Page backTitle="TCP" hiddenBorder scroll>
      <AddressForm value={typed} onChange={setTyped} portLength={4} />
      <ConnectionRow isConnected={isConnected} button="连接" onPress={connect} />
      <MessageForm onSend={(text) => isConnected && socket.current?.write(text)} />
      <Received text={received} />
    </Page>
  );
}
