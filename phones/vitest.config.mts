import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    globalSetup: 'phones/setup.ts',
    testTimeout: 120_000,
    hookTimeout: 120_000,
    // A phone that hangs would keep each of its screens waiting.
    bail: 10,
    silent: 'passed-only',
    projects: (['android', 'ios'] as const).map((platform) => ({
      extends: true,
      test: { name: platform, include: ['phones/*.test.ts'], provide: { platform } },
    })),
  },
});
