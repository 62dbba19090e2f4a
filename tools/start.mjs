// Serves the app and its demo house at one address, also from a fresh clone.
import { buildWeb, claimPort, installPackages } from './setup.js';

process.env.PORT = String(await claimPort(process.env.PORT ?? 8080));
try {
  await installPackages();
  process.env.SITE = await buildWeb();
} catch (error) {
  console.error(error instanceof Error ? error.message : error);
  process.exit(1);
}
const tsx = await import('tsx/cjs/api');
tsx.require('../cloud/main.ts', import.meta.url);
