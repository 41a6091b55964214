/** What a text is for. */
export type TextRole = 'title' | 'heading' | 'caption';

interface TextStyle {
  font: string;
  /** Points, on a page of 200 mm. */
  fontSize: number;
  italic?: boolean;
  bold?: boolean;
  letterSpacing?: number;
}

export interface Theme {
  id: string;
  /** A name that every language leaves as it is. */
  name: string;
  /** A colour (0xRRGGBB) or the id of a background picture. */
  cover: string | number;
  page: string | number;
  ink: number;
  /** Of lines and other small things. */
  accent: number;
  align: 'left' | 'center' | 'right';
  texts: Record<TextRole, TextStyle>;
  /** Small drawings for products that are not all photo. */
  cliparts: [string, string];
  /** The version of the document format that the theme was drawn in. */
  version: number;
}

/** The last theme is old, so that stored designs keep being migrated. */
export const themes: Theme[] = [
  {
    id: 'porto',
    name: 'Porto',
    cover: 0xffffff,
    page: 0xffffff,
    ink: 0x33302c,
    accent: 0xc9c2b8,
    align: 'left',
    texts: {
      title: { font: 'Crimson Text', fontSize: 36 },
      heading: { font: 'Crimson Text', fontSize: 20 },
      caption: { font: 'Crimson Text', fontSize: 13, italic: true },
    },
    cliparts: ['clip-sun', 'clip-wave'],
    version: 103,
  },
  {
    id: 'sahara',
    name: 'Sahara',
    cover: 'bg-linen',
    page: 0xf8f2e9,
    ink: 0x6b4a2e,
    accent: 0xc98d5e,
    align: 'center',
    texts: {
      title: { font: 'Lora', fontSize: 36 },
      heading: { font: 'Lora', fontSize: 17 },
      caption: { font: 'Lora', fontSize: 11.5 },
    },
    cliparts: ['clip-leaf', 'clip-branch'],
    version: 103,
  },
  {
    id: 'nordlys',
    name: 'Nordlys',
    cover: 'bg-night',
    page: 0x1f2b3d,
    ink: 0xf5efe6,
    accent: 0x6f86a6,
    align: 'right',
    texts: {
      title: { font: 'Montserrat', fontSize: 30 },
      heading: { font: 'Montserrat', fontSize: 15 },
      caption: { font: 'Montserrat', fontSize: 10 },
    },
    cliparts: ['clip-star', 'clip-peak'],
    version: 87,
  },
];
