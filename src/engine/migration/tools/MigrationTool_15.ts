import { MigrationToolBase } from './MigrationToolBase';
import { backgroundParts } from './walk';

type ImageRect = { x?: number | null; y?: number | null; width?: number | null; height?: number | null };
type BackgroundPart = { renderBackgroundColor?: boolean; imageRect?: ImageRect | null };
type Before = { slides: { background: { primary: BackgroundPart; secondary: BackgroundPart } }[] };

export class MigrationTool_15_CorrectNullImageRectForBackgroundWithColor extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const part of backgroundParts(presentation)) {
      if (part.renderBackgroundColor !== true || !part.imageRect) continue;
      part.imageRect.x ??= 0;
      part.imageRect.y ??= 0;
      part.imageRect.width ??= 0;
      part.imageRect.height ??= 0;
    }
    return presentation;
  }
}
