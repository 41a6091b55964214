import type { LayoutGroup } from './layouts';
import type { Size } from './pages/Sheet';
import type { DesignKind } from './themes';

export type AttributeKey = 'format' | 'theme' | 'starting_month' | 'crop_type' | 'orientation' | 'border' | 'paper';

export type CropType = 'photo_fill_to_print' | 'photo_fill_with_frame' | 'photo_fit_to_print' | 'polaroid';

/** All lengths are millimetres. */
export type Spine =
  | { type: 'fixed'; width: number }
  /** Grows with every slide. */
  | { type: 'dynamic'; width: number; perSlide: number }
  /** Grows in steps: [first page, last page or null, width]. */
  | { type: 'quantized'; steps: [from: number, to: number | null, width: number][] };

/** One product line of the editor. All lengths are millimetres of one page. */
export interface Family {
  id: string;
  productType: 'photobook' | 'calendar' | 'prints' | 'canvas' | 'simple product';
  /** The trimmed page of each product, by product id. */
  formats: Record<string, Size>;
  /** What people choose by where the measures of the printed page would tell them little. */
  formatNames?: Record<string, string>;
  /** The pages that the themes were drawn for, unless they are those of the formats. */
  designPages?: Size[];
  /** Printed pages: fewest, most, those of a new project, and the step between. Prints count photos. */
  pages: [from: number, to: number, initial: number, step: number] | null;
  designs: { cover: DesignKind; block: DesignKind } | { whole: DesignKind } | null;
  layouts: LayoutGroup | null;
  bleed: number;
  spine?: Spine;
  endPaper?: boolean;
  skin?: 'paper' | 'clothCover';
  /** Filled with photos by the app itself right after they are chosen. */
  isSmart?: boolean;
  /** As many pages as the chosen photos need. */
  isSizedByPhotos?: boolean;
  /** Pages come and go in the steps of `pages`. */
  isGrownInSteps?: boolean;
  /** What people choose before the design starts: a list for each step. */
  setUp?: AttributeKey[][];
  /** What they can change in the editor. */
  inEditor?: AttributeKey[];
  /** How a photo may lie on a print; the first one is the usual. */
  cropTypes?: CropType[];
  hasNameDays?: boolean;
  /** Old families say nothing about the size of photos, or say 0. */
  photoLimits?: 'none' | 'zero';
}

/** Square, wide and high: other books of these shapes take the same design, larger or smaller. */
const bookPages: Size[] = [
  [200, 200],
  [300, 200],
  [200, 300],
];

const books: Family[] = [
  {
    id: '114',
    productType: 'photobook',
    bleed: 3,
    pages: [20, 60, 30, 2],
    endPaper: true,
    isSmart: true,
    spine: { type: 'dynamic', width: 4, perSlide: 0.5 },
    layouts: 'book',
    formats: { 1141: [200, 200], 1142: [300, 200], 1143: [300, 300], 1144: [200, 300] },
    designPages: bookPages,
    designs: { cover: 'book-cover', block: 'endpaper-block' },
    setUp: [['theme']],
  },
  {
    id: '115',
    productType: 'photobook',
    bleed: 3,
    pages: [20, 60, 20, 2],
    isSizedByPhotos: true,
    skin: 'clothCover',
    spine: { type: 'fixed', width: 6 },
    layouts: 'book',
    formats: { 1145: [200, 200], 1146: [300, 300] },
    designPages: bookPages,
    designs: { cover: 'cloth-cover', block: 'book-block' },
    setUp: [['theme']],
  },
  {
    id: '116',
    productType: 'photobook',
    bleed: 3,
    pages: [40, 100, 60, 4],
    endPaper: true,
    isGrownInSteps: true,
    spine: {
      type: 'quantized',
      steps: [
        [0, 48, 9],
        [49, 72, 13],
        [73, null, 17],
      ],
    },
    layouts: 'book',
    formats: { 1161: [200, 300], 1162: [300, 300] },
    designPages: bookPages,
    designs: { cover: 'book-cover', block: 'endpaper-block' },
    setUp: [['theme']],
  },
  {
    id: '14',
    productType: 'photobook',
    bleed: 3,
    pages: [20, 60, 20, 2],
    endPaper: true,
    spine: { type: 'fixed', width: 4 },
    layouts: 'book',
    formats: { 770: [200, 200], 771: [140, 140] },
    designPages: bookPages,
    designs: { cover: 'book-cover', block: 'endpaper-block' },
    setUp: [['theme']],
  },
  {
    id: '75',
    productType: 'photobook',
    bleed: 2,
    pages: [10, 10, 10, 2],
    skin: 'paper',
    spine: { type: 'fixed', width: 6 },
    layouts: 'accordion',
    formats: { 751: [100, 100] },
    designPages: [[200, 200]],
    designs: { cover: 'book-cover', block: 'accordion-block' },
    setUp: [['theme']],
  },
];

const calendars: Family[] = [
  {
    id: '78',
    productType: 'calendar',
    bleed: 3,
    pages: [13, 13, 13, 1],
    layouts: 'wall',
    formats: { 781: [210, 297], 782: [297, 420] },
    designPages: [[210, 297]],
    designs: { whole: 'wall-calendar' },
    setUp: [['theme', 'starting_month']],
  },
  {
    id: '79',
    productType: 'calendar',
    bleed: 3,
    pages: [13, 13, 13, 1],
    layouts: 'desk',
    formats: { 791: [210, 100] },
    designs: { whole: 'desk-calendar' },
    setUp: [['theme', 'starting_month']],
  },
  {
    id: '80',
    productType: 'calendar',
    bleed: 3,
    pages: [12, 12, 12, 1],
    layouts: null,
    formats: { 801: [200, 450], 802: [150, 340] },
    designPages: [[200, 450]],
    designs: { whole: 'planner' },
    hasNameDays: true,
    setUp: [['theme'], ['starting_month'], ['paper']],
  },
  {
    id: '81',
    productType: 'calendar',
    bleed: 3,
    pages: [1, 1, 1, 1],
    layouts: null,
    formats: { 811: [500, 700] },
    designs: { whole: 'year-sheet' },
    setUp: [['theme', 'starting_month']],
  },
];

const prints: Family[] = [
  {
    id: '15',
    productType: 'prints',
    bleed: 0,
    pages: [1, 500, 1, 1],
    layouts: null,
    designs: null,
    formats: { 151: [150, 100], 152: [180, 130], 153: [210, 150] },
    cropTypes: ['photo_fill_to_print', 'photo_fill_with_frame', 'photo_fit_to_print', 'polaroid'],
    inEditor: ['crop_type'],
  },
  {
    id: '16',
    productType: 'prints',
    bleed: 0,
    pages: [10, 200, 10, 1],
    layouts: null,
    designs: { whole: 'retro' },
    formats: { 161: [102, 127], 162: [82, 102], 163: [127, 158] },
    designPages: [[102, 127]],
    setUp: [['theme']],
    inEditor: ['format'],
  },
  {
    id: '17',
    productType: 'prints',
    bleed: 2,
    pages: [1, 200, 1, 1],
    layouts: null,
    designs: { whole: 'card' },
    formats: { 171: [150, 100], 172: [210, 148] },
    designPages: [[150, 100]],
    setUp: [['theme']],
    inEditor: ['format'],
  },
];

const others: Family[] = [
  {
    id: '147',
    productType: 'canvas',
    bleed: 40,
    pages: null,
    layouts: 'canvas',
    designs: { whole: 'picture' },
    formats: { 1471: [400, 300], 1472: [600, 400], 1473: [900, 600], 1474: [1200, 800] },
    inEditor: ['orientation', 'border'],
  },
  {
    id: '148',
    productType: 'canvas',
    bleed: 3,
    pages: null,
    layouts: 'canvas',
    designs: { whole: 'picture' },
    formats: { 1481: [400, 300], 1482: [700, 500] },
    inEditor: ['orientation'],
    photoLimits: 'zero',
  },
  {
    id: '41',
    productType: 'simple product',
    bleed: 2,
    pages: null,
    layouts: null,
    designs: { whole: 'mug' },
    formats: { 411: [200, 85], 412: [240, 105] },
    formatNames: { 411: '330 ml', 412: '450 ml' },
    designPages: [[200, 85]],
    inEditor: ['format', 'theme'],
    photoLimits: 'none',
  },
];

export const families: Family[] = [...books, ...calendars, ...prints, ...others];

export const familyOfProduct = (productId: string) => families.find(({ formats }) => Object.hasOwn(formats, productId));

/** A choice that people are not asked for has one value only. */
export const hasAttribute = ({ setUp = [], inEditor = [], cropTypes }: Family, key: AttributeKey) =>
  key === 'format' || (key === 'crop_type' && !!cropTypes) || setUp.flat().includes(key) || inEditor.includes(key);
