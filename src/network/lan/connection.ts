type StatusListener = (statusText: string) => void;

const statusListeners = new Map<string, Set<StatusListener>>();

/** The one connection to the local gateway. */
export const lanClient = {
  /** False when nothing is connected: the text went nowhere. */
  write(_text: string): boolean {
    return false;
  },

  /** Status texts of one device, until the returned function is called. */
  onStatus(deviceKey: string, listener: StatusListener): () => void {
    const listeners = statusListeners.get(deviceKey) ?? new Set();
    statusListeners.set(deviceKey, listeners.add(listener));
    return () => void listeners.delete(listener);
  },
};
