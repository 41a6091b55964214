/** The parts of a project that a change of attributes can touch. */
export const CheckedAttribute = {
  THEME: 'theme',
  WORKSPACE: 'workspace',
  SKIN: 'skin',
  PAGES_SETTINGS: 'pagesSettings',
  DESIGN: 'design',
} as const;

export type CheckedAttribute = (typeof CheckedAttribute)[keyof typeof CheckedAttribute];
