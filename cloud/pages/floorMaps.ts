import type { FastifyInstance } from 'fastify';
import { moved, path, picture, rect, render, symbolPath } from '../../tools/pictures/draw';
import { map } from '../world/building';

/** The rooms by their numbers, or by a symbol of what they are for: above the corridor left and right, then below it. */
const plans: Record<string, string[][]> = {
  1: [['concierge', 'package_2'], ['local_cafe'], ['101', '102'], ['103', 'wc']],
  12: [['desk'], ['1206', '1207'], ['1201', '1202', '1203'], ['local_cafe', 'meeting_room']],
};

const [width, height, wall] = [760, 360, 20];
const ink = '#8A93A8';

const sign = (name: string, x: number, y: number) =>
  /\d/.test(name) && !/[a-z]/.test(name)
    ? `<text x="${x}" y="${y + 14}" font-family="Barlow Medium" font-size="40" text-anchor="middle" fill="${ink}">${name}</text>`
    : moved(`translate(${x - 36} ${y + 36}) scale(.075)`, path(symbolPath(name, 300), ink));

function drawn(rooms: string[][]) {
  const corners = [30, map.width - 30 - width].flatMap((x) =>
    [30, map.height - 30 - height].map((y) => ({ x, y })),
  );
  const [above, below, aboveRight, belowRight] = corners;
  const blocks = [above, aboveRight, below, belowRight].map(({ x, y }, block) => {
    const each = (width + wall) / rooms[block].length;
    return (
      rect(x - 30, y - 30, width + 60, height + 60, 0, '#E9EEF7') +
      rooms[block]
        .map((name, index) => {
          const left = x + index * each;
          return (
            rect(left, y, each - wall, height, 16, '#C5D2E6') +
            rect(
              left + 4,
              y + 4,
              each - wall - 8,
              height - 8,
              12,
              name === 'local_cafe' ? '#EEF9FA' : '#FFFFFF',
            ) +
            sign(name, left + (each - wall) / 2, y + height / 2)
          );
        })
        .join('')
    );
  });
  return picture(
    map.width,
    map.height,
    rect(0, 0, map.width, map.height, 0, '#F8FAFE') +
      blocks.join('') +
      sign('elevator', map.hall, map.height - 60),
  );
}

/** The floors on which delivery robots drive, each drawn when it is first asked for. */
export function floorMaps(app: FastifyInstance) {
  const maps = new Map<string, Buffer>();
  app.get<{ Params: { id: string } }>('/robot/maps/:id.png', ({ params: { id } }, reply) => {
    if (!Object.hasOwn(plans, id)) return reply.code(404).send();
    const png = maps.get(id) ?? render(drawn(plans[id]), map.width);
    maps.set(id, png);
    return reply.header('cache-control', 'public, max-age=86400').type('image/png').send(png);
  });
}
