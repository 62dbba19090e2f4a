import { controllers } from '../../components/keypad/keypads';
import { usePanel } from '../../components/panel/usePanel';
import { controllerOf } from './controller';
import { KeyPanel } from './KeyPanel';

const controller = controllerOf('instructionProtocolButton');

/** Writes to a serial line what its keys are set to. */
export default function ProtocolController() {
  const panel = usePanel(controller);
  const { style, isVibration, ...keys } = panel.state;
  return <KeyPanel panel={panel} keypad={controllers[style]} vibrates={isVibration} {...keys} />;
}
