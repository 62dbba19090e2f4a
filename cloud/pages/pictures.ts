import type { FastifyInstance } from 'fastify';
import { render, type Look } from '../../tools/pictures/draw';
import { servedPicture } from '../../tools/pictures/served';

/** Kinds of pictures that fill the width of a phone. */
const large = ['landscape', 'guide', 'panel', 'photo'];

/** The pictures of records, each drawn when it is first asked for. */
export function pictures(app: FastifyInstance) {
  const drawn = new Map<string, Buffer>();

  app.get<{ Params: { kind: string; name: string; look: Look } }>(
    '/pictures/:kind/:name/:look(day|night|both).png',
    async ({ params: { kind, name, look } }, reply) => {
      // Any address can be asked for, so only pictures that exist are kept, and each once.
      const key = `${kind}/${name}/${look}`;
      const svg = drawn.has(key) ? undefined : servedPicture(`${kind}/${name}`, look);
      if (svg) drawn.set(key, render(svg, large.includes(kind) ? 750 : 168));
      const picture = drawn.get(key);
      if (!picture) return reply.code(404).send();
      return reply.header('cache-control', 'public, max-age=86400').type('image/png').send(picture);
    },
  );
}
