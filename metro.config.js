// Metro's cache keeps inlined values (EXPO_PUBLIC_*, the app config that expo-constants reads in the
// browser) from the build that filled it, and knows nothing of Babel's settings. Its key therefore covers all three:
// each brand has a cache of its own.
const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');
const backendProxy = require('./tools/lib/backendProxy.cjs');

const config = getDefaultConfig(__dirname);
const { exp } = getConfig(__dirname, { isPublicConfig: true, skipSDKVersionRequirement: true });
const env = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort(([a], [b]) => a.localeCompare(b));
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify([exp, env, readFileSync(`${__dirname}/babel.config.js`, 'utf8')]))
  .digest('hex');

// A module runs when it is first used and not when a file that imports it does; most of them can wait for their screen.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

/** What these libraries bring along and the app never uses: messages in 50 languages, tools for document trees, a second transport. */
const unused = { zod: '../locales/index.js', htmlparser2: 'domutils', axios: './fetch.js' };

config.resolver.resolveRequest = (context, name, platform) => {
  const [, library] = /.*[\\/]node_modules[\\/]([^\\/]+)/.exec(context.originModulePath) ?? [];
  if (library && unused[library] === name) return { type: 'empty' };
  // The empty app that measurements compare with starts without our stores.
  const isEmptyApp = name === './src/entry' && process.env.APP_ROOT === 'bench/empty-app';
  return context.resolveRequest(context, isEmptyApp ? 'expo-router/entry' : name, platform);
};

const { BACKEND_PORT } = process.env;
if (BACKEND_PORT) config.server.enhanceMiddleware = backendProxy(BACKEND_PORT);

module.exports = config;
