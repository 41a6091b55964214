// Hot reload works only when this comes first.
import '@expo/metro-runtime';
import { prepareStorage } from '@/services/storage/prepareStorage';

// Stores are built while the modules of the screens load, and what they read comes from the browser's database.
// So all other modules wait; `import()` would put them in a file of their own.
void prepareStorage().then(() => {
  const { prepareProcess } = require('./prepareProcess') as typeof import('./prepareProcess');
  prepareProcess();
  require('expo-router/entry');
});
