import { buildSettings } from '@/platform/buildSettings';

/** In the order in which they are checked. Some are read by no code, yet a build without them is incomplete. */
const keys = [
  'PROFILE',
  'BUILD_PROJECT_ID',
  'APP_NAME',
  'FLAVOR',
  'BUNDLE_ID',
  'FYX_API_URL',
  'YOL_API_URL',
  'STORAGE_URL',
  'DOTPAY_GATE_RETURN_URL',
  'DOTPAY_GATE_URL',
  'IMOJE_GATE_URL',
  'IMOJE_SANDBOX_GATE_URL',
  'APPSFLYER_DEV_API',
  'APPSFLYER_HOST',
  'APPSFLYER_PREFIX',
  'APP_STORE_ID',
  'ONE_SIGNAL_MODE',
  'ONE_SIGNAL_APP_ID',
  'GOOGLE_WEB_CLIENT_ID',
  'DEFAULT_REGION',
  'APPLEPAY_MERCHANT_ID',
  'APPLEPAY_MERCHANT_NAME',
  'POSTHOG_APIKEY',
  'POSTHOG_HOST',
  'REMOTE_PAGE_URL',
  'SHOP_WEB_URL',
] as const;

export type Env = Readonly<Record<(typeof keys)[number], string>>;

/** Throws for the first setting that is missing or empty. */
export function readEnv(extra: Readonly<Record<string, string | undefined>>): Env {
  const read = keys.map((key) => {
    const value = extra[key];
    if (!value) throw new Error(`${key} is missing.`);
    return [key, value];
  });
  return Object.fromEntries(read) as Env;
}

/** The settings that this build was made with. */
export const Env: Env = readEnv(buildSettings.extra);
