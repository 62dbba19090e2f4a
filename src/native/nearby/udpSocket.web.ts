import { Envs } from '../../config/environment';
import type { UdpEvents, UdpSocket } from './udpSocket';
import { currentNetwork } from './wifi.web';

/** A browser has no UDP, so the stand-in cloud opens the socket in the Wi-Fi that the played phone has joined. */
export function openUdpSocket(_localPort: number, events: UdpEvents): UdpSocket {
  const query = new URLSearchParams({ wifi: currentNetwork()?.ssid ?? '' });
  const bridge = new WebSocket(`${Envs.wsHost}/udp?${query}`);
  bridge.onopen = () => events.listening();
  bridge.onmessage = ({ data }) => {
    const { text, from, unsent } = JSON.parse(data);
    if (unsent) events.unsent(unsent);
    else events.message(text, from);
  };
  bridge.onclose = () => events.error('closed');
  return {
    send: (text, host, port) => bridge.send(JSON.stringify({ text, host, port })),
    close() {
      bridge.onopen = bridge.onmessage = bridge.onclose = null;
      bridge.close();
    },
  };
}
