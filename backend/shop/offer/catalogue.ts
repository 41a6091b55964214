import { createHash } from 'node:crypto';
import type { CategoryKey, ProductKey } from '../texts/types';

/** One buyable format. Prices are in złoty; `prices` holds [least quantity or pages, price] steps. */
export interface Format {
  id: number;
  name: string;
  /** The id of the product at the editor's back end. */
  editorProduct: string;
  price: number;
  strikePrice?: number;
  prices?: [number, number][];
  label?: 'bestseller' | 'novelty';
}

export interface CatalogueProduct {
  id: number;
  key: ProductKey;
  /** The shop's product group; it decides which editor the app opens. */
  slug: string;
  editorFamily: string;
  hasExpress: boolean;
  isNew?: boolean;
  formats: Format[];
}

export interface CatalogueCategory {
  id: number;
  key: CategoryKey;
  color: string;
  tile: { order: number; column: 'L' | 'R'; size: 's' | 'm' | 'xl' };
  products: CatalogueProduct[];
}

const classic: CatalogueProduct = {
  id: 11,
  key: 'classic',
  slug: 'fotoksiazka',
  editorFamily: '114',
  hasExpress: true,
  formats: [
    {
      id: 111,
      name: '20 × 20 cm',
      editorProduct: '1141',
      price: 79,
      strikePrice: 119,
      prices: [
        [20, 79],
        [40, 99],
        [60, 119],
      ],
      label: 'bestseller',
    },
    {
      id: 112,
      name: '30 × 20 cm',
      editorProduct: '1142',
      price: 99,
      strikePrice: 149,
      prices: [
        [20, 99],
        [40, 125],
        [60, 149],
      ],
    },
    {
      id: 113,
      name: '30 × 30 cm',
      editorProduct: '1143',
      price: 129,
      strikePrice: 199,
      prices: [
        [20, 129],
        [40, 165],
        [60, 199],
      ],
    },
    {
      id: 114,
      name: '20 × 30 cm',
      editorProduct: '1144',
      price: 99,
      prices: [
        [20, 99],
        [40, 125],
        [60, 149],
      ],
    },
  ],
};
const linen: CatalogueProduct = {
  id: 12,
  key: 'linen',
  slug: 'fotoksiazka',
  editorFamily: '115',
  hasExpress: false,
  isNew: true,
  formats: [
    {
      id: 121,
      name: '20 × 20 cm',
      editorProduct: '1145',
      price: 149,
      prices: [
        [20, 149],
        [40, 179],
      ],
    },
    {
      id: 122,
      name: '30 × 30 cm',
      editorProduct: '1146',
      price: 219,
      prices: [
        [20, 219],
        [40, 259],
      ],
      label: 'novelty',
    },
  ],
};
const yearbook: CatalogueProduct = {
  id: 13,
  key: 'yearbook',
  slug: 'fotoksiazka-pro',
  editorFamily: '116',
  hasExpress: false,
  formats: [
    {
      id: 131,
      name: '20 × 30 cm',
      editorProduct: '1161',
      price: 149,
      prices: [
        [40, 149],
        [60, 179],
        [80, 209],
        [100, 239],
      ],
    },
    {
      id: 132,
      name: '30 × 30 cm',
      editorProduct: '1162',
      price: 189,
      prices: [
        [40, 189],
        [60, 229],
        [80, 269],
        [100, 309],
      ],
    },
  ],
};
const quick: CatalogueProduct = {
  id: 21,
  key: 'quick',
  slug: 'fotoksiazka-basic',
  editorFamily: '14',
  hasExpress: true,
  formats: [
    { id: 211, name: '20 × 20 cm', editorProduct: '770', price: 39, strikePrice: 59, label: 'bestseller' },
    { id: 212, name: '14 × 14 cm', editorProduct: '771', price: 29 },
  ],
};
const accordion: CatalogueProduct = {
  id: 31,
  key: 'accordion',
  slug: 'harmonijka',
  editorFamily: '75',
  hasExpress: false,
  formats: [{ id: 311, name: '10 × 10 cm', editorProduct: '751', price: 35 }],
};
const wallCalendar: CatalogueProduct = {
  id: 41,
  key: 'wallCalendar',
  slug: 'kalendarz-basic',
  editorFamily: '78',
  hasExpress: false,
  formats: [
    { id: 411, name: 'A4', editorProduct: '781', price: 49, strikePrice: 65 },
    { id: 412, name: 'A3', editorProduct: '782', price: 69, strikePrice: 89, label: 'bestseller' },
  ],
};
const deskCalendar: CatalogueProduct = {
  id: 42,
  key: 'deskCalendar',
  slug: 'kalendarz-basic',
  editorFamily: '79',
  hasExpress: false,
  formats: [{ id: 421, name: '21 × 10 cm', editorProduct: '791', price: 39 }],
};
const planner: CatalogueProduct = {
  id: 43,
  key: 'planner',
  slug: 'kalendarz-basic',
  editorFamily: '80',
  hasExpress: false,
  isNew: true,
  formats: [
    { id: 431, name: '20 × 45 cm', editorProduct: '801', price: 45 },
    { id: 432, name: '15 × 34 cm', editorProduct: '802', price: 35 },
  ],
};
const yearSheet: CatalogueProduct = {
  id: 44,
  key: 'yearSheet',
  slug: 'kalendarz-hd',
  editorFamily: '81',
  hasExpress: false,
  formats: [{ id: 441, name: '50 × 70 cm', editorProduct: '811', price: 49 }],
};
const prints: CatalogueProduct = {
  id: 51,
  key: 'prints',
  slug: 'odbitka',
  editorFamily: '15',
  hasExpress: true,
  formats: [
    {
      id: 511,
      name: '10 × 15 cm',
      editorProduct: '151',
      price: 0.89,
      prices: [
        [1, 0.89],
        [50, 0.69],
        [100, 0.59],
        [300, 0.49],
      ],
      label: 'bestseller',
    },
    {
      id: 512,
      name: '13 × 18 cm',
      editorProduct: '152',
      price: 1.29,
      prices: [
        [1, 1.29],
        [50, 1.09],
        [100, 0.99],
        [300, 0.89],
      ],
    },
    {
      id: 513,
      name: '15 × 21 cm',
      editorProduct: '153',
      price: 1.99,
      prices: [
        [1, 1.99],
        [50, 1.79],
        [100, 1.59],
        [300, 1.39],
      ],
    },
  ],
};
const canvas: CatalogueProduct = {
  id: 61,
  key: 'canvas',
  slug: 'fotoobraz',
  editorFamily: '147',
  hasExpress: false,
  formats: [
    { id: 611, name: '40 × 30 cm', editorProduct: '1471', price: 69, strikePrice: 99 },
    { id: 612, name: '60 × 40 cm', editorProduct: '1472', price: 99, strikePrice: 139, label: 'bestseller' },
    { id: 613, name: '90 × 60 cm', editorProduct: '1473', price: 159 },
    { id: 614, name: '120 × 80 cm', editorProduct: '1474', price: 249 },
  ],
};
const poster: CatalogueProduct = {
  id: 62,
  key: 'poster',
  slug: 'plakat',
  editorFamily: '148',
  hasExpress: false,
  formats: [
    { id: 621, name: '40 × 30 cm', editorProduct: '1481', price: 25 },
    { id: 622, name: '70 × 50 cm', editorProduct: '1482', price: 45 },
  ],
};

const retro: CatalogueProduct = {
  id: 71,
  key: 'retro',
  slug: 'odbitka',
  editorFamily: '16',
  hasExpress: true,
  formats: [
    {
      id: 711,
      name: '10 × 13 cm',
      editorProduct: '161',
      price: 1.19,
      prices: [
        [10, 1.19],
        [50, 0.99],
        [100, 0.89],
      ],
      label: 'bestseller',
    },
    {
      id: 712,
      name: '8 × 10 cm',
      editorProduct: '162',
      price: 0.99,
      prices: [
        [10, 0.99],
        [50, 0.89],
        [100, 0.79],
      ],
    },
    {
      id: 713,
      name: '13 × 16 cm',
      editorProduct: '163',
      price: 1.99,
      prices: [
        [10, 1.99],
        [50, 1.79],
        [100, 1.59],
      ],
    },
  ],
};
const card: CatalogueProduct = {
  id: 72,
  key: 'card',
  slug: 'odbitka',
  editorFamily: '17',
  hasExpress: false,
  formats: [
    { id: 721, name: '15 × 10 cm', editorProduct: '171', price: 2.49 },
    { id: 722, name: '21 × 15 cm', editorProduct: '172', price: 3.99 },
  ],
};
const mug: CatalogueProduct = {
  id: 81,
  key: 'mug',
  slug: 'kubek',
  editorFamily: '41',
  hasExpress: false,
  // The size is chosen in the editor, at the same price.
  formats: [{ id: 811, name: '330 / 450 ml', editorProduct: '411', price: 39, strikePrice: 49 }],
};

export const catalogue: CatalogueCategory[] = [
  {
    id: 1,
    key: 'photobook',
    color: '#F2D3C2',
    tile: { order: 1, column: 'L', size: 'xl' },
    products: [classic, linen, yearbook],
  },
  {
    id: 4,
    key: 'calendar',
    color: '#CFE0D4',
    tile: { order: 1, column: 'R', size: 's' },
    products: [wallCalendar, deskCalendar, planner, yearSheet],
  },
  { id: 6, key: 'canvas', color: '#D5DCE8', tile: { order: 2, column: 'R', size: 'xl' }, products: [canvas, poster] },
  { id: 5, key: 'prints', color: '#F4E3B5', tile: { order: 2, column: 'L', size: 's' }, products: [prints] },
  { id: 3, key: 'accordion', color: '#E3D5EA', tile: { order: 3, column: 'L', size: 'm' }, products: [accordion] },
  { id: 2, key: 'tabBook', color: '#CBE3EA', tile: { order: 3, column: 'R', size: 'm' }, products: [quick] },
  { id: 7, key: 'cards', color: '#F0D5DA', tile: { order: 4, column: 'L', size: 's' }, products: [retro, card] },
  { id: 8, key: 'gifts', color: '#DCE3C4', tile: { order: 4, column: 'R', size: 's' }, products: [mug] },
];

/** The shop's key of one format: stable, but nothing to guess a meaning from. */
export const virtualProductHash = (format: Format) => createHash('md5').update(`format ${format.id}`).digest('hex');

/** Their price depends on how many there are, not on their pages. */
export const isPrint = ({ slug }: CatalogueProduct) => slug === 'odbitka';

export const allProducts = catalogue.flatMap((category) => category.products);

export function findByHash(hash: string): { product: CatalogueProduct; format: Format } | undefined {
  for (const product of allProducts) {
    const format = product.formats.find((candidate) => virtualProductHash(candidate) === hash);
    if (format) return { product, format };
  }
  return undefined;
}
