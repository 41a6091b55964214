/** The parts of a project that an attribute's value can decide, by the name of the flag in `AltersData`. */
export const AlterId = {
  THEME: 'theme',
  COVER_THEME: 'coverTheme',
  BLOCK_THEME: 'blockTheme',
  WORKSPACE: 'workspace',
  BLOCK_WORKSPACE: 'blockWorkspace',
  COVER_WORKSPACE: 'coverWorkspace',
  SKIN: 'skin',
  BLOCK_SKIN: 'blockSkin',
  COVER_SKIN: 'coverSkin',
  PAGES_SETTINGS: 'pagesSettings',
  DESIGN_VARIANT: 'designVariant',
} as const;

export type AlterId = (typeof AlterId)[keyof typeof AlterId];
