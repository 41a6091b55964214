export type ImpactStrength = 'light' | 'medium' | 'heavy';

export interface Haptics {
  /** Fire and forget: a phone without a motor does nothing. */
  impact(strength: ImpactStrength): void;
}
