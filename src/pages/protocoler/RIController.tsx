import { infrared } from '../../components/keypad/keypads';
import { numberPanel } from './numberPanel';

/** Four arrows by infrared light. OK only stands in their middle. */
export default numberPanel(infrared);
