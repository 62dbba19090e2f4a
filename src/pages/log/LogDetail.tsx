/*
 * Shows one log entry in full from the route's parameters alone; the time is left empty unless
 * both date and time are given.
 */
import { TextPage } from '../../components/page/TextPage';
import { useParams } from '../../navigation/useNavigation';

export default function LogDetail() {
  const { title, dateText, timeText, type = '', operator = '', content } = useParams<'LogDetail'>();
  const time = dateText && timeText ? `${dateText} ${timeText}` : '';
  return (
    <TextPage title={title} about={[time, `指令来源: ${type}`, `操作人: ${operator}`]} content={content} />
  );
}
