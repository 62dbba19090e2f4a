import { useParams } from '../../../navigation/useNavigation';
import { isSerial } from './isSerial';
import { SerialController } from './SerialController';
import { StudyController } from './StudyController';

/** Makes a new controller under a gateway, or sets up the line to one that writes to it. */
export default function ProtocolControlCreat() {
  const { attributeType } = useParams<'ProtocolControlCreat'>();
  return isSerial(attributeType) ? <SerialController /> : <StudyController />;
}
