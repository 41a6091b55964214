export const Region = {
  PL: 'pl',
  DE: 'de',
  IT: 'it',
  FR: 'fr',
  GB: 'gb',
  ES: 'es',
  CZ: 'cz',
} as const;

export type Region = (typeof Region)[keyof typeof Region];

export const isRegion = (text: string | null | undefined): text is Region =>
  Object.values<unknown>(Region).includes(text);
