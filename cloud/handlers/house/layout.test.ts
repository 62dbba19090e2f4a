/*
 * Follows a wiring diagram from its upload through listing and download to its deletion. Uploads
 * are posted as real forms, while most other requests go through signed-in accounts. The tests
 * also check that the content decides what is accepted and that addresses follow the host that was
 * asked.
 */
import { expect, test } from 'vitest';
import { render } from '../../../tools/pictures/draw';
import { testCloud } from '../../testCloud';

const home = testCloud();

/**
 * The drawing and the page below are sent under the same file name and content type, so only their
 * bytes can tell them apart.
 */
const drawn = new Uint8Array(render('<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1 1"/>', 8));
const page = '<script>alert(1)</script>';

/** Uploads a picture as phones do, with the content type of a form. */
async function send(accountId: number, content: BlobPart) {
  const form = new FormData();
  // Type 2 makes the handler store a picture instead of renaming the house. The token is put
  // together from the account's id, so no sign-in is needed here.
  for (const [name, value] of Object.entries({ id: 1, type: 2, token: `${accountId}-phone`, sourceType: 1 }))
    form.append(name, String(value));
  form.append('file', new Blob([content], { type: 'multipart/form-data' }), 'plan.png');
  return (await fetch(`${home.cloud.url}/api/house/diagram`, { method: 'POST', body: form })).json();
}

test('only the owner and administrators see the wiring diagrams, until they delete them', async () => {
  const [owner, child] = [await home.signIn(), await home.signIn('13800138001')];
  expect(await send(1, drawn)).toMatchObject({ code: 0 });
  expect(await send(1, page)).toMatchObject({ msg: '暂不支持该图片格式' });
  expect(await send(2, drawn)).toMatchObject({ code: 1 });
  expect(await child('/house/listDiagram', { id: 1 })).toMatchObject({ code: 1 });

  const [{ schematic: url }, ...others] = (await owner('/house/listDiagram', { id: 1 })).result;
  // The two refused uploads must not have left an entry.
  expect(others).toEqual([]);
  const served = await fetch(url);
  // The upload declared multipart/form-data, yet the picture is served as PNG with its bytes
  // unchanged.
  expect(served.headers.get('content-type')).toBe('image/png');
  expect(new Uint8Array(await served.arrayBuffer())).toEqual(drawn);

  // The same cloud under another host name: the address in the answer must start with the host of
  // this request, not with that of the upload.
  const other = home.cloud.url.replace('localhost', '127.0.0.1');
  const asked = await fetch(`${other}/api/house/listDiagram`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ id: 1, token: owner.token }),
  });
  const [seen] = (await asked.json()).result;
  expect(seen.schematic, 'another phone loads it from where it reaches the cloud').toMatch(other);

  // An unknown address is refused and removes nothing; the real one can still be deleted next.
  expect(await owner('/house/deleteDiagram', { url: 'https://elsewhere' })).toMatchObject({ code: 1 });
  await owner('/house/deleteDiagram', { url });
  // Deleting takes the file away as well, not just the entry in the list.
  expect((await fetch(url)).status).toBe(404);
});
