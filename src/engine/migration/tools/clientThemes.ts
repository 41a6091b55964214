import { firstPage } from './walk';

export type ClientThemeId = '266' | '267' | '274' | '275' | '384' | '387' | '392';

/**
 * The themes whose calendars were drawn for an older layout, by id and name. Both must agree: other
 * shops gave the same ids to themes of their own. The names are a setting: they must be those that
 * the editor back end gives these themes.
 */
const clientThemes = new Map<string, string>([
  ['266', 'Brackenfell 266'],
  ['267', 'Brackenfell 267'],
  ['274', 'Brackenfell 274'],
  ['275', 'Brackenfell 275'],
  ['384', 'Brackenfell 384'],
  ['387', 'Brackenfell 387'],
  ['392', 'Brackenfell 392'],
] satisfies [ClientThemeId, string][]);

type Project = {
  theme?: { id?: string | number; name?: string } | null;
  workspace?: { pages?: { width: number; height: number }[] } | null;
};

/** The listed theme of the project, or nothing. Ids come as numbers or texts. */
export function clientThemeOf(project: unknown): ClientThemeId | undefined {
  const theme = (project as Project | null)?.theme;
  const id = String(theme?.id);
  return theme && clientThemes.has(id) && clientThemes.get(id) === theme.name ? (id as ClientThemeId) : undefined;
}

/** Whether the project's first page is wider than high; nothing when it has no page. */
export function isPageWide(project: unknown): boolean | undefined {
  const page = firstPage((project as Project | null)?.workspace);
  return page && page.width > page.height;
}
