/*
 * Keeps each house's wiring diagrams as a list of paths and lets its managers list, add and delete
 * them. The request's origin is put before a path only in the answer, so one stored picture suits
 * any host under which the cloud is reached. Each request passes its house through managed before
 * it touches the list.
 */
import type { LayoutApi } from '../../../src/contract/house/layout';
import { checkedName, handlers, Refusal } from '../handler';
import { houseOf, managed } from '../../accounts/membership';
import { part } from '../../world/part';
import type { House } from '../../world/house';

/** The paths of the pictures. */
const diagramsOf = part<House, string[]>(() => []);

export const layoutHandlers = handlers<LayoutApi>({
  '/house/listDiagram': {
    needs: ['id'],
    answer: ({ body, cloud, account, origin }) =>
      diagramsOf(managed(houseOf(cloud, account, body.id), account)).map((path) => ({
        schematic: origin + path,
      })),
  },
  '/house/diagram': {
    needs: ['id', 'type'],
    answer({ body, cloud, account, pictures: [picture] }) {
      const house = managed(houseOf(cloud, account, body.id), account);
      // The type can arrive as text from a form, hence the conversion.
      if (Number(body.type) === 2) {
        if (!picture) throw new Refusal('请选择图片');
        diagramsOf(house).push(picture);
      } else if ('name' in body) house.name = checkedName(body.name);
    },
  },
  '/house/deleteDiagram': {
    needs: ['url'],
    answer({ body, cloud, house, account, origin }) {
      const diagrams = diagramsOf(managed(house, account));
      // The address is compared with one built from this request's origin, so it must have been
      // listed under the same origin.
      const position = diagrams.findIndex((path) => origin + path === body.url);
      if (position < 0) throw new Refusal('图片不存在');
      // The entry leaves the list and its path goes straight to the removal of the file, so the
      // two end together.
      diagrams.splice(position, 1).forEach(cloud.uploads.remove);
    },
  },
});
