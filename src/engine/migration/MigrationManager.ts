import { ObjectUtil } from '@/engine/base/ObjectUtil';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { MigrationManagerVersion } from '@/engine/constants/MigrationManagerVersion';
import type { MigrationToolBase, StoredDocument } from '@/engine/migration/tools/MigrationToolBase';
import { migrationTools } from '@/engine/migration/tools/table';

declare module '@/engine/base/SG' {
  interface EngineSlots {
    migrationManager?: MigrationManager;
  }
}

/** A document's project and product family: engine objects, or plain JSON when a stored project is opened. */
export type MigrationContext = { project: unknown; productFamily: unknown };

/**
 * Brings documents of any older format to the current one, step by step. An error of a step reaches
 * the caller; the document then carries the version of the last step that was completed.
 */
export class MigrationManager {
  /** By the version that a tool produces, in ascending order. */
  readonly migrationToolMap = new Map<number, MigrationToolBase>();
  readonly forRendering: boolean;

  constructor(
    forRendering: boolean,
    readonly defaultLogger: (message: string) => void,
  ) {
    this.forRendering = Boolean(forRendering);
    for (const [version, Tool] of migrationTools) this.register(version, new Tool());
    MigrationManagerVersion.currentVersion = Math.max(...this.migrationToolMap.keys());
  }

  migrateRawPresentation(presentation: StoredDocument, context: MigrationContext): StoredDocument {
    return this.run(presentation, context, (tool, document) => tool.migrateRawPresentation(document));
  }

  migrateLayout(layout: StoredDocument, context: MigrationContext): StoredDocument {
    return this.run(layout, context, (tool, document) => tool.migrateLayout(document));
  }

  migrateDeserializedPresentation<Presentation extends { version?: number | null }>(
    presentation: Presentation,
    context: MigrationContext,
  ): Presentation {
    return this.run(presentation, context, (tool, document) => tool.migrateDeserializedPresentation(document));
  }

  private register(version: number, tool: MigrationToolBase): void {
    if (this.migrationToolMap.has(version)) console.info('2 migrators has same toVersion');
    else this.migrationToolMap.set(version, tool);
  }

  private run<Document extends { version?: number | null }>(
    document: Document,
    context: MigrationContext,
    step: (tool: MigrationToolBase, document: Document) => Document,
  ): Document {
    document.version ||= 0;
    let migrated = document;
    for (const [version, tool] of this.migrationToolMap) {
      if ((migrated.version ?? 0) >= version) continue;
      tool.projectData = context.project;
      tool.productFamily = context.productFamily;
      tool.forRendering = this.forRendering;
      tool.logger = this.defaultLogger;
      tool.generateId = () => ObjectUtil.generateId();
      try {
        migrated = step(tool, migrated);
      } finally {
        tool.projectData = null;
        tool.productFamily = null;
      }
      if (!migrated) throw missingResult(version);
      migrated.version = version;
    }
    return migrated;
  }
}

function missingResult(version: number): Error {
  const event = `migration tool haven't returned migrated object (version: ${version})`;
  YolEditorEventLogger.handleEvent({ event, level: 'error', trackAsError: true });
  return new Error(event);
}
