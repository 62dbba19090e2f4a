/*
 * Starts the demo cloud with options from the environment and the command line, then prints where
 * to open it. If phones are let in, it also prints an address for each external IPv4 interface.
 */
import { networkInterfaces } from 'node:os';
import { startCloud } from './server';

/** This machine's addresses in its local networks. */
const addresses = () =>
  Object.values(networkInterfaces()).flatMap((all = []) =>
    all.filter(({ family, internal }) => family === 'IPv4' && !internal).map(({ address }) => address),
  );

async function main() {
  const port = Number(process.env.PORT ?? 8080);
  // Any non-empty value switches this on, even `0`.
  const phones = Boolean(process.env.PHONES);
  const cloud = await startCloud({
    port,
    phones,
    site: process.env.SITE,
    page: process.env.PAGE,
    live: true,
    controls: process.argv.includes('--controls'),
  });
  // For how many seconds the app shows an advertisement when it starts.
  const showTime = Number(process.env.START_AD);
  // Without `START_AD` the number is NaN, which counts as false, so the answer stays unaltered.
  if (showTime) cloud.alter({ path: '/public/startPageAd', times: Infinity, result: { showTime } });
  console.log(process.env.SITE ? `Open ${cloud.url}` : `The demo house is at ${cloud.url}`);
  if (phones) addresses().forEach((address) => console.log(`On phones http://${address}:${port}`));
}

void main();
