// Hot reload works only when this comes first.
import '@expo/metro-runtime';
import { fonts } from '@/platform/fonts';
import { ready as photosReady } from '@/platform/photoLibrary';
import { Env } from '@/services/config/Env';
import { prepareStorage } from '@/services/storage/prepareStorage';
import { brandOf, themes } from '@/ui/theme/themes';

const { bodyNormal, bodyBold, captionItalic } = themes[brandOf(Env.FLAVOR)].text;
const themeFonts = [bodyNormal, bodyBold, captionItalic].map(({ fontFamily }) => fontFamily);

// Stores are built while the modules of the screens load, and what they read comes from the browser's database;
// photos can be shown only once the page has its service worker; and the first screen is to be drawn in the brand's
// own fonts. So all other modules wait; `import()` would put them in a file of their own.
void Promise.all([prepareStorage(), photosReady(), fonts.load(themeFonts)]).then(() => {
  const { prepareProcess } = require('./prepareProcess') as typeof import('./prepareProcess');
  prepareProcess();
  require('expo-router/entry');
});
