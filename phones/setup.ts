import type { TestProject } from 'vitest/node';
import { buildPrograms, buildWeb } from '../tools/setup';
import type { Platform } from './phone';

declare module 'vitest' {
  interface ProvidedContext {
    platform: Platform;
    /** The folder with the app's exported programs. */
    build: string;
    /** The folder with the browser version. */
    site: string;
  }
}

export default async function setup({ provide }: TestProject) {
  provide('build', await buildPrograms());
  provide('site', await buildWeb());
}
