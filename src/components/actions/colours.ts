import type { ActionOption, ExecuteAttribute } from '../../network/contract/actions';

/** Leads to the colour page. */
export const otherColour: ActionOption = { id: '', text: '自定义' };

export const isColourLine = ({ attrubuteName, executeKey }: ExecuteAttribute) =>
  attrubuteName === 'color-light' && executeKey === 'color';

const level = '(25[0-5]|2[0-4]\\d|1?\\d?\\d)';
const levels = `${level},${level},${level}`;
const colour = new RegExp(
  `^(#([\\da-f]{3}){1,2}|rgb\\(${levels}\\)|rgba\\(${levels},(1|1\\.0|0\\.\\d)\\))$`,
  'i',
);

/** Whether a text can be drawn in the colour that it names. */
export const isColour = (text: string) => colour.test(text);
