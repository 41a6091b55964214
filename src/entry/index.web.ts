// Hot reload works only when this comes first.
import '@expo/metro-runtime';
import { ready as photosReady } from '@/platform/photoLibrary';
import { prepareStorage } from '@/services/storage/prepareStorage';

// Stores are built while the modules of the screens load, and what they read comes from the browser's database;
// photos can be shown only once the page has its service worker. So all other modules wait; `import()` would put
// them in a file of their own.
void Promise.all([prepareStorage(), photosReady()]).then(() => {
  const { prepareProcess } = require('./prepareProcess') as typeof import('./prepareProcess');
  prepareProcess();
  require('expo-router/entry');
});
