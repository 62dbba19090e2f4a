import { existsSync } from 'node:fs';
import { resolve } from 'node:path';
import { startCloud } from './server';

const site = resolve('dist');
const { PORT = 8080, START_AD } = process.env;

async function main() {
  const cloud = await startCloud({
    port: Number(PORT),
    controls: process.argv.includes('--controls'),
    site: existsSync(site) ? site : undefined,
  });
  // For how many seconds the app shows an advertisement when it starts.
  if (START_AD)
    cloud.alter({ path: '/public/startPageAd', times: Infinity, result: { showTime: Number(START_AD) } });
  console.log(`Open ${cloud.url}`);
}

void main();
