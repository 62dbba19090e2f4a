import { randomUUID } from 'node:crypto';
import type { FastifyInstance, FastifyRequest } from 'fastify';
import { Refusal } from './refusal';

/** Three photos in their full size. */
const largest = 30 * 1024 * 1024;
/** How many uploads may be under way, and how many bytes of pictures are kept: all of them are in the memory. */
const most = { uploads: 5, bytes: 20 * largest };

/** The first bytes of each picture format: the content type that a client sends may be wrong. */
const beginnings = {
  png: /^\x89PNG/,
  jpeg: /^\xff\xd8\xff/,
  gif: /^GIF8/,
  webp: /^RIFF....WEBP/s,
};

/** Uploaded pictures are protected only by their random addresses, which nobody can guess. */
export function uploads() {
  const kept = new Map<string, Buffer>();
  return {
    /** Returns its path. */
    async keep(file: File): Promise<string> {
      const data = Buffer.from(await file.arrayBuffer());
      const start = data.toString('latin1', 0, 12);
      const type = Object.entries(beginnings).find(([, beginning]) => beginning.test(start))?.[0];
      if (!type) throw new Refusal('暂不支持该图片格式');
      const used = [...kept.values()].reduce((sum, { length }) => sum + length, data.length);
      if (used > most.bytes) throw new Refusal('云端存储空间已满');
      const path = `/uploads/${randomUUID()}.${type}`;
      kept.set(path, data);
      return path;
    },
    get: (path: string) => kept.get(path),
    remove: (path: string) => kept.delete(path),
  };
}

export function serveUploads(app: FastifyInstance, state: { uploads: ReturnType<typeof uploads> }) {
  let open = 0;
  app.addHook('preParsing', async ({ headers }, { raw }) => {
    if (!headers['content-type']?.startsWith('multipart/')) return;
    if (open >= most.uploads) throw new Refusal('上传的人过多，请稍后重试');
    open += 1;
    raw.once('close', () => (open -= 1));
  });
  app.addContentTypeParser<Buffer>(
    'multipart/form-data',
    { parseAs: 'buffer', bodyLimit: largest },
    ({ headers }: FastifyRequest, body: Buffer) =>
      new Response(new Uint8Array(body), {
        headers: { 'content-type': headers['content-type']! },
      }).formData(),
  );
  app.get<{ Params: { type: string } }>('/uploads/:name.:type', ({ url, params: { type } }, reply) => {
    const picture = state.uploads.get(url);
    if (!picture) return reply.code(404).send();
    return reply.header('cache-control', 'private, max-age=86400').type(`image/${type}`).send(picture);
  });
}
