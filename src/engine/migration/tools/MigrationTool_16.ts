import { MigrationToolBase } from './MigrationToolBase';
import { backgroundParts } from './walk';

type BackgroundPart = { imageRect?: object | null; backgroundLegacyRendering?: boolean };
type Before = { slides: { background: { primary: BackgroundPart; secondary: BackgroundPart } }[] };

export class MigrationTool_16_ResetBackgroundAlign extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const value = this.forRendering ? 0 : null;
    for (const part of backgroundParts(presentation)) {
      if (part.imageRect) Object.assign(part.imageRect, { x: value, y: value, width: value, height: value });
      if (this.forRendering) part.backgroundLegacyRendering = true;
    }
    return presentation;
  }
}
