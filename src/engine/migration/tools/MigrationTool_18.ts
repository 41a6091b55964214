import { MigrationToolBase } from './MigrationToolBase';
import { backgroundParts } from './walk';

type BackgroundPart = { fileData?: { id?: string | null } | null };
type Before = { slides: { background: { primary: BackgroundPart; secondary: BackgroundPart } }[] };

export class MigrationTool_18_FixBackgroundEmptyIdInFileData extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const part of backgroundParts(presentation)) {
      if (part.fileData && !part.fileData.id) part.fileData = null;
    }
    return presentation;
  }
}
