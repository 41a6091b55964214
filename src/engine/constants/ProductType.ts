export const ProductType = {
  CALENDAR: 'calendar',
  PHOTOBOOK: 'photobook',
  PRINTS: 'prints',
  CANVAS: 'canvas',
  SIMPLE_PRODUCT: 'simple product',
  CUSTOMER_RESOURCE_PRODUCT: 'customer resource product',
} as const;

export type ProductType = (typeof ProductType)[keyof typeof ProductType];
