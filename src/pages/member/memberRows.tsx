/*
 * Provides the form rows for a member's type and period of access, along with the functions that
 * read and name a type. Both rows are controlled: they show the value they are given, open a sheet
 * or another page for the choice, and hand the result to `onChange` without keeping it.
 */
import { rangeText } from '../../components/form/DateRows';
import { Row } from '../../components/form/Rows';
import { useNavigation } from '../../navigation/useNavigation';
import type { MemberType } from '../../contract/house/member';
import { ActionSheet } from '../../utils/overlays';

/** Whoever has no named type is an administrator. */
export const typeOf = (type: unknown): MemberType => (Number(type) === 2 ? 2 : 1);
export const typeText = (type: unknown) => (typeOf(type) === 2 ? '普通成员' : '管理员');

/**
 * The order of the sheet's items, whose index is looked up here again: choosing the first gives 2,
 * an ordinary member.
 */
const types: MemberType[] = [2, 1];

interface TypeProps {
  type: MemberType;
  onChange: (type: MemberType) => void;
}

export function TypeRow({ type, onChange }: TypeProps) {
  const choose = async () => {
    const chosen = await ActionSheet.open({ items: types.map((each) => ({ text: typeText(each) })) });
    // Index 0 is a real choice, hence the comparison with undefined.
    if (chosen !== undefined) onChange(types[chosen]);
  };
  return <Row label="成员类型" value={typeText(type)} onPress={() => void choose()} />;
}

/** While somebody may enter the house: switched on, and between two days as "yyyy-MM-dd", or empty. */
export interface Validity {
  isEnabled?: boolean;
  startTime?: string;
  endTime?: string;
}

interface ValidityProps {
  value: Validity;
  /** Text without an end date. */
  endless: string;
  onChange: (value: Validity) => void;
}

export function ValidityRow({ value, endless, onChange }: ValidityProps) {
  const { navigate } = useNavigation();
  const { isEnabled, startTime, endTime } = value;
  // An end alone reads "至 2027-05-31"; with a start as well, rangeText writes both. Without an end
  // the caller's text stands.
  const text = endTime ? (startTime ? rangeText(startTime, endTime) : `至 ${endTime}`) : endless;
  const choose = () =>
    navigate('EffectTime', {
      beginDate: startTime,
      endDate: endTime,
      isEnabled,
      isShowEffectSwitch: true,
      // The parameters hide the outer names, so these are the newly chosen values.
      callBack: (startTime, endTime, isEnabled) => onChange({ isEnabled, startTime, endTime }),
    });
  // Only an explicit false reads as stopped; a missing switch still shows the dates.
  return <Row label="生效日期" value={isEnabled === false ? '已停用' : text} onPress={choose} />;
}
