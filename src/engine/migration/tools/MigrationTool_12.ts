import { MigrationToolBase } from './MigrationToolBase';
import { backgroundParts } from './walk';

type BackgroundPart = { assetId?: unknown; repositoryName?: unknown };
type Before = { slides: { background: { primary: BackgroundPart; secondary: BackgroundPart } }[] };

export class MigrationTool_12_Change_Background_Data_Structure extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const part of backgroundParts(presentation)) {
      const { assetId } = part;
      delete part.assetId;
      delete part.repositoryName;
      Object.assign(part, {
        type: 'EditableImageData',
        __type: 'EditableImageData',
        ...(this.forRendering && { backgroundLegacyRendering: true }),
        imageRotated: 0,
        imageFlippedHorizontally: false,
        imageFlippedVertically: false,
        imageRect: { __type: 'Rect', x: null, y: null, width: null, height: null },
        rotation: 0,
        opacity: 1,
        x: null,
        y: null,
        width: null,
        height: null,
        fileData:
          typeof assetId === 'string' && assetId !== ''
            ? { __type: 'FileData', id: assetId, repository: 'background' }
            : null,
      });
    }
    return presentation;
  }
}
