/*
 * Lets the user type a whole number from 0 to 100 and returns it, or undefined if the dialog gives
 * no text.
 */
import { isIOS } from '../../native/platform';
import { InputDialog } from '../../utils/overlays';

function check(text: string) {
  // `parseInt` ignores what follows the digits: "50a" counts as 50.
  const level = parseInt(text, 10);
  if (Number.isNaN(level)) return '请输入正确的数字';
  return level < 0 || level > 100 ? '请输入0-100区间数值' : undefined;
}

/** Asks for a brightness in percent. */
export async function askLevel(title: string): Promise<number | undefined> {
  const text = await InputDialog.open({
    title,
    check,
    placeholder: '请输入0-100区间',
    maxLength: 3,
    keyboardType: isIOS ? 'number-pad' : 'numeric',
  });
  return text === undefined ? undefined : parseInt(text, 10);
}
