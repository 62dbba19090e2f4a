import { PictureChoice } from '../../components/PictureChoice';
import { useParams } from '../../components/useNavigation';

/** The pictures that a gateway can have. */
export default function ControllerThumb() {
  const { callBack } = useParams<'ControllerThumb'>();
  return <PictureChoice title="选择图标" hiddenBorder request="getControllerPicture" onChoose={callBack} />;
}
