import { NetUrls } from '../../config/netUrls';
import { askPage } from './askPage';

/**
 * Lets the person choose a color, in one of the `forms` that the caller takes: by default "#" and 3 or 6 hexadecimal
 * digits. Returns '' if they canceled on the page, and undefined if they closed the sheet.
 */
export async function chooseColour(forms = /^#([\da-f]{3}){1,2}$/i): Promise<string | undefined> {
  const answer = await askPage({
    title: '选择颜色',
    address: NetUrls.colorPanel,
    answers: forms,
    height: 0.55,
  });
  return answer === 'cancel' ? '' : answer;
}
