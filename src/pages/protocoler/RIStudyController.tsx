import { controllers } from '../../components/keypad/keypads';
import { usePanel } from '../../components/panel/usePanel';
import { controllerOf } from './controller';
import { KeyPanel } from './KeyPanel';

const controller = controllerOf('commonProtocolButton');

/** Sends the codes that its keys have learned. It never vibrates. */
export default function RIStudyController() {
  const panel = usePanel(controller);
  const { style, keys, customKeys } = panel.state;
  return <KeyPanel panel={panel} keypad={controllers[style]} keys={keys} customKeys={customKeys} />;
}
