import { Range } from '@/engine/base/Range';
import { Size } from '@/engine/base/Size';
import { WorkspacePart } from './WorkspacePart';

/** Sizes without a unit are fractions of the page. */
export const VarnelSettingsConsts = {
  VARNEL_LABEL_INITIAL_WIDTH: 0.4,
  VARNEL_LABEL_INITIAL_HEIGHT: 1 / 6,
  VARNEL_LABEL_INITIAL_COLOR: 0,
  VARNEL_LABEL_MAXIMUM_FONT_SIZE: 999,
  VARNEL_LABEL_MINIMUM_FONT_SIZE: 1,
  /** A new label's font size is the page's shorter side in millimetres, divided by this. */
  VARNEL_LABEL_INITIAL_FONT_SIZE_SCALE: 6,
  DEFAULT_FONT_SIZES: [8, 9, 10, 11, 12, 14, 16, 18, 20, 22, 24, 26, 28, 36, 48, 72, 96, 120, 144, 168, 192, 200],
  DEFAULT_FONT_COLORS: ['ALL_FONTS'],
  LETTER_SPACING_INITIAL_VALUE: 0,
  LETTER_SPACING_RANGE: Object.freeze(new Range(-2, 40)),
  LINE_HEIGHT_INITIAL_VALUE: 0,
  LINE_HEIGHT_RANGE: Object.freeze(new Range(-10, 50)),
  CONTENT_IMAGE_DEFAULT_RATIO: 1.5,
  CONTENT_IMAGE_DEFAULT_OUTER_RECT: 0.7,
  MAX_IMAGE_RECT_WIDTH: 1,
  MAX_IMAGE_RECT_HEIGHT: 1,
  MINIMAL_DPI_LEVEL: 1,
  INITIAL_COMP_SIZE_ON_WORKSPACE: Object.freeze(new Size(0.4, 0.3)),
  MINIMAL_COMP_SIZE_MM: 1,
  DEFAULT_METRIC_POSITIONING_SOURCE: WorkspacePart.BOTH,
  CANVAS_DEFAULT_BORDER_COLOR: '#000000',
  MAX_PRINTS_AMOUNT: 1000000,
  MIN_PRINTS_AMOUNT: 1,
  PHOTOBOOK_THEME_SPINE_WIDTH_MM: 20,
  BACKGROUND_ZOOM_IN_STEP: 1.1,
  MAX_ACTION_HISTORY_RECORD_LENGTH_IN_KIBANA: 100,
  BARCODE_DEFAULT_COLOR: '#414141',
  /** How far a slot's width-to-height ratio may change, relative to the old one, before a photo loses its crop. */
  PRESERVE_IMAGE_RECT_RATIO_TOLERANCE: 0.15,
  NO_DECORATION: 'NO_DECORATION',
} as const;
