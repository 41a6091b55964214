// The app's bundler with one change: worklets take the files that they have for browsers, which need no second engine.
const config = require('../../metro.config.js');

const { resolveRequest } = config.resolver;

config.resolver.resolveRequest = (context, name, platform) => {
  const isOfWorklets = name.startsWith('.') && /[\\/]react-native-worklets[\\/]/.test(context.originModulePath);
  if (!isOfWorklets) return resolveRequest(context, name, platform);
  const sourceExts = context.sourceExts.filter((extension) => !extension.startsWith('native'));
  return resolveRequest({ ...context, sourceExts, preferNativePlatform: false }, name, 'web');
};

module.exports = config;
