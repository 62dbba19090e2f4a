import { buildWeb } from '../tools/setup';

/** Before all browser tests. What is set here reaches the workers. */
export default async function setup() {
  process.env.SITE = await buildWeb();
}
