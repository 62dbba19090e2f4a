import { controllerPanel } from './controllerPanel';

/** Sends the codes that its keys have learned. */
export default controllerPanel('commonProtocolButton');
