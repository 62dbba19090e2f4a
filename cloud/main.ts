import { startCloud } from './server';

async function main() {
  const cloud = await startCloud({
    port: Number(process.env.PORT ?? 8080),
    site: process.env.SITE,
    live: true,
    controls: process.argv.includes('--controls'),
  });
  // For how many seconds the app shows an advertisement when it starts.
  const showTime = Number(process.env.START_AD);
  if (showTime) cloud.alter({ path: '/public/startPageAd', times: Infinity, result: { showTime } });
  if (process.env.SITE) console.log(`Open ${cloud.url}`);
}

void main();
