/*
 * Checks that a delay is split off at the last comma unless a bracket closes after it, and that
 * writing restores the text.
 */
import { expect, test } from 'vitest';
import { readActions, writeActions } from './actions';

test.each([
  [
    '{"status":"1,0","color":"rgb(1,2,3),5"}',
    { status: { value: '1', delay: '0' }, color: { value: 'rgb(1,2,3)', delay: '5' } },
  ],
  ['{"status":1,"color":"rgb(1,2,3)"}', { status: { value: 1 }, color: { value: 'rgb(1,2,3)' } }],
])('%s is read and written as it was', (text, actions) => {
  expect(readActions(text)).toEqual(actions);
  expect(writeActions(readActions(text))).toBe(text);
});

// The 5 is valid JSON but no object, so the empty fallback replaces it.
test.each([null, '', '{', '5', '{"status":null,"light":""}'])('%s sets nothing', (text) =>
  expect(readActions(text)).toEqual({}),
);
