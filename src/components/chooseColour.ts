import { NetUrls } from '../config/netUrls';
import { askPage } from './askPage';

/** Any colour, as "#" and 6 or 3 hexadecimal digits; '' when the person gave up, nothing when the sheet was closed. */
export async function chooseColour(): Promise<string | undefined> {
  const answer = await askPage({
    title: '选择颜色',
    address: NetUrls.colorPanel,
    answers: /^#([\da-f]{3}){1,2}$/i,
    height: 0.55,
  });
  return answer === 'cancel' ? '' : answer;
}
