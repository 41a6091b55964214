// Which folder may import which. The map with its reasons stands in ARCHITECTURE.md.

const common = '^src/common/';
const platform = '^src/platform/';
const i18n = '^src/i18n/';
const engine = '^src/engine/';
const services = '^src/services/';
const stores = '^src/stores/';
const ui = '^src/ui/';
const screens = '^src/screens/';
const editorCore = '^src/editor/(api|bridge|project|presentation|controllers|store)/';
const editorViews = '^src/editor/(rendering|screens)/';
const assets = '^assets/';

/** Everything under `from` may import only itself, `to`, and packages. */
const layer = (name, from, to) => ({
  name: `layer-${name}`,
  severity: 'error',
  from: { path: from, pathNot: '\\.test\\.tsx?$' },
  to: { path: '^(src|backend|assets|e2e|bench|tools|tests)/', pathNot: [from, ...to] },
});

module.exports = {
  forbidden: [
    { name: 'no-cycles', severity: 'error', from: {}, to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } } },
    layer('app', '^src/app/', [screens, editorViews, ui]),
    layer('screens', screens, [editorCore, editorViews, stores, services, ui, engine, platform, i18n, common, assets]),
    layer('editor-views', editorViews, [editorCore, screens, stores, services, ui, engine, platform, i18n, common, assets]),
    layer('editor-core', editorCore, [engine, services, platform, i18n, common]),
    layer('stores', stores, ['^src/editor/store/', services, engine, platform, i18n, common]),
    layer('services', services, [platform, engine, i18n, common]),
    layer('ui', ui, [platform, i18n, common, assets]),
    layer('engine', engine, []),
    layer('platform', platform, [common]),
    layer('i18n', i18n, [common]),
    layer('common', common, []),
    layer('backend', '^backend/', []),
    {
      name: 'engine-is-plain',
      comment: 'The document engine runs in Node: no screen toolkit, no state library, no platform.',
      severity: 'error',
      from: { path: engine, pathNot: '\\.test\\.ts$' },
      to: { dependencyTypes: ['npm', 'npm-dev', 'core'] },
    },
    {
      name: 'editor-core-has-no-screen-toolkit',
      severity: 'error',
      from: { path: editorCore, pathNot: '\\.test\\.tsx?$' },
      to: { path: 'node_modules/(react|react-native|expo-router)/' },
    },
  ],
  options: {
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '^(dist|\\.expo|\\.local)' },
    enhancedResolveOptions: { extensions: ['.ts', '.tsx', '.web.ts', '.web.tsx', '.js', '.json'] },
  },
};
