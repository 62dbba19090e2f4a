import type { FastifyInstance } from 'fastify';
import { qrCode } from './qrCode';

/** The text of the QR code that an engineer scans at the customer's to begin the visit. */
export const visitText = (orderCode: string, serviceCode: string) =>
  JSON.stringify({ type: 'afterSaleScanCodeDebug', orderCode, serviceCode });

export const visitPicture = (orderCode: string, serviceCode: string) =>
  `/visits/${orderCode}/${serviceCode}.png`;

/** Needs no sign-in: whoever has the address already knows the service number in it. */
export function visitCode(app: FastifyInstance) {
  app.get<{ Params: { orderCode: string; serviceCode: string } }>(
    '/visits/:orderCode/:serviceCode.png',
    ({ params: { orderCode, serviceCode } }, reply) =>
      reply.type('image/png').send(qrCode(visitText(orderCode, serviceCode))),
  );
}
