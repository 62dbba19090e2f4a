import { callCloud } from '../../../network/callCloud';
import type { Id } from '../../../contract/call';
import type { WifiBindResult } from '../../../contract/connectWifi/provisioning';
import { waitFor } from '../../../utils/waitFor';

interface Options {
  signal: AbortSignal;
  /** Codes that refuse the device for good. All others mean that it isn't online yet. */
  refusals: number[];
  /** Runs after each answer of the cloud. */
  onAnswer?: () => void;
}

export type Binding = { bound: WifiBindResult } | { title: string; message: string };

const silence = { title: '设备添加失败', message: '设备添加失败，请检查网络后重试。' };

/**
 * Asks the cloud to bind a device that has just joined the network, up to twenty times in a minute. Undefined once
 * `signal` is aborted.
 */
export async function bindDevice(
  typeCode: Id = '',
  sname: string,
  { signal, refusals, onAnswer }: Options,
): Promise<Binding | undefined> {
  const ask = async (question: AbortSignal): Promise<Binding | undefined> => {
    const answer = await callCloud('bindWifiDevice', { typeCode, sname }, { signal: question, quiet: true });
    if (signal.aborted) return undefined;
    onAnswer?.();
    if (answer.ok) return { bound: answer.result ?? {} };
    return refusals.includes(Number(answer.code))
      ? { title: '添加设备出错', message: answer.msg }
      : undefined;
  };
  const binding = await waitFor(ask, { every: 3, timeout: 2.5, seconds: 63, signal });
  return signal.aborted ? undefined : (binding ?? silence);
}
