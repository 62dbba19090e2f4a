import { isIOS } from '../../native/platform';
import { InputDialog, Toast } from '../../utils/overlays';

/** A typed percentage. What is none can be typed again. */
export async function askLevel(title: string): Promise<number | undefined> {
  let value: string | undefined;
  while (true) {
    value = await InputDialog.open({
      title,
      value,
      placeholder: '请输入0-100区间',
      maxLength: 3,
      keyboardType: isIOS ? 'number-pad' : 'numeric',
    });
    if (value === undefined) return undefined;
    const level = parseInt(value, 10);
    if (level >= 0 && level <= 100) return level;
    Toast.show(Number.isNaN(level) ? '请输入正确的数字' : '请输入0-100区间数值');
  }
}
