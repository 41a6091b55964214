import { MigrationToolBase } from './MigrationToolBase';
import { backgroundParts } from './walk';

type BackgroundPart = { id?: string; type?: string };
type Before = { slides: { background: { primary: BackgroundPart; secondary: BackgroundPart } }[] };

export class MigrationTool_48_BackgroundComponentFillIdAndType extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const part of backgroundParts(presentation)) {
      Object.assign(part, { id: this.generateId(), type: 'EditableImageData' });
    }
    return presentation;
  }
}
