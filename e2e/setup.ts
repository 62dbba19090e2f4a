import { buildWeb } from '../tools/setup';

/** Runs once before all browser tests. The workers inherit the environment variables. */
export default async function setup() {
  process.env.SITE = await buildWeb();
}
