const { getDefaultConfig } = require('expo/metro-config');
const { keepTable } = require('./tools/writeShapes');

keepTable();

const config = getDefaultConfig(__dirname);

const noHost = `A phone must know where its cloud is: set EXPO_PUBLIC_HOST, see docs/real-cloud.md.`;

config.resolver.resolveRequest = (context, name, platform) => {
  if (!context.dev && ['android', 'ios'].includes(platform) && !process.env.EXPO_PUBLIC_HOST)
    throw new Error(noHost);
  // Gestures take it when it is there; browsers do without it, see src/native/screen/motion.web.tsx.
  if (platform === 'web' && name === 'react-native-reanimated') return { type: 'empty' };
  // Charts fail at run time with the variant of tslib that Metro would choose.
  const conditions = name === 'tslib' ? ['module'] : context.unstable_conditionNames;
  return context.resolveRequest({ ...context, unstable_conditionNames: conditions }, name, platform);
};

// Settings are written into the code: what was made with others must not be taken from the cache.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(settings.sort());

// A module runs when something of it is first used: the first screen does without most of them.
config.transformer.getTransformOptions = async () => ({ transform: { inlineRequires: true } });

module.exports = config;
