import { type Box, bleedingPhotoSlot, clipart, label, photoSlot, presentation, slide } from './components';
import { type Tagged, tagged } from './tagged';

interface Theme {
  id: string;
  name: string;
  /** A colour (0xRRGGBB) or the id of a background picture. */
  cover: string | number;
  page: string | number;
  ink: number;
  font: string;
  /** The version of the document format that the theme was drawn in. */
  version: number;
}

/** Names that every language leaves as they are. The last theme is old, so that stored designs keep being migrated. */
export const themes: Theme[] = [
  { id: 'porto', name: 'Porto', cover: 0xffffff, page: 0xffffff, ink: 0x33302c, font: 'Open Sans', version: 103 },
  { id: 'sahara', name: 'Sahara', cover: 'bg-linen', page: 0xf6eee2, ink: 0x6b4a2e, font: 'Montserrat', version: 103 },
  { id: 'nordlys', name: 'Nordlys', cover: 'bg-night', page: 0x1f2b3d, ink: 0xf5efe6, font: 'Poppins', version: 87 },
];

type Spread = { photos: Box[]; bleeding?: Box[]; text?: Box };

/** Both pages of an open book; the fold is at 0.5. */
const spreads: Spread[] = [
  {
    photos: [
      [0.04, 0.08, 0.42, 0.84],
      [0.54, 0.08, 0.42, 0.4],
      [0.54, 0.52, 0.2, 0.3],
      [0.76, 0.52, 0.2, 0.3],
    ],
    text: [0.54, 0.86, 0.42, 0.07],
  },
  { photos: [[0.56, 0.16, 0.38, 0.62]], bleeding: [[0, 0, 0.5, 1]], text: [0.56, 0.82, 0.38, 0.08] },
  {
    photos: [
      [0.04, 0.08, 0.2, 0.4],
      [0.26, 0.08, 0.2, 0.4],
      [0.04, 0.52, 0.42, 0.4],
      [0.54, 0.08, 0.42, 0.84],
    ],
  },
  { photos: [], bleeding: [[0, 0, 1, 1]] },
  {
    photos: [
      [0.06, 0.2, 0.38, 0.6],
      [0.54, 0.08, 0.42, 0.54],
    ],
    text: [0.54, 0.68, 0.42, 0.16],
  },
];

const prompt = '…';

function drawSpread(id: string, { photos, bleeding = [], text }: Spread, { ink, font, page }: Theme): Tagged {
  return slide({
    id,
    layoutMode: 'singlePage',
    background: page,
    components: [
      ...bleeding.map((box, index) => bleedingPhotoSlot(`${id}-bleed-${index}`, box)),
      ...photos.map((box, index) => photoSlot(`${id}-photo-${index}`, box)),
      ...(text ? [label(`${id}-text`, text, prompt, { font, color: ink, fontSize: 16 })] : []),
    ],
  });
}

/** The cover of a book: back, spine and front in one slide. */
function bookCover(theme: Theme): Tagged {
  const id = `cover-${theme.id}`;
  const text = { font: theme.font, color: theme.ink };
  const front = slide({
    id: `${id}-1`,
    layoutMode: 'singlePage',
    background: theme.cover,
    components: [
      photoSlot(`${id}-photo`, [0.57, 0.12, 0.36, 0.56]),
      label(`${id}-title`, [0.57, 0.74, 0.36, 0.12], prompt, { ...text, fontSize: 32 }),
      ...(theme.id === 'sahara' ? [clipart(`${id}-sun`, [0.21, 0.42, 0.08, 0.16], 'clip-sun')] : []),
    ],
  });
  return presentation(id, theme.version, [front]);
}

function bookBlock(theme: Theme): Tagged {
  const id = `block-${theme.id}`;
  return presentation(
    id,
    theme.version,
    spreads.map((spread, index) => drawSpread(`${id}-${index + 1}`, spread, theme)),
  );
}

/** The first and the last slide of such a book are half end paper, which stays empty. */
function bookBlockWithEndPapers(theme: Theme): Tagged {
  const id = `endpaper-block-${theme.id}`;
  const all: Spread[] = [
    { photos: [[0.56, 0.12, 0.38, 0.66]], text: [0.56, 0.82, 0.38, 0.08] },
    ...[0, 2, 4].map((index) => spreads[index]!),
    { photos: [[0.06, 0.12, 0.38, 0.76]] },
  ];
  return presentation(
    id,
    theme.version,
    all.map((spread, index) => drawSpread(`${id}-${index + 1}`, spread, theme)),
  );
}

function accordionBlock(theme: Theme): Tagged {
  const id = `accordion-${theme.id}`;
  const all: Spread[] = [
    {
      photos: [
        [0.05, 0.1, 0.4, 0.8],
        [0.55, 0.1, 0.4, 0.8],
      ],
    },
    { photos: [], bleeding: [[0, 0, 1, 1]] },
    { photos: [[0.05, 0.1, 0.4, 0.8]], text: [0.55, 0.4, 0.4, 0.2] },
  ];
  return presentation(
    id,
    theme.version,
    all.map((spread, index) => drawSpread(`${id}-${index + 1}`, spread, theme)),
  );
}

/** A cover and one month; the months' grids are global, so that each slide shows its own. */
function calendar(theme: Theme, isWide: boolean): Tagged {
  const id = `${isWide ? 'desk' : 'wall'}-calendar-${theme.id}`;
  const text = { font: theme.font, color: theme.ink };
  const month: Box = isWide ? [0.04, 0.08, 0.5, 0.84] : [0.05, 0.04, 0.9, 0.5];
  const grid: Box = isWide ? [0.58, 0.24, 0.38, 0.68] : [0.05, 0.64, 0.9, 0.32];
  const title: Box = isWide ? [0.58, 0.08, 0.38, 0.14] : [0.05, 0.56, 0.5, 0.07];
  const [x, y, width, height] = grid;
  const fullSpread = { layoutMode: 'fullSpread' as const, background: theme.page };
  const slides = [
    slide({ ...fullSpread, id: `${id}-cover`, components: [bleedingPhotoSlot(`${id}-cover-photo`, [0, 0, 1, 1])] }),
    slide({ ...fullSpread, id: `${id}-month`, components: [photoSlot(`${id}-month-photo`, month)] }),
  ];
  const format = (size: number) => tagged('CalendarTextFormat', { size, color: theme.ink });
  const globalComponents = [
    tagged('CalendarCompData', {
      id: `${id}-grid`,
      type: 'CalendarCompData',
      x,
      y,
      width,
      height,
      monthOffset: 0,
      hideOnFirstPage: true,
      hideOnLastPage: false,
      showNameDays: false,
      nameDaysFormat: format(4),
      daysNumbersFormat: format(isWide ? 10 : 12),
      namesOfDaysFormat: format(isWide ? 7 : 8),
      layout: tagged('GridCalendarLayoutData', { type: 'gridLayout' }),
    }),
    {
      ...label(`${id}-name`, title, '', {
        ...text,
        fontSize: isWide ? 18 : 24,
        textAlign: 'left',
      }),
      __type: 'CalendarMonthLabelData',
      type: 'calendarMonthLabel',
      offset: 0,
      hideOnFirstPage: true,
      hideOnLastPage: false,
    },
  ];
  return presentation(id, theme.version, slides, globalComponents);
}

function singlePicture(theme: Theme): Tagged {
  const id = `picture-${theme.id}`;
  const components = [bleedingPhotoSlot(`${id}-photo`, [0, 0, 1, 1])];
  return presentation(id, theme.version, [
    slide({ id: `${id}-1`, layoutMode: 'fullSpread', background: theme.page, components }),
  ]);
}

const designs = {
  'book-cover': bookCover,
  'book-block': bookBlock,
  'endpaper-block': bookBlockWithEndPapers,
  'accordion-block': accordionBlock,
  'wall-calendar': (theme: Theme) => calendar(theme, false),
  'desk-calendar': (theme: Theme) => calendar(theme, true),
  picture: singlePicture,
};
export type DesignKind = keyof typeof designs;
const isDesignKind = (text: string): text is DesignKind => Object.hasOwn(designs, text);

/** The presentation of one theme for one part of a product; undefined when there is none. */
export function themeDesign(kind: string, themeId: string): Tagged | undefined {
  const theme = themes.find(({ id }) => id === themeId);
  return theme && isDesignKind(kind) ? designs[kind](theme) : undefined;
}
