/** In the last-page mode the barcode is drawn on the last slide only. */
export const BarcodeMode = {
  NORMAL_MODE: 'normalMode',
  LAST_PAGE_MODE: 'lastPageMode',
} as const;

export type BarcodeMode = (typeof BarcodeMode)[keyof typeof BarcodeMode];
