import { radio } from '../../components/keypad/keypads';
import { numberPanel } from './numberPanel';

/** Opens, pauses and closes something by radio. */
export default numberPanel(radio);
