import { infrared } from '../../components/keypad/keypads';
import { numberPanel } from './numberPanel';

/** Four arrow keys that send infrared light. The "OK" between them is only drawn. */
export default numberPanel(infrared);
