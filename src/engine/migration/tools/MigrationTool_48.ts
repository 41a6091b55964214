import { MigrationToolBase } from './MigrationToolBase';
import { slides } from './walk';

type BackgroundPart = { id?: string; type?: string } | null;
type Before = { slides: { background?: { primary?: BackgroundPart; secondary?: BackgroundPart } | null }[] };

export class MigrationTool_48_BackgroundComponentFillIdAndType extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const { background } of slides(presentation)) {
      for (const part of [background?.primary, background?.secondary]) {
        if (part) Object.assign(part, { id: this.generateId(), type: 'EditableImageData' });
      }
    }
    return presentation;
  }
}
