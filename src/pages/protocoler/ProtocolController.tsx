import { controllerPanel } from './controllerPanel';

/** A controller whose keys write their commands to a serial line. */
export default controllerPanel('instructionProtocolButton', { canVibrate: true });
