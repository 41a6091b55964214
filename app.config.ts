import type { ConfigContext, ExpoConfig } from 'expo/config';
import { AndroidConfig, withAndroidManifest } from 'expo/config-plugins';
import type { Brand } from './src/common/Brand';
import type { Language } from './src/i18n/plural';
import permissionTexts from './assets/permissionTexts.json';

/**
 * The brand editions, chosen at build time by the setting `FLAVOR`.
 * `name` begins with the key, by which the browser's page finds the splash picture.
 * `color` stands behind the icon, `splash` behind the picture that the phone shows while the app starts, and `region`
 * serves those whose own has no shop.
 */
const brands = {
  quillmere: { name: 'Quillmere GO', id: 'com.example.quillmere', color: '#FED900', splash: '#FFFFFF', region: 'gb' },
  dalvenport: { name: 'Dalvenport', id: 'com.example.dalvenport', color: '#FC005D', splash: '#FFFFFF', region: 'pl' },
  ruskwell: { name: 'Ruskwell', id: 'com.example.ruskwell', color: '#24F1CD', splash: '#24F1CD', region: 'pl' },
} as const satisfies Record<Brand, object>;

const isFlavor = (text: string): text is Brand => Object.hasOwn(brands, text);

const flavor = process.env.FLAVOR || 'quillmere';
if (!isFlavor(flavor)) {
  throw new Error(`FLAVOR must be one of ${Object.keys(brands).join(', ')}, not "${flavor}"`);
}
const brand = brands[flavor];
/** Names the app in both stores and, in small letters, begins links to it. */
const id = process.env.BUNDLE_ID || brand.id;
/** Both stores take a build only when this is higher than before. A browser has none of its own. */
const buildNumber = process.env.BUILD_NUMBER || '1';
/** Android's store takes none above it. A date with its hour and minute is longer. */
const highestBuild = 2_100_000_000;
if (!/^[1-9]\d*$/.test(buildNumber) || Number(buildNumber) > highestBuild)
  throw new Error(`BUILD_NUMBER must be a whole number from 1 to ${highestBuild}, not "${buildNumber}"`);
const picture = (name: string) => `./assets/brands/${flavor}/${name}.png`;

/**
 * The settings that the app reads at start. Each can be set by an environment variable of the same name.
 * An address that begins with "/" belongs to the server that the browser loaded the app from.
 */
const settings = {
  PROFILE: 'dev',
  BUILD_PROJECT_ID: 'local',
  APP_NAME: brand.name,
  FLAVOR: flavor,
  BUNDLE_ID: id,
  FYX_API_URL: '/shop',
  YOL_API_URL: '/editor',
  STORAGE_URL: '/storage',
  DOTPAY_GATE_RETURN_URL: '/payment-return',
  DOTPAY_GATE_URL: '/gates/form',
  IMOJE_GATE_URL: '/gates/rest',
  IMOJE_SANDBOX_GATE_URL: '/gates/rest-sandbox',
  APPSFLYER_DEV_API: 'local',
  APPSFLYER_HOST: 'local',
  APPSFLYER_PREFIX: 'local',
  APP_STORE_ID: 'local',
  ONE_SIGNAL_MODE: 'development',
  ONE_SIGNAL_APP_ID: 'local',
  GOOGLE_WEB_CLIENT_ID: 'local',
  DEFAULT_REGION: brand.region,
  APPLEPAY_MERCHANT_ID: 'merchant.local',
  APPLEPAY_MERCHANT_NAME: brand.name,
  POSTHOG_APIKEY: 'local',
  POSTHOG_HOST: '/vendors/product-analytics',
  REMOTE_PAGE_URL: '/remote-page',
  /** The shop's web site: one payment gate leads back to it. */
  SHOP_WEB_URL: '/payment-return',
  /** The video service of the shop's films: its public pages with their data, and its embedded player. */
  VIDEO_PAGES_URL: '/vimeo',
  VIDEO_PLAYER_URL: '/vimeo',
  /** Where the layers of vendors that are not linked in report to. */
  VENDOR_SINK_URL: '/vendors',
  BUILD_NUMBER: buildNumber,
};
/** Phones need whole addresses: this is where they reach the local back end, such as http://10.0.2.2:4310. */
const origin = process.env.BACKEND_ORIGIN ?? '';
const extra = Object.fromEntries(
  Object.entries(settings).map(([key, value]) => [
    key,
    process.env[key] || (value.startsWith('/') ? origin + value : value),
  ]),
);

/**
 * iPhones show these below their questions, in the phone's language, and end an app that asks without one. The camera,
 * the microphone and saved pictures are what web pages ask for: help, messages and complaints.
 */
const questions: Record<Language, typeof permissionTexts.en> = permissionTexts;

const createConfig = ({ config }: ConfigContext): ExpoConfig => ({
  ...config,
  name: brand.name,
  slug: flavor,
  scheme: [flavor, id.toLowerCase()],
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  primaryColor: brand.color,
  icon: picture('icon'),
  // Tablets show it upright, like a phone. A later version for them may not drop them again.
  ios: { bundleIdentifier: id, supportsTablet: false, buildNumber, infoPlist: questions.en },
  locales: Object.fromEntries(Object.entries(questions).map(([language, texts]) => [language, { ios: texts }])),
  android: {
    package: id,
    versionCode: Number(buildNumber),
    // Firebase's file, without which Android gets no push messages, the silent ones included.
    googleServicesFile: process.env.GOOGLE_SERVICES_FILE || undefined,
    // Only the tools of development builds draw over other apps, and those get the right by themselves.
    blockedPermissions: ['android.permission.SYSTEM_ALERT_WINDOW'],
    adaptiveIcon: {
      foregroundImage: picture('adaptive-icon'),
      monochromeImage: picture('themed-icon'),
      backgroundColor: brand.color,
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: picture('favicon') },
  // The measurements build an empty app with the same tools.
  plugins: [
    ['expo-router', { root: process.env.APP_ROOT ?? 'src/app' }],
    // Puts the fonts into the app package, so that phones know them before any script runs.
    ['expo-font', { fonts: ['./assets/fonts'] }],
    // The width is that of the whole picture; phones show the circle of 192 points in its middle.
    ['expo-splash-screen', { image: picture('splash'), imageWidth: 288, backgroundColor: brand.splash }],
    // Of a plugin that is named twice, only the first entry counts.
    [
      'expo-notifications',
      { icon: picture('notification'), color: brand.color, enableBackgroundRemoteNotifications: true },
    ],
    'expo-localization',
    [
      'expo-media-library',
      {
        // The app has a button of its own for choosing more photos.
        preventAutomaticLimitedAccessAlert: true,
        // Smart albums sort photos by place.
        isAccessMediaLocationEnabled: true,
        granularPermissions: ['photo'],
      },
    ],
    'expo-tracking-transparency',
    'expo-background-task',
    // No stored value waits for the owner's face.
    ['expo-secure-store', { faceIDPermission: false }],
    'expo-web-browser',
  ],
  experiments: { typedRoutes: true },
  extra,
});

/** Android's cameras need no question, but stay hidden from web pages that ask for a photo unless they are named. */
const withCameras = (config: ExpoConfig): ExpoConfig =>
  withAndroidManifest(config, (project) => {
    const action = [{ $: { 'android:name': 'android.media.action.IMAGE_CAPTURE' } }];
    project.modResults.manifest.queries.push({ intent: [{ action }] });
    return project;
  });

/** From Android 16 on, large screens turn every app that doesn't say this. */
const withUprightTablets = (config: ExpoConfig): ExpoConfig =>
  withAndroidManifest(config, (project) => {
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    const property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
    Object.assign(AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults), { property });
    return project;
  });

export default (context: ConfigContext): ExpoConfig => withUprightTablets(withCameras(createConfig(context)));
