/** Propositions made of the photos of a project in the cart. There are none yet. */
export class CrossSelling {
  constructor(readonly rootStore: object) {}
}
