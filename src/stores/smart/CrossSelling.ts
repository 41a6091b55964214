/** Propositions made of the photos of a project in the cart. There are none yet. */
export class CrossSelling {
  readonly projectPropositions: readonly unknown[] = [];

  constructor(readonly rootStore: object) {}

  /** Of the photos of a project that was put in the cart. */
  async generateProposition(
    _virtualProductHash: string | null,
    _photoIds: readonly string[],
    _projectId: string,
  ): Promise<void> {}

  /** After every answer about the cart. */
  loadSavedPropositionsAndClearThemFromObsolete(): void {}

  removeProjectFromPropositions(_propositionId: string): void {}
}
