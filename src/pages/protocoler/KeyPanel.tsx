/*
 * Joins a keypad layout with the key records of the cloud and turns a press into a `btn` for the
 * panel to send. The layout gives the position, and the record at that position gives the code.
 */
import { Keypad, type KeyPress } from '../../components/keypad/Keypad';
import type { Keypad as KeypadRow } from '../../components/keypad/keypads';
import { PanelAnswer } from '../../components/panel/PanelAnswer';
import { Panel } from '../../components/panel/Panel';
import type { Panel as PanelState } from '../../components/panel/usePanel';
import type { HeaderButton } from '../../components/page/header';
import type { Places } from '../../contract/call';
import type { KeyRecord } from '../../contract/protocoler/keys';
import { vibrateButton } from '../../native/touch/vibrateButton';
import { Toast } from '../../utils/overlays';

interface Props {
  panel: PanelState;
  keypad: KeypadRow | undefined;
  keys: Places<KeyRecord>;
  customKeys?: Places<KeyRecord>;
  vibrates?: boolean;
  /** Draws the keypad before its keys have loaded. */
  isEarly?: boolean;
  /**
   * These two pass through `frame` to `Panel` untouched.
   */
  buttons?: HeaderButton[];
  hideShare?: boolean;
}

/** A remote whose keys come from the cloud. Each press is sent at once, without waiting for an earlier answer. */
export function KeyPanel({ panel, keypad, keys, customKeys, vibrates, isEarly, ...frame }: Props) {
  // Vibrates first, so a press on a keypad drawn early is felt although nothing is sent yet. A
  // `btn` of 0 is sent; only a missing one shows the message.
  const press = ({ custom, position }: KeyPress) => {
    if (vibrates) vibrateButton();
    if (!panel.isLoaded) return;
    const btn = (custom ? customKeys : keys)?.[position]?.btn;
    if (btn !== undefined) void panel.send({ btn });
    else Toast.show('数据配置出错，请稍后再试.');
  };
  // Once the keypad may be drawn, `PanelAnswer` treats it as known, even if loading still runs.
  const isReady = isEarly || panel.isLoaded;
  return (
    <Panel panel={panel} ownRetry={!isReady} surface="header" {...frame}>
      <PanelAnswer panel={panel} isKnown={isReady} isEmpty={!keypad}>
        {keypad && <Keypad keypad={keypad} keys={keys} customKeys={customKeys} onPress={press} />}
      </PanelAnswer>
    </Panel>
  );
}
