import { TextPage } from '../../components/TextPage';
import { useParams } from '../../components/useNavigation';
import formatTime from '../../utils/timeLabels';

/** One message alone. */
export default function MessageDetail() {
  const { title, time, content } = useParams<'MessageDetail'>();
  return <TextPage title={title} about={time === undefined ? [] : [formatTime(time)]} content={content} />;
}
