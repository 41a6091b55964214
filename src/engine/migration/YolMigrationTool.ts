import { SG } from '@/engine/base/SG';
import { MigrationManagerVersion } from '@/engine/constants/MigrationManagerVersion';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { MigrationContext, MigrationManager } from './MigrationManager';
import type { RawPresentation } from './repairs/YolMigrationRawFixerBase';
import type { StoredDocument } from './tools/MigrationToolBase';
import type { LayoutRequest, YolMigrationService } from './YolMigrationService';
import type { YolMigrationStage } from './YolMigrationStage';

/** The one way in for every document that comes from a store: it leaves in the current format, and mended. */
export class YolMigrationTool {
  /** What the remote page brings layouts to. */
  readonly migrateToVersion = 96;

  constructor(
    readonly api: YolMigrationService,
    readonly stage: YolMigrationStage,
  ) {}

  /** Changes the document in place. */
  async migratePresentation(target: StoredDocument, context: MigrationContext): Promise<StoredDocument> {
    // Documents of these versions take the steps from 92 on again, which change nothing that they find done.
    if (target.version && target.version > 91 && target.version < 97) target.version = 91;
    this.stage.runPreMigration(target as RawPresentation);
    const migrated = isOutdated(target) ? getMigrationManager().migrateRawPresentation(target, context) : target;
    this.stage.runPostMigration(migrated as RawPresentation);
    return migrated;
  }

  /** Every layout also goes to the remote page, since the local steps end above the version that is asked for. */
  async migrateLayout(target: StoredDocument, context: MigrationContext): Promise<StoredDocument> {
    const body: LayoutRequest = { target, migrateToVersion: this.migrateToVersion };
    if (isOutdated(target)) body.target = getMigrationManager().migrateLayout(target, context);
    if (body.target.version !== this.migrateToVersion) body.target = await this.api.migrateLayout(body);
    return body.target;
  }

  /** Changes the presentation in place. */
  runAdditionalRuntimeMigrationForExistedProject(presentation: PresentationModel): PresentationModel {
    return this.stage.runAdditionalRuntimeMigrationForExistedProject(presentation);
  }
}

function isOutdated({ version }: StoredDocument): boolean {
  return !version || version < MigrationManagerVersion.currentVersion;
}

function getMigrationManager(): MigrationManager {
  if (!SG.migrationManager) throw new Error('The engine was not set up: there is no migration manager');
  return SG.migrationManager;
}
