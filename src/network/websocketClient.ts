import { NotificationKeys } from '../config/constants';
import { eventBus } from '../utils/eventBus';
import { getWsBaseUrl } from './hosts';
import { UserTokenStore } from './userTokenStore';

const CHECK_INTERVAL = 20_000;

/**
 * The connection to the push service. From `open` to `close`, it sends a sign of life every 20 s, or connects again if
 * it was lost or is still not open. After each reconnection it announces that pushes may have been missed.
 */
export class WebsocketClient {
  private state: 'closed' | 'opening' | 'open' | 'lost' = 'closed';
  private socket?: WebSocket;
  private openings = 0;
  private checks?: ReturnType<typeof setInterval>;

  constructor(private readonly onMessage: (data: unknown) => void) {}

  /** Reconnects even if it is open: after the phone slept, a dead connection may still look open. */
  open(): void {
    this.close();
    this.checks = setInterval(() => {
      if (this.state === 'open') this.socket?.send('connect');
      else void this.connect();
    }, CHECK_INTERVAL);
    void this.connect();
  }

  close(): void {
    this.state = 'closed';
    clearInterval(this.checks);
    this.drop();
  }

  private drop(): void {
    if (!this.socket) return;
    // Late events of the old socket must not count for the next one.
    this.socket.onopen = this.socket.onclose = this.socket.onmessage = null;
    this.socket.close();
    this.socket = undefined;
  }

  private async connect(): Promise<void> {
    const opening = ++this.openings;
    this.drop();
    this.state = 'opening';
    const record = await UserTokenStore.get();
    if (opening !== this.openings || this.state !== 'opening') return;
    if (!record) {
      this.state = 'lost';
      return;
    }
    const socket = new WebSocket(`${getWsBaseUrl()}/websocketNotify/${encodeURIComponent(record.token)}`);
    this.socket = socket;
    socket.onopen = () => {
      this.state = 'open';
      console.log('push socket open');
      if (opening > 1) eventBus.emit(NotificationKeys.kPushMissedNotification);
    };
    socket.onerror = () => console.log('push socket failed');
    socket.onclose = ({ code }) => {
      this.state = 'lost';
      console.log('push socket lost', code);
    };
    socket.onmessage = ({ data }) => this.onMessage(data);
  }
}
