// @ts-check
// Draws screens as phones do: `npm run look dark Device 筛选`.
import { installPackages, installPrograms } from './setup.js';

await Promise.all([installPackages(), installPrograms()]);
const tsx = await import('tsx/cjs/api');
/** @type {import('../phones/look')} */
const { look } = tsx.require('../phones/look.ts', import.meta.url);
await look(process.argv.slice(2)).catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
process.exit();
