const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Charts fail at run time with the variant of tslib that Metro would choose.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, name === 'tslib' ? 'tslib/tslib.es6.js' : name, platform);

module.exports = config;
