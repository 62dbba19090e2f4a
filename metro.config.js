const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Charts fail at run time with the variant of tslib that Metro would choose.
config.resolver.resolveRequest = (context, name, platform) => {
  const conditions = name === 'tslib' ? ['module'] : context.unstable_conditionNames;
  return context.resolveRequest({ ...context, unstable_conditionNames: conditions }, name, platform);
};

module.exports = config;
