import { fileURLToPath } from 'node:url';
import { transformAsync } from '@babel/core';
import { getConfig } from 'expo/config';
import { defineConfig, type Plugin } from 'vitest/config';

const path = (p: string) => fileURLToPath(new URL(p, import.meta.url));
const { exp } = getConfig(path('.'), { isPublicConfig: true, skipSDKVersionRequirement: true });

/** Reanimated's hooks need its Babel plugin; Metro's preset adds it by itself, Vite needs this. */
const worklets: Plugin = {
  name: 'worklets',
  enforce: 'pre',
  async transform(code, id) {
    const file = id.split('?')[0] ?? id;
    if (
      !/\.[jt]sx?$/.test(file) ||
      !/react-native-reanimated|'worklet'/.test(code) ||
      /node_modules\/react-native-(reanimated|worklets)/.test(file)
    )
      return;
    const out = await transformAsync(code, {
      filename: file,
      babelrc: false,
      configFile: false,
      sourceMaps: true,
      parserOpts: { plugins: /\.tsx?$/.test(file) ? ['jsx', 'typescript'] : ['jsx'] },
      plugins: ['react-native-worklets/plugin'],
    });
    return out?.code ? { code: out.code, map: out.map } : undefined;
  },
};

/** What every run of Vitest here shares: the browser's file of each platform pair, and the app's own configuration. */
export const shared = {
  plugins: [worklets],
  resolve: {
    alias: [
      { find: /^@\//, replacement: `${path('./src')}/` },
      { find: /^@assets\//, replacement: `${path('./assets')}/` },
      { find: /^react-native$/, replacement: 'react-native-web' },
      { find: /^expo$/, replacement: 'expo-modules-core' },
      { find: /^\.\/webUtils$/, replacement: path('./tests/reanimated-web.ts') },
      { find: /^expo-router$/, replacement: path('./tests/expo-router.tsx') },
    ],
    extensions: ['.web.tsx', '.web.ts', '.web.jsx', '.web.js', '.tsx', '.ts', '.jsx', '.js', '.mjs', '.json'],
    mainFields: ['browser', 'module', 'main'],
  },
  define: { __DEV__: 'true' },
};
export const env = { EXPO_OS: 'web', APP_MANIFEST: JSON.stringify(exp) };

export default defineConfig({
  ...shared,
  test: {
    experimental: { fsModuleCache: true },
    env,
    // Others may be using the processor.
    testTimeout: 180_000,
    hookTimeout: 180_000,
    expect: { poll: { timeout: 30_000 } },
    setupFiles: ['./tests/setup.ts'],
    projects: [
      {
        extends: true,
        test: {
          name: 'logic',
          environment: 'node',
          // Every store has a listener for the end of its root store. Node takes more than ten for a leak.
          execArgv: ['--disable-warning=MaxListenersExceededWarning'],
          include: ['{src,tests,backend,tools}/**/*.test.ts'],
        },
      },
      {
        extends: true,
        test: {
          name: 'ui',
          environment: 'happy-dom',
          execArgv: ['--no-deprecation'],
          include: ['{src,tests}/**/*.test.tsx'],
          setupFiles: ['./tests/setup-ui.ts'],
          server: { deps: { inline: [/react-native/, /expo/, /@gorhom/] } },
        },
      },
    ],
  },
});
