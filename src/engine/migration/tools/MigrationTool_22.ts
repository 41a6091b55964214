import { MigrationToolBase } from './MigrationToolBase';
import { backgroundParts } from './walk';

type BackgroundPart = { positioningData?: object | null };
type Before = { slides: { background: { primary: BackgroundPart; secondary: BackgroundPart } }[] };

/** Runs as the step to version 25. */
export class MigrationTool_22_CreateBackgroundPositionDataIfNeeded extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const part of backgroundParts(presentation)) {
      part.positioningData ??= {
        __type: 'BackgroundPositioningData',
        horizontalAlign: 'none',
        verticalAlign: 'none',
      };
    }
    return presentation;
  }
}
