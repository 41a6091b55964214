/** How large a share of the wanted collages one generator contributes. */
export const QuantityOfGeneratedLayouts = {
  MAX: 'max',
  MANY: 'many',
  MIDDLE: 'middle',
  FEW: 'few',
  /** A single one. */
  MIN: 'min',
} as const;

export type QuantityOfGeneratedLayouts = (typeof QuantityOfGeneratedLayouts)[keyof typeof QuantityOfGeneratedLayouts];

const SHARES: Record<Exclude<QuantityOfGeneratedLayouts, 'min'>, number> = {
  max: 1,
  many: 0.75,
  middle: 0.5,
  few: 0.25,
};

export class PhotoCollagesQuantityCalculator {
  static calculateCollagesQuantity(maximum: number, quantity: QuantityOfGeneratedLayouts): number {
    return quantity === QuantityOfGeneratedLayouts.MIN ? 1 : Math.floor(SHARES[quantity] * maximum);
  }
}
