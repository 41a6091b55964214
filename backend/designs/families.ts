import type { LayoutGroup } from './layouts';
import type { DesignKind } from './themes';

type Size = [width: number, height: number];

/** One product line of the editor. All lengths are millimetres of one page. */
export interface Family {
  id: string;
  productType: 'photobook' | 'calendar' | 'prints' | 'canvas';
  /** The trimmed page of each product, by product id. */
  formats: Record<string, Size>;
  /** Printed pages: fewest, most, those of a new project, and the step between. Prints count photos. */
  pages: [from: number, to: number, initial: number, step: number] | null;
  designs: { cover: DesignKind; block: DesignKind } | { whole: DesignKind } | null;
  layouts: LayoutGroup | null;
  bleed: number;
  endPaper?: boolean;
  hasSkin?: boolean;
  /** Filled with photos by the app itself right after they are chosen. */
  isSmart?: boolean;
}

export const families: Family[] = [
  {
    id: '114',
    productType: 'photobook',
    bleed: 3,
    pages: [20, 60, 20, 2],
    isSmart: true,
    layouts: 'book',
    formats: {
      1141: [200, 200],
      1142: [300, 200],
      1143: [300, 300],
      1144: [200, 300],
      1145: [200, 200],
      1146: [300, 300],
    },
    designs: {
      cover: 'book-cover',
      block: 'book-block',
    },
  },
  {
    id: '14',
    productType: 'photobook',
    bleed: 3,
    pages: [20, 60, 20, 2],
    endPaper: true,
    layouts: 'book',
    formats: {
      770: [200, 200],
      771: [140, 140],
    },
    designs: {
      cover: 'book-cover',
      block: 'endpaper-block',
    },
  },
  {
    id: '75',
    productType: 'photobook',
    bleed: 2,
    pages: [10, 10, 10, 2],
    hasSkin: true,
    layouts: 'accordion',
    formats: { 751: [100, 100] },
    designs: {
      cover: 'book-cover',
      block: 'accordion-block',
    },
  },
  {
    id: '78',
    productType: 'calendar',
    bleed: 3,
    pages: [13, 13, 13, 1],
    layouts: 'wall',
    formats: {
      781: [210, 297],
      782: [297, 420],
    },
    designs: { whole: 'wall-calendar' },
  },
  {
    id: '79',
    productType: 'calendar',
    bleed: 3,
    pages: [13, 13, 13, 1],
    layouts: 'desk',
    formats: { 791: [210, 100] },
    designs: { whole: 'desk-calendar' },
  },
  {
    id: '15',
    productType: 'prints',
    bleed: 0,
    pages: [1, 500, 1, 1],
    layouts: null,
    designs: null,
    formats: {
      151: [150, 100],
      152: [180, 130],
      153: [210, 150],
    },
  },
  {
    id: '147',
    productType: 'canvas',
    bleed: 40,
    pages: null,
    layouts: 'canvas',
    designs: { whole: 'picture' },
    formats: {
      1471: [400, 300],
      1472: [600, 400],
      1473: [900, 600],
      1474: [1200, 800],
    },
  },
  {
    id: '148',
    productType: 'canvas',
    bleed: 3,
    pages: null,
    layouts: 'canvas',
    designs: { whole: 'picture' },
    formats: {
      1481: [400, 300],
      1482: [700, 500],
    },
  },
];

export const familyOfProduct = (productId: string) => families.find(({ formats }) => Object.hasOwn(formats, productId));
