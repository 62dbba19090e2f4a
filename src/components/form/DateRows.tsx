import { isNarrow } from '../../native/screen/screen';
import { chooseDate } from '../../utils/choose';
import { Toast } from '../../utils/overlays';
import { houseDay } from '../../utils/timeLabels';
import { Row } from './Rows';

/** Days as "yyyy-MM-dd", or empty. */
export interface DateRange {
  begin?: string;
  end?: string;
}

interface Props extends DateRange {
  onChange: (range: DateRange) => void;
  /** The word for the first day: "start" or "takes effect". */
  word?: '开始' | '生效';
  /** Lets the person remove a chosen day. */
  clearable?: boolean;
}

/** Both days in the value of a row: on a narrow phone each has a line, where the end of one would be cut off. */
export const rangeText = (begin: string, end: string) => `${begin} 至${isNarrow ? '\n' : ' '}${end}`;

/** Any day is allowed, but a wheel needs limits. */
const years = { from: new Date(2000, 0), to: new Date(2099, 11, 31) };

async function chooseDay(before?: string): Promise<string | undefined> {
  const chosen = await chooseDate(years, (before ?? houseDay()).split('-').map(Number));
  return chosen?.map((part) => String(part).padStart(2, '0')).join('-');
}

/** Two rows for a `Rows` card, for a first and a last day. The last one can't be before the first. */
export function DateRows({ begin, end, onChange, word = '开始', clearable }: Props) {
  const chooseBegin = async () => {
    const day = await chooseDay(begin || undefined);
    if (day && end && day > end) return Toast.show(`${word}时间不能大于结束时间`);
    if (day) onChange({ begin: day, end });
  };
  const chooseEnd = async () => {
    const day = await chooseDay(end || undefined);
    if (day && begin && day < begin && day !== end) return Toast.show(`结束时间不能小于${word}时间`);
    if (day) onChange({ begin, end: day });
  };
  return (
    <>
      <Row
        label={`${word}日期`}
        value={begin}
        onPress={() => void chooseBegin()}
        onClear={clearable && begin ? () => onChange({ begin: '', end }) : undefined}
      />
      <Row
        label="结束日期"
        value={end}
        onPress={() => void chooseEnd()}
        onClear={clearable && end ? () => onChange({ begin, end: '' }) : undefined}
      />
    </>
  );
}
