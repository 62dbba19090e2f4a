import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: {
    globalSetup: 'phones/setup.ts',
    testTimeout: 120_000,
    hookTimeout: 120_000,
    // If the app hangs, every further screen would run into its timeout.
    bail: 10,
    silent: 'passed-only',
    projects: (['android', 'ios'] as const).map((platform) => ({
      extends: true,
      test: { name: platform, include: ['phones/*.test.ts'], provide: { platform } },
    })),
  },
});
