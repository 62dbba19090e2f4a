import { NotificationKeys } from '../config/constants';
import { eventBus } from '../utils/eventBus';
import { getWsBaseUrl } from './hosts';
import { UserTokenStore } from './userTokenStore';

const CHECK_INTERVAL = 20_000;

type MessageHandler = (event: { data: unknown }) => void;

/**
 * One connection to the push service. Every 20 s it looks whether the connection still stands, opens it again or says
 * that it is there. A client that was shut down stays so: its owner makes a new one.
 */
export class WebsocketClient {
  private appWebSocket?: WebSocket;
  private checkConnectInterval?: ReturnType<typeof setInterval>;
  private isShutDown = false;

  async openWebSocket(onMessage: MessageHandler): Promise<void> {
    // Before the first answer: a connection that fails at once must be tried again, too.
    this.checkConnecting(onMessage);
    const record = await UserTokenStore.get();
    if (!record || this.isShutDown) return;
    const wasLost = this.appWebSocket !== undefined;
    const socket = new WebSocket(`${getWsBaseUrl()}/websocketNotify/${encodeURIComponent(record.token)}`);
    socket.onopen = () => {
      console.log('push socket open');
      if (wasLost) eventBus.emit(NotificationKeys.kWebsocketReconnectNotification, { isOpen: true });
    };
    socket.onerror = () => console.log('push socket failed');
    socket.onclose = ({ code }) => console.log('push socket closed', code);
    socket.onmessage = onMessage;
    this.appWebSocket = socket;
  }

  private checkConnecting(onMessage: MessageHandler): void {
    this.checkConnectInterval ??= setInterval(() => {
      const state = this.appWebSocket?.readyState;
      if (state === WebSocket.OPEN) this.appWebSocket?.send('connect');
      else if (state === undefined || state === WebSocket.CLOSED) void this.openWebSocket(onMessage);
    }, CHECK_INTERVAL);
  }

  shutDownWebsocket(): void {
    this.isShutDown = true;
    clearInterval(this.checkConnectInterval);
    if (!this.appWebSocket) return;
    // What arrives while it closes is no longer this owner's.
    this.appWebSocket.onmessage = null;
    this.appWebSocket.close();
  }
}
