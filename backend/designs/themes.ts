import { accordionBlock, bookBlock, bookBlockWithEndPapers, bookCover, clothCover } from './pages/books';
import { deskCalendar, planner, wallCalendar, yearSheet } from './pages/calendars';
import type { Size } from './pages/Sheet';
import { card, mug, picture, retro } from './pages/singles';
import type { Tagged } from './tagged';
import { type Theme, themes } from './pages/styles';

export { themes };

/** How each part of a product is drawn on pages of a size, in millimetres. */
const designs = {
  'book-cover': bookCover,
  'cloth-cover': clothCover,
  'book-block': bookBlock,
  'endpaper-block': bookBlockWithEndPapers,
  'accordion-block': accordionBlock,
  'wall-calendar': wallCalendar,
  'desk-calendar': deskCalendar,
  planner,
  'year-sheet': yearSheet,
  picture,
  mug,
  card,
  retro,
} satisfies Record<string, (theme: Theme, size: Size) => Tagged>;
export type DesignKind = keyof typeof designs;

const isDesignKind = (text: string): text is DesignKind => Object.hasOwn(designs, text);

/** The name of a theme's document for pages of a size. */
export const designName = (themeId: string, [width, height]: Size) => `${themeId}-${width}x${height}`;

/** The presentation of one theme for one part of a product; undefined when there is none. */
export function themeDesign(kind: string, name: string): Tagged | undefined {
  const [, themeId, ...sides] = /^(\w+)-(\d{1,4})x(\d{1,4})$/.exec(name) ?? [];
  const [width = 0, height = 0] = sides.map(Number);
  const theme = themes.find(({ id }) => id === themeId);
  return theme && isDesignKind(kind) && width > 0 && height > 0 ? designs[kind](theme, [width, height]) : undefined;
}
