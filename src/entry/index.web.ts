// Hot reload works only when this comes first.
import '@expo/metro-runtime';
import { keyValueStores } from '@/platform/keyValueStore';
import { secureKeyStore } from '@/platform/secureKeyStore';

// The stores read what is kept while their modules load, and the browser's database answers later. So all
// other modules wait; `import()` would put them in a file of their own.
void Promise.all([keyValueStores.load(), secureKeyStore.load()]).then(() => {
  const { prepareProcess } = require('./prepareProcess') as typeof import('./prepareProcess');
  prepareProcess();
  require('expo-router/entry');
});
