const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && name === 'react-native-reanimated') {
    return { type: 'sourceFile', filePath: path.join(__dirname, 'src/native/cssMotion.tsx') };
  }
  // Charts fail at run time with the variant of tslib that Metro would choose.
  const conditions = name === 'tslib' ? ['module'] : context.unstable_conditionNames;
  return context.resolveRequest({ ...context, unstable_conditionNames: conditions }, name, platform);
};

module.exports = config;
