/*
 * Runs `choosePictures` with the album and the scaling mocked, and compares the photos that come
 * through and the toasts shown on the way. With 3 allowed and 1 taken, two places are left in each
 * case.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { keyValueStore } from '../../native/keyValueStore';
import { shrinkPicture } from '../../native/pictures/cutPicture';
import { pickPictures } from '../../native/pictures/pictures';
import { Toast } from '../../utils/overlays';
import { choosePictures } from './choosePicture';

vi.mock('../../native/pictures/cutPicture', () => ({ shrinkPicture: vi.fn() }));
vi.mock('../../native/pictures/pictures', () => ({ pickPictures: vi.fn() }));

const photo = (path: string) => ({ path, type: 'image/jpeg', filename: path });
const choose = async () => {
  const chosen = await choosePictures({ consent: { key: 'agreed', message: '' }, most: 3, taken: 1 });
  return chosen.map(({ path }) => path);
};
beforeEach(async () => {
  // Spying again returns the same spy, so its calls from the test before must be cleared.
  vi.spyOn(Toast, 'show').mockClear();
  await keyValueStore.setItem('agreed', '1');
  vi.mocked(shrinkPicture).mockImplementation(async (picture) => {
    if (picture.path === 'no photo') throw new Error();
    return picture;
  });
});

// Four picked photos are cut to two, yet the toast names the total of 3. A photo that can't be
// scaled is skipped, and the next one still goes through.
test.each([
  [['a'], ['a'], []],
  [['a', 'b', 'c', 'd'], ['a', 'b'], ['最多只能上传3张图片']],
  [['no photo', 'b'], ['b'], ['图片加载失败']],
])('of %j the two places left take %j', async (picked, taken, said) => {
  vi.mocked(pickPictures).mockResolvedValue(picked.map(photo));
  expect(await choose()).toEqual(taken);
  expect(vi.mocked(Toast.show).mock.calls.map(([text]) => text)).toEqual(said);
});

test('an album that fails to open adds nothing and shows nothing', async () => {
  vi.mocked(pickPictures).mockRejectedValue(new Error());
  expect(await choose()).toEqual([]);
  expect(Toast.show).not.toHaveBeenCalled();
});
