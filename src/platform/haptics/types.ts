export type ImpactStrength = 'light' | 'medium' | 'heavy';

/** Fire and forget: a phone without a motor does nothing. */
export interface Haptics {
  impact(strength: ImpactStrength): void;
  /** A tick while a value moves from one step to the next. */
  select(): void;
  /** Goes with a message that something was refused. */
  warn(): void;
  /** For a form that is sent with a mistake in it. */
  error(): void;
}
