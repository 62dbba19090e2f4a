import type { FastifyInstance } from 'fastify';
import { qrCode } from './qrCode';

/** What the staff scan at the customer's to begin their visit. */
export const visitText = (orderCode: string, serviceCode: string) =>
  JSON.stringify({ type: 'afterSaleScanCodeDebug', orderCode, serviceCode });

export const visitPicture = (orderCode: string, serviceCode: string) =>
  `/visits/${orderCode}/${serviceCode}.png`;

/** Says no more than its address: whoever has that knows the number. */
export function visitCode(app: FastifyInstance) {
  app.get<{ Params: { orderCode: string; serviceCode: string } }>(
    '/visits/:orderCode/:serviceCode.png',
    ({ params: { orderCode, serviceCode } }, reply) =>
      reply.type('image/png').send(qrCode(visitText(orderCode, serviceCode))),
  );
}
