import { MigrationToolBase } from './MigrationToolBase';
import { backgroundParts } from './walk';

type BackgroundPart = {
  width?: number | null;
  height?: number | null;
  renderBackgroundColor?: boolean;
  backgroundColor?: unknown;
};
type Before = { slides: { background: { primary: BackgroundPart; secondary: BackgroundPart } }[] };

/** Colour backgrounds that were stored without a size have always been printed without colour. */
export class MigrationTool_41_DontFixAlreadyBrokenBackgroundsWithColor extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const part of backgroundParts(presentation)) {
      if (part.width !== 0 && part.height !== 0) continue;
      delete part.renderBackgroundColor;
      delete part.backgroundColor;
    }
    return presentation;
  }
}
