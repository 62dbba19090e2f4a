import { PictureChoice } from '../../../components/ask/PictureChoice';
import { useParams } from '../../../navigation/useNavigation';

/** The pictures that a gateway can have. */
export default function ControllerThumb() {
  const { callBack } = useParams<'ControllerThumb'>();
  return <PictureChoice title="选择图标" hiddenBorder request="getControllerPicture" onChoose={callBack} />;
}
