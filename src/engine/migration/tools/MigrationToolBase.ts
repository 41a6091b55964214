/** A presentation or layout as parsed from its stored JSON. */
export type StoredDocument = { version?: number | null; [key: string]: unknown };

/**
 * One step of the migration chain: brings a document from the format before it to the format of
 * its own number. The chain fills the context fields for the length of one step.
 *
 * Adding a step:
 * 1. Write `MigrationTool_<number>.ts`. Spell out the old shape as a type and every value in full:
 *    a shipped step never changes again, so it must not follow constants or classes that do.
 * 2. Add it as the last row of `migrationTools`. New documents carry that number from then on.
 * 3. Add its rows of documents before and after to the tests.
 */
export class MigrationToolBase {
  /** The document's project: engine objects, or plain JSON when a stored project is opened. */
  projectData: unknown = null;
  /** Comes in the same two forms as the project. */
  productFamily: unknown = null;
  forRendering = false;
  logger?: (message: string) => void;
  /** Gives a new id that no document holds yet. */
  generateId: () => string = () => {
    throw new Error('A migration tool needs the chain to give it a source of ids');
  };

  log(message: string): void {
    this.logger?.(message);
  }

  migrateRawPresentation(presentation: StoredDocument): StoredDocument {
    return presentation;
  }

  migrateLayout(layout: StoredDocument): StoredDocument {
    return layout;
  }

  migrateDeserializedPresentation<Presentation>(presentation: Presentation): Presentation {
    return presentation;
  }
}
