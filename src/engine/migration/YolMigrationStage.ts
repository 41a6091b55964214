import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import { postMigrationRawFixers, preMigrationRawFixers } from './repairs/rawFixers';
import { runtimeFixers } from './repairs/runtimeFixers';
import type { YolMigrationFixerBase } from './repairs/YolMigrationFixerBase';
import type { RawPresentation, YolMigrationRawFixerBase } from './repairs/YolMigrationRawFixerBase';
import type { YolMigrationRuntimeFixerBase } from './repairs/YolMigrationRuntimeFixerBase';

/** The repair passes around the migration chain. A pass that fails is reported, and the others still run. */
export class YolMigrationStage {
  readonly preMigrationFixers: YolMigrationRawFixerBase[] = [];
  readonly postMigrationFixers: YolMigrationRawFixerBase[] = [];
  readonly additionalMigrationFixers: YolMigrationRuntimeFixerBase[] = [];

  constructor() {
    for (const Fixer of preMigrationRawFixers) this.addPreMigrationFixer(new Fixer());
    for (const Fixer of postMigrationRawFixers) this.addPostMigrationFixer(new Fixer());
    for (const Fixer of runtimeFixers) this.addAdditionalMigrationFixer(new Fixer());
  }

  addPreMigrationFixer(fixer: YolMigrationRawFixerBase): void {
    this.preMigrationFixers.push(fixer);
  }

  addPostMigrationFixer(fixer: YolMigrationRawFixerBase): void {
    this.postMigrationFixers.push(fixer);
  }

  addAdditionalMigrationFixer(fixer: YolMigrationRuntimeFixerBase): void {
    this.additionalMigrationFixers.push(fixer);
  }

  runPreMigration(presentation: RawPresentation): RawPresentation {
    return runFixers(this.preMigrationFixers, presentation);
  }

  runPostMigration(presentation: RawPresentation): RawPresentation {
    return runFixers(this.postMigrationFixers, presentation);
  }

  runAdditionalRuntimeMigrationForExistedProject(presentation: PresentationModel): PresentationModel {
    return runFixers(this.additionalMigrationFixers, presentation);
  }
}

function runFixers<Document>(fixers: readonly YolMigrationFixerBase<Document>[], document: Document): Document {
  let fixed = document;
  for (const fixer of fixers) {
    try {
      fixed = fixer.fixPresentation(fixed);
    } catch (error) {
      console.error('YolMigrationStage', error, `Fixer ${fixer.name} failed.`);
    }
  }
  return fixed;
}
