/*
 * Passes one message from the navigation params to a text page; without a time, `about` is an
 * empty list.
 */
import { TextPage } from '../../components/page/TextPage';
import { useParams } from '../../navigation/useNavigation';
import formatTime from '../../utils/timeLabels';

export default function MessageDetail() {
  const { title, time, content } = useParams<'MessageDetail'>();
  return <TextPage title={title} about={time === undefined ? [] : [formatTime(time)]} content={content} />;
}
