/**
 * Sets the lint rules: Expo's set for the whole project, then the project's own, then exceptions
 * for single folders. The project's rules guard which layer may import which, and steer screens
 * away from parts of react-native that the app wraps itself. `replaced` and `motion` hold the
 * barred imports with the advice shown in the error.
 */
const { defineConfig, globalIgnores } = require('eslint/config');
const expo = require('eslint-config-expo/flat');
const layers = require('./tools/eslint-layers');

// [name in react-native, what to use in its place]
const replaced = [
  ['Alert', 'src/utils/overlays: the browser version has no Alert.'],
  ['Modal', 'src/utils/overlays: every layer above the screens is an entry of its stack.'],
  ['BackHandler', 'src/utils/overlays: its stack decides what the back button closes.'],
  ['Text', 'src/components/Text: it knows the theme and the type scale.'],
  ['TextInput', 'src/components/Text: it knows the theme and the type scale.'],
  ['Platform', 'src/native/platform: in the browser the app plays a phone.'],
];

/**
 * Without `importNames`, this bars the module as a whole, whereas the entries made from `replaced`
 * bar single names of react-native and leave the others free.
 */
const motion = {
  name: 'react-native-reanimated',
  message: 'Use src/native/screen/motion: browsers do without this library.',
};

// Order matters: where several entries match a file, the last one to set a rule replaces its
// options instead of adding to them. A file in `src/navigation` matches both entries for
// `no-restricted-imports` and gets the second list, which therefore repeats `motion`. One in
// `src/components` matches just the first, so it may import `Text` from react-native but not the
// motion library. `src/native` matches neither.
module.exports = defineConfig([
  globalIgnores(['dist', 'android', 'ios', '.expo', 'src/network/shapes.js']),
  expo,
  {
    linterOptions: { reportUnusedDisableDirectives: 'error' },
    plugins: { layers },
    rules: {
      'layers/downwards': 'error',
      // TypeScript already checks these.
      'import/namespace': 'off',
      'import/no-unresolved': 'off',
      'import/named': 'off',
      // Effects that start a request set their loading state at once.
      'react-hooks/set-state-in-effect': 'off',
    },
  },
  {
    files: ['src/**'],
    ignores: ['src/native/**'],
    rules: { 'no-restricted-imports': ['error', motion] },
  },
  {
    files: ['src/**'],
    ignores: ['src/components/**', 'src/native/**', 'src/app/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          paths: [
            motion,
            ...replaced.map(([name, instead]) => ({
              name: 'react-native',
              importNames: [name],
              message: `Use ${instead}`,
            })),
          ],
        },
      ],
    },
  },
  {
    // Subjects extend `CloudApi` with empty interfaces.
    files: ['src/contract/**'],
    rules: { '@typescript-eslint/no-empty-object-type': 'off' },
  },
  {
    files: ['tools/**', 'bench/**', '*.js'],
    languageOptions: { globals: { __dirname: 'readonly' } },
  },
  {
    // Tests read the state of components through variables outside them.
    files: ['**/*.test.tsx'],
    rules: { 'react-hooks/globals': 'off', 'react-hooks/immutability': 'off' },
  },
  {
    // There are no components here, even if functions are called `use…`.
    files: ['cloud/**', 'e2e/**'],
    rules: { 'react-hooks/rules-of-hooks': 'off' },
  },
  {
    files: ['e2e/*.spec.ts'],
    rules: {
      'no-restricted-properties': [
        'error',
        {
          property: 'waitForTimeout',
          message: 'Wait for what the test needs, or let time pass: page.clock, cloud.pass.',
        },
        ...['mouse', 'touchscreen'].map((property) => ({
          property,
          message: 'Use touch or drag of ./support: they wait until the screen takes touches.',
        })),
      ],
    },
  },
]);
