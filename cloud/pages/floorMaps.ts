import type { FastifyInstance } from 'fastify';
import { moved, path, picture, rect, render, symbolPath } from '../../tools/pictures/draw';
import { map } from '../world/building';

/** Each room's number, or the symbol of its purpose: above the corridor left and right, then below it. */
const plans: Record<string, string[][]> = {
  1: [['concierge', 'package_2'], ['local_cafe'], ['101', '102'], ['103', 'wc']],
  12: [['desk'], ['1206', '1207'], ['1201', '1202', '1203'], ['local_cafe', 'meeting_room']],
};

/** The size of the four blocks of rooms between the corridors, the walls between their rooms, and the margin. */
const [width, height, wall, edge] = [760, 360, 20, 30];
const ink = '#8A93A8';

const sign = (name: string, x: number, y: number) =>
  /\d/.test(name) && !/[a-z]/.test(name)
    ? `<text x="${x}" y="${y + 14}" font-family="Barlow Medium" font-size="40" text-anchor="middle" fill="${ink}">${name}</text>`
    : moved(`translate(${x - 36} ${y + 36}) scale(.075)`, path(symbolPath(name, 300), ink));

function room(name: string, x: number, y: number, width: number) {
  const surface = name === 'local_cafe' ? '#EEF9FA' : '#FFFFFF';
  return (
    rect(x, y, width, height, 16, '#C5D2E6') +
    rect(x + 4, y + 4, width - 8, height - 8, 12, surface) +
    sign(name, x + width / 2, y + height / 2)
  );
}

function drawn(plan: string[][]) {
  const blocks = plan.map((names, index) => {
    const x = index % 2 ? map.width - width - edge : edge;
    const y = index < 2 ? edge : map.height - height - edge;
    const each = (width + wall) / names.length;
    return (
      rect(x - edge, y - edge, width + 2 * edge, height + 2 * edge, 0, '#E9EEF7') +
      names.map((name, place) => room(name, x + place * each, y, each - wall)).join('')
    );
  });
  const ground = rect(0, 0, map.width, map.height, 0, '#F8FAFE');
  return picture(
    map.width,
    map.height,
    ground + blocks.join('') + sign('elevator', map.hall, map.height - 60),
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
