import { numberOf } from '../../utils/json';

/** Two bounds joined by "-", each with a sign of its own: "-20-60". */
function boundsOf(limit = '') {
  const [, from, to] = limit.match(/^\s*([+-]?[\d.]+)\s*-\s*([+-]?[\d.]+)\s*$/) ?? [];
  return { min: numberOf(from) ?? -Infinity, max: numberOf(to) ?? Infinity };
}

/** Why a protection temperature cannot be set. */
export function temperatureFault(text: string, limit?: string): string | undefined {
  const value = numberOf(text);
  if (value === undefined) return '请输入数字';
  const { min, max } = boundsOf(limit);
  return value < min || value > max ? `请输入${limit}之间的数值` : undefined;
}

/** The same for a current. */
export function currentFault(text: string, limit: unknown): string | undefined {
  const value = numberOf(text);
  if (value === undefined) return '请输入数字';
  const max = parseInt(String(limit), 10);
  if (value > 0 && !(value > max)) return undefined;
  return Number.isNaN(max) ? '请输入大于0的数值' : `请先0-${max}之间的数值`;
}
