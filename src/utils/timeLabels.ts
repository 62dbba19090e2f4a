export const DAY = 86_400_000;

/** Minutes ahead of UTC. The houses are in China, so their days follow its clock, wherever the phone is. */
const HOUSE_OFFSET = 8 * 60;

/**
 * Fills the first run of each letter: y year, M month, d day, h hour (0 to 23), m minute, s second, q quarter,
 * S milliseconds. Two letters or more give two digits.
 */
export default function formatTime(time: number | string, pattern?: string | null, offset?: number): string {
  const ms = typeof time === 'string' ? parseInt(time, 10) : Math.trunc(time);
  const date = new Date(ms + (offset ?? -new Date(ms).getTimezoneOffset()) * 60_000);
  const fields: [RegExp, number][] = [
    [/M+/, date.getUTCMonth() + 1],
    [/d+/, date.getUTCDate()],
    [/h+/, date.getUTCHours()],
    [/m+/, date.getUTCMinutes()],
    [/s+/, date.getUTCSeconds()],
    [/q+/, Math.floor(date.getUTCMonth() / 3) + 1],
  ];
  let text = (pattern ?? 'yyyy-MM-dd hh:mm').replace(/y+/, (run) =>
    String(date.getUTCFullYear()).slice(-Math.min(run.length, 4)),
  );
  for (const [letters, value] of fields) {
    text = text.replace(letters, (run) => String(value).padStart(run.length > 1 ? 2 : 1, '0'));
  }
  return text.replace('S', String(date.getUTCMilliseconds()));
}

/** Like `formatTime`, but by the house's clock, wherever the phone is. */
export const formatHouseTime = (time: number | string, pattern?: string) =>
  formatTime(time, pattern, HOUSE_OFFSET);

/** "yyyy-MM-dd" */
export const houseDay = (time: number | string = Date.now()) => formatHouseTime(time, 'yyyy-MM-dd');

/** When the house's day began. */
export const houseMidnight = (time = Date.now()) => time - ((time + HOUSE_OFFSET * 60_000) % DAY);

function midnight(time: number): number {
  return new Date(time).setHours(0, 0, 0, 0);
}

export function IsThisYear(time: number): boolean {
  return new Date(time).getFullYear() === new Date().getFullYear();
}

function relativeDay(time: number): 'today' | 'yesterday' | 'this year' | 'another year' {
  if (!IsThisYear(time)) return 'another year';
  const distance = midnight(Date.now()) - midnight(time);
  return distance === 0 ? 'today' : distance === DAY ? 'yesterday' : 'this year';
}

/** "今天", "昨天 ", month and day, or the full date. */
export function GetDateLabel(time: number): string {
  switch (relativeDay(time)) {
    case 'today':
      return '今天';
    case 'yesterday':
      return '昨天 ';
    case 'this year':
      return formatTime(time, 'MM-dd');
    case 'another year':
      return formatTime(time, 'yyyy-MM-dd');
  }
}

/** Like `GetDateLabel`, with the time of day for today and yesterday. */
export function GetTimeLabel(time: number): string {
  switch (relativeDay(time)) {
    case 'today':
      return formatTime(time, 'hh:mm');
    case 'yesterday':
      return `昨天 ${formatTime(time, 'hh:mm')}`;
    default:
      return GetDateLabel(time);
  }
}

const dayNames = ['日', '一', '二', '三', '四', '五', '六'];

/** "2,4,6" (1 is Sunday) gives "周一,三,五"; "0" runs once. */
export function ChangeNumToWeek(days: string | number | null | undefined): string | undefined {
  if (days == null) return undefined;
  if (String(days) === '0') return '执行一次';
  const names = String(days)
    .split(',')
    .sort()
    .map((day) => dayNames[Number(day || NaN) - 1])
    .filter(Boolean);
  return `周${names.join(',')}`;
}

/** Given from outside; no screen uses it. */
export function ChangeHourMinutestr(minutes: number | string | null | undefined): string {
  if (minutes == null || minutes === '' || minutes === '0') return '';
  const total = Number(minutes);
  const hours = Math.floor(total / 60);
  return `${hours > 0 ? `${hours}小时` : ''}${total % 60}分钟`;
}
