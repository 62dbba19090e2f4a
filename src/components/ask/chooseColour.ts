import { NetUrls } from '../../config/netUrls';
import { askPage } from './askPage';

/**
 * Any colour, in one of the `forms` that are understood: "#" and 6 or 3 hexadecimal digits unless told otherwise. ''
 * when the person gave up, nothing when the sheet was closed.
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
