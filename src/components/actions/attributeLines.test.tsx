/*
 * Tests `AttributeLines` on a small editor, and the checks for colors by themselves. The editor
 * prints its actions as JSON below the lines, so one look at the text covers both what is shown
 * and what would be stored. The first test taps through the real wheels; the next two answer them
 * through `turnWheels`.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { readActions, writeActions } from '../../utils/actions';
import { CustomPicker, type PickerOptions } from '../../utils/overlays';
import { chooseColour } from '../ask/chooseColour';
import { open } from '../testScreen';
import { Text } from '../Text';
import { AttributeLines } from './AttributeLines';
import { isColour, isReadable } from './colours';

// The color page is never opened here: a test sets its answers itself.
vi.mock('../ask/chooseColour');

/**
 * Ids are positions, so "60%" is 1 in `options('10%', '60%')`. Stored actions hold the value's id
 * before the delay's: "1,0" for "status" is "打开" with "立即".
 */
const options = (...texts: string[]) => texts.map((text, id) => ({ id, text }));

const attributes = [
  { text: '开关', executeKey: 'status', value: options('关闭', '打开') },
  { text: '亮度', executeKey: 'light', value: options('10%', '60%') },
  { text: '温度', executeKey: 'temperature', value: options('25°C', '26°C') },
  { text: '颜色', executeKey: 'color', attrubuteName: 'color-light', value: [{ id: '#FF0000', text: '红' }] },
];

function Editor({ stored }: { stored: string }) {
  const [actions, setActions] = useState(readActions(stored));
  return (
    <>
      <AttributeLines
        attributes={attributes}
        delays={options('立即', '延迟5秒')}
        value={actions}
        onChange={setActions}
      />
      <Text>{writeActions(actions)}</Text>
    </>
  );
}

const show = (stored: string) => open(() => <Editor stored={stored} />, {});
/** Taps the first match, because closed wheels still fade out above the lines. */
const tap = (words: string) => act(async () => void fireEvent.click(screen.getAllByText(words)[0]));

// Puts the real wheels back after a test that used `turnWheels`.
beforeEach(() => vi.restoreAllMocks());

test('a line is chosen with its delay, and cleared', async () => {
  // No attribute has the key "gone", so it gets no line. It must still be in the JSON at the end,
  // since setting or clearing one line keeps all other entries.
  const text = await show('{"status":"1,0","gone":"1,0"}');
  expect(text()).toContain('开关立即打开亮度温度颜色{');
  for (const each of ['亮度', '延迟5秒', '60%', '确定']) await tap(each);
  expect(text()).toContain('亮度延迟5秒60%');
  fireEvent.contextMenu(screen.getByText('开关'));
  await act(async () => void fireEvent.click(await screen.findByText('清空')));
  expect(text()).toContain('{"gone":"1,0","light":"1,1"}');
});

/** Answers the wheels with `choices`. Returns what each wheel was opened with. */
function turnWheels(...choices: unknown[][]) {
  // Returned before any wheel opens and filled as they do, so read it only after the taps.
  const asked: PickerOptions[] = [];
  vi.spyOn(CustomPicker, 'open').mockImplementation(async (question) => {
    asked.push(question as PickerOptions);
    return { values: choices.shift() } as never;
  });
  return asked;
}

test('a line starts at its own choice, a temperature at 26 °C, any other at the last choice', async () => {
  await show('{"status":"1,1"}');
  // Each answer is the id of the delay, then that of the value. The second one stores "立即" and
  // "60%" for "亮度", which is why its wheel opens at [0, 1] the second time, although "温度" was set
  // in between.
  const asked = turnWheels([1, 1], [0, 1], [1, 0], [1, 0]);
  for (const line of ['开关', '亮度', '温度', '亮度']) await tap(line);
  expect(asked.map(({ selected }) => selected)).toEqual([
    [1, 1],
    // The last choice was "打开", which this wheel doesn't offer.
    [1, undefined],
    [0, 1],
    [0, 1],
  ]);
});

test('a custom color is offered again, and another one can be added', async () => {
  const text = await show('{"color":"rgb(1,2,3),1"}');
  expect(text()).toContain('颜色延迟5秒●rgb(1,2,3){"color":"rgb(1,2,3),1"}');
  // Leaving the color page without a choice opens the wheels again.
  vi.mocked(chooseColour).mockResolvedValueOnce('').mockResolvedValueOnce('#00ff88');
  // The first two answers pick the entry for a custom color, and the third is left for the second
  // tap on the line.
  const asked = turnWheels([0, ''], [0, ''], [1, 'rgb(1,2,3)']);
  await tap('颜色');
  expect(asked).toHaveLength(2);
  expect(text()).toContain('颜色立即●#00ff88{"color":"#00ff88,0"}');
  await tap('颜色');
  // The first custom color is still offered after another has replaced it, because the lines
  // remember each one for as long as they are shown.
  const [, colours] = asked[2].columns as { text: string }[][];
  expect(colours.map((colour) => colour.text)).toEqual(['红', 'rgb(1,2,3)', '#00ff88', '自定义']);
  expect(text()).toContain('{"color":"rgb(1,2,3),1"}');
});

// Each text is split at its spaces, and every part must give the same result. The second row has a
// channel of 256, just above the limit, and an opacity of 2.
test.each([
  ['#f80 #FF8800 rgb(0,128,255) RGBA(1,2,3,0.5) rgba(1,2,3,1.0)', true],
  ['红 #ff88 rgb(0,128,256) rgb(1,2) rgba(1,2,3,2) url(x)', false],
])('%s: are colors: %s', (texts, drawn) =>
  expect(texts.split(' ').map(isColour)).toEqual(texts.split(' ').map(() => drawn)),
);

// The second argument tells whether the theme is dark. White fails only on light, the dark blue
// only on dark, and the orange passes on both.
test('the name of a color is written in that color if it is readable', () => {
  const colours = ['#fff', '#FF8A3D', 'rgb(10,10,30)'];
  expect(colours.map((colour) => isReadable(colour, false))).toEqual([false, true, true]);
  expect(colours.map((colour) => isReadable(colour, true))).toEqual([true, true, false]);
});
