import { G } from '@/engine/migration/G';
import type { ReplyRecord } from '@/engine/model/product/replyRecords';

/** The documents of a stored project as plain JSON. */
export interface PlainEditorSegments {
  product?: ReplyRecord | null | undefined;
  productFamily: ReplyRecord;
  project: ReplyRecord;
  /** Of any version. */
  presentation: ReplyRecord;
}

export class MigratorUtil {
  /** Puts the migrated presentation in the place of the old one. */
  static async migratePlainEditorSegments(segments: PlainEditorSegments): Promise<void> {
    const { presentation, project, productFamily } = segments;
    segments.presentation = await G.yolMigrationTool.migratePresentation(presentation, { project, productFamily });
  }
}
