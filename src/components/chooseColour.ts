import { NetUrls } from '../config/netUrls';
import { askPage } from './askPage';

/** Any colour, as "#" and 6 or 3 hexadecimal digits; nothing when the person turned away. */
export const chooseColour = () =>
  askPage({
    title: '选择颜色',
    address: NetUrls.colorPanel,
    answers: /^#([\da-f]{3}){1,2}$/i,
    height: 0.55,
  });
