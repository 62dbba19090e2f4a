/*
 * Builds panels for fixed keypads. A press sends the key's position as `number`, and no state is
 * read back.
 */
import { Keypad } from '../../components/keypad/Keypad';
import type { Keypad as KeypadRow } from '../../components/keypad/keypads';
import { Panel } from '../../components/panel/Panel';
import { usePanel, type PanelSpec } from '../../components/panel/usePanel';

/**
 * Without fields there is nothing to load into the panel's state.
 */
const remote: PanelSpec<object> = { fields: {} };

/** A remote with fixed keys, each of which sends its number. */
export const numberPanel = (keypad: KeypadRow) =>
  function NumberPanel() {
    const panel = usePanel(remote);
    return (
      <Panel panel={panel}>
        <Keypad keypad={keypad} onPress={({ position }) => void panel.send({ number: position })} />
      </Panel>
    );
  };
