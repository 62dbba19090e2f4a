import { createRequire } from 'node:module';
import { defineConfig } from 'vitest/config';

createRequire(import.meta.url)('./tools/writeShapes').keepTable();

const webFirst = ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'];

export default defineConfig({
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  plugins: [
    {
      // Like the builds, imports pictures and fonts as values for `Image` and `loadAsync`.
      name: 'assets',
      enforce: 'pre',
      load: (id) =>
        /\.(png|jpe?g|gif|webp|ttf|otf|mp3|wav)$/.test(id) ? `export default ${JSON.stringify(id)}` : null,
    },
    {
      name: 'exports of two kinds',
      enforce: 'pre',
      transform: (code, id) =>
        /\/react-native-(tcp-socket|udp)\//.test(id) ? code.replace('module.exports =', 'void') : null,
    },
  ],
  test: {
    // The app is built at the same time, so tests may run slowly without a fault.
    testTimeout: 120_000,
    hookTimeout: 120_000,
    isolate: false,
    maxWorkers: '50%',
    silent: 'passed-only',
    projects: [
      {
        extends: true,
        resolve: {
          alias: [{ find: /^react-native$/, replacement: 'react-native-web' }],
          extensions: webFirst,
          mainFields: ['module', 'browser', 'main'],
        },
        test: {
          name: 'app',
          include: ['src/**/*.test.{ts,tsx}'],
          environment: 'jsdom',
          setupFiles: ['tools/vitest-files.ts', 'tools/vitest-setup.ts'],
          // Packages that Node can't load by itself: they import react-native, or files without their extension.
          server: { deps: { inline: [/react-native/, /react-navigation/, /expo/, /echarts/] } },
        },
      },
      {
        extends: true,
        test: {
          name: 'cloud',
          include: ['cloud/**/*.test.ts', 'tools/**/*.test.ts'],
          environment: 'node',
          setupFiles: ['tools/vitest-files.ts'],
        },
      },
    ],
  },
});
