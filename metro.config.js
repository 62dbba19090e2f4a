const { getDefaultConfig } = require('expo/metro-config');
const { keepTable } = require('./tools/writeShapes');

keepTable();

const config = getDefaultConfig(__dirname);

const noHost = `A phone must know where its cloud is: set EXPO_PUBLIC_HOST, see docs/real-cloud.md.`;

config.resolver.resolveRequest = (context, name, platform) => {
  if (!context.dev && ['android', 'ios'].includes(platform) && !process.env.EXPO_PUBLIC_HOST)
    throw new Error(noHost);
  // The gesture library uses it if present; browsers do without, see src/native/screen/motion.web.tsx.
  if (platform === 'web' && name === 'react-native-reanimated') return { type: 'empty' };
  // With the variant of tslib that Metro would choose, charts fail at run time.
  const conditions = name === 'tslib' ? ['module'] : context.unstable_conditionNames;
  return context.resolveRequest({ ...context, unstable_conditionNames: conditions }, name, platform);
};

// These settings are built into the code, so a cache made with other settings must not be used.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

// Modules run only when first used: the first screen needs few of them, and some phones don't know at once how high their
// bars are, which most modules ask when they run.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

module.exports = config;
