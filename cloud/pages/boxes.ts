/*
 * Answers one request with an HTML page of scannable codes, built afresh from the cloud's state
 * each time. Rows of name, code text and optional caption come from the devices not yet added and
 * from service orders in status 1. `figure` turns each row into an SVG code with its caption.
 */
import type { FastifyInstance } from 'fastify';
import { toString as drawCode } from 'qrcode';
import type { State } from '../accounts/state';
import { newThings } from '../world/demo/unpacked';
import { find } from '../world/house';
import { ordersOf } from '../world/workOrders';
import { page } from './page';
import { visitText } from './visitCode';

const style = `<style>
main { display: grid; grid-template-columns: repeat(auto-fill, minmax(220px, 1fr)); gap: 32px; max-width: 1080px; margin: auto; padding: 32px; }
figure { text-align: center; user-select: text; -webkit-user-select: text; }
svg { width: 220px; margin: 0 auto 12px; }
</style>`;

/**
 * A device row has two entries, so its caption falls back to the serial number itself, ready for
 * typing. An order row brings its own third entry.
 */
async function figure([name, text, words = text]: string[]) {
  const code = await drawCode(text, { type: 'svg' });
  return `<figure aria-label="${name}">${code}<figcaption><b>${name}</b><br>${words}</figcaption></figure>`;
}

/** Lists the codes of devices that can be added without buying anything, to be scanned or typed. */
export function boxesPage(app: FastifyInstance, cloud: State) {
  app.get('/boxes', async (_, reply) => {
    const codes = newThings(cloud).map(({ name, serialNumber }) => [name, serialNumber]);
    const visits = cloud.houses.flatMap(ordersOf).flatMap(({ orderCode, status, service }) => {
      // The empty array makes `flatMap` leave the order out.
      if (status !== 1 || !service) return [];
      const engineer = find(cloud.accounts, service.accountId);
      return [
        ['售后服务', visitText(orderCode, service.serviceCode), `由售后人员扫描（${engineer?.phone}）`],
      ];
    });
    // The drawings run together, yet `Promise.all` keeps their order: devices first, then visits.
    const figures = await Promise.all([...codes, ...visits].map(figure));
    return reply.type('text/html').send(page('未拆箱的设备', `${style}<main>${figures.join('')}</main>`));
  });
}
