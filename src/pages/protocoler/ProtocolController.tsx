import { controllerPanel } from './controllerPanel';

/** Writes to a serial line what its keys are set to. */
export default controllerPanel('instructionProtocolButton', { canVibrate: true });
