/*
 * Opens one UDP socket for the life of the screen, sends typed text to a typed address and
 * collects what arrives. The ref holds the socket only while it can be used, which is how `send`
 * knows whether to refuse.
 */
import { useEffect, useRef, useState } from 'react';
import { AddressForm, readAddress } from '../../../components/console/AddressForm';
import { MessageForm } from '../../../components/console/MessageForm';
import { Received } from '../../../components/console/Received';
import { Page } from '../../../components/page/Page';
import { openUdpSocket, type UdpSocket } from '../../../native/nearby/udpSocket';
import { Toast } from '../../../utils/overlays';

/** Sends any text anywhere, and shows what comes to the phone's port 12345. */
export default function UDPDebug() {
  const [typed, setTyped] = useState({ host: '192.168.1.9', port: '8266' });
  const [received, setReceived] = useState('');
  /** Set once the socket listens. */
  const socket = useRef<UdpSocket>(undefined);

  useEffect(() => {
    const own = openUdpSocket(12345, {
      // `own` is assigned only when openUdpSocket returns, so this callback relies on being called
      // after that.
      listening: () => (socket.current = own),
      message(text, from) {
        console.log('datagram', from, text);
        setReceived((before) => `${before}${text}\r\n`);
      },
      unsent: () => Toast.show('数据发送出错。'),
      error: () => (socket.current = undefined),
    });
    // Closes `own` rather than the ref, which is empty if the socket did not listen yet or has
    // failed.
    return () => own.close();
  }, []);

  const send = (text: string) => {
    if (!socket.current) return Toast.show('Udp初始化未完成。');
    const address = readAddress(typed);
    // Without a usable address nothing is sent.
    if (address) socket.current.send(text, address.host, address.port);
  };

  return (
    <Page backTitle="UDP" hiddenBorder scroll>
      <AddressForm value={typed} onChange={setTyped} portLength={4} />
      <MessageForm onSend={send} />
      <Received text={received} />
    </Page>
  );
}
