import { useEffect, useEffectEvent } from 'react';
import { Row } from '../../components/form/Rows';
import { useAnswer } from '../../components/loading/useAnswer';
import type { Id } from '../../contract/call';
import type { BodyOf } from '../../contract';
import { chooseOne } from '../../utils/choose';
import { sameId } from '../../utils/ids';
import { Toast } from '../../utils/overlays';

interface Props extends BodyOf<'daliLoadByType'> {
  label: string;
  value?: Id;
  /** The answer that brought `value`: with each new one, a dictionary that failed to load is asked for again. */
  answer: unknown;
  onChange: (value: Id) => void;
}

/** A setting whose possible values come from the cloud. */
export function DictionaryRow({ label, type, value = '', answer, onChange }: Props) {
  const { status, result: entries = [], reload } = useAnswer('daliLoadByType', { type });
  const retry = useEffectEvent(() => {
    if (status === 'failed') reload();
  });
  useEffect(() => retry(), [answer]);
  const known = entries.findLast((entry) => sameId(entry.value, value));
  const choose = async () => {
    if (status === 'failed') reload();
    if (status !== 'ready') return Toast.show('数据加载中，请稍后');
    const wheel = entries.map((entry) => ({ text: entry.name, value: entry.value }));
    const chosen = await chooseOne(label, wheel, known?.value);
    if (chosen !== undefined) onChange(chosen);
  };
  return <Row label={label} value={known?.name ?? String(value)} onPress={() => void choose()} />;
}
