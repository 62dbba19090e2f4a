import { PictureChoice } from '../../components/ask/PictureChoice';
import { useParams } from '../../navigation/useNavigation';

/** The pictures that a room can have. */
export default function SelectDefaultImage() {
  const { callBack } = useParams<'SelectDefaultImage'>();
  return <PictureChoice backTitle="选择默认图片" request="getRoomPicture" onChoose={callBack} />;
}
