/*
 * Asks for every name in `kinds` by its path, in the night look, and then for two paths that must
 * give no picture.
 */
import { expect, it } from 'vitest';
import { kinds, servedPicture } from './served';

it('draws every picture that it names, and none besides', () => {
  for (const [kind, { names }] of Object.entries(kinds)) {
    for (const name of Object.keys(names))
      expect(servedPicture(`${kind}/${name}`, 'night')).not.toContain('undefined');
  }
  // Every object inherits `toString`, so this fails if names are looked up without regard to
  // whether they are the object's own.
  expect(servedPicture('device/toString', 'day')).toBeUndefined();
  expect(servedPicture('nothing', 'day')).toBeUndefined();
});
