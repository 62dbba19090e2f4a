import type { BodyOf } from '../../contract';
import type { LogEntry, LogType } from '../../contract/message/logs';
import { useCloudList } from '../../components/list/useCloudList';
import { useNavigation } from '../../navigation/useNavigation';

/** Joins two texts ("场景: 晚安"), of which the second may be missing. */
const joinTexts = (first = '', between: string, second?: string) =>
  second ? `${first}${between}${second}` : first;

export interface LogTexts {
  content: string;
  source: string;
  operator: string;
}

/** What happened ("主灯-打开"), by what and by whom. Automations show only what they did, and have no operator. */
export function logTexts(entry: LogEntry, type?: LogType): LogTexts {
  const isSmart = Number(type) === 3;
  return {
    content: isSmart ? (entry.memo ?? '') : joinTexts(entry.name, '-', entry.memo),
    source: joinTexts(entry.sourceName, ': ', entry.sourceBusinessName),
    operator: isSmart ? '' : joinTexts(entry.operator, '-', entry.operatorMobile),
  };
}

/** What happened, newest first. */
export const useLog = (about: Omit<BodyOf<'logsList'>, 'page'>) =>
  useCloudList('logsList', (page) => ({ ...about, page }), { read: (rows: LogEntry[] = []) => ({ rows }) });

export function useLogDetail() {
  const { push } = useNavigation();
  return ({ name = '', date, time = '' }: LogEntry, { content, source, operator }: LogTexts) =>
    push('LogDetail', {
      title: `${name}日志详情`,
      content,
      timeText: time,
      dateText: date,
      type: source,
      operator: operator || '无',
    });
}
