// Metro's cache keeps inlined values (EXPO_PUBLIC_*, the app config that expo-constants reads in the
// browser) from the build that filled it. Its key therefore covers both: each brand has a cache of its own.
const { createHash } = require('node:crypto');
const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const { exp } = getConfig(__dirname, { isPublicConfig: true, skipSDKVersionRequirement: true });
const env = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort(([a], [b]) => a.localeCompare(b));
config.cacheVersion = createHash('sha256')
  .update(JSON.stringify([exp, env]))
  .digest('hex');

module.exports = config;
