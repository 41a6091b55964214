export const sceneKinds = ['sea', 'mountains', 'meadow', 'village', 'flower', 'document'] as const;
const flaws = [undefined, 'blurred', 'dark'] as const;

export interface Scene {
  readonly kind: (typeof sceneKinds)[number];
  readonly number: number;
  /** Photos of one burst share the other fields and differ in this one, 0 to 7. */
  readonly variant: number;
  readonly flaw?: (typeof flaws)[number];
}

/** One number that holds the whole scene, which is all that is kept of a sample photo. */
export const seedOf = ({ kind, number, variant, flaw }: Scene): number =>
  ((number * 8 + variant) * 4 + flaws.indexOf(flaw)) * 8 + sceneKinds.indexOf(kind);

export function sceneOf(seed: number): Scene {
  const [rest, flaw] = [Math.floor(seed / 32), flaws[Math.floor(seed / 8) % 4]];
  return { kind: sceneKinds[seed % 8] ?? 'sea', number: Math.floor(rest / 8), variant: rest % 8, flaw };
}
