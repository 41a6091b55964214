import type { BuildSettings } from './types';

const manifest = JSON.parse(process.env.APP_MANIFEST || '{}') as { version?: string; extra?: Record<string, string> };

// The page and the back end usually share one origin, so addresses may be given as paths.
const origin = globalThis.location?.origin ?? '';
const resolve = (value: string) => (/^\/(?!\/)/.test(value) ? origin + value : value);

export const buildSettings: BuildSettings = {
  version: manifest.version ?? '',
  extra: Object.fromEntries(Object.entries(manifest.extra ?? {}).map(([key, value]) => [key, resolve(value)])),
};
