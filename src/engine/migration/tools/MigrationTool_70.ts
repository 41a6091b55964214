import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type Component = { type: string; opacity: number; frameOpacity?: number; borderOpacity?: number };
type Before = { slides: { components: Component[] }[] };

export class MigrationTool_70_SeparateFrameOpacityForShapesAndCI extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    for (const component of slideComponents(presentation)) {
      const { type, opacity } = component;
      if (type === 'contentImage') component.frameOpacity = opacity;
      else if (type === 'ellipse' || type === 'roundedRectangle') component.borderOpacity = opacity;
    }
    return presentation;
  }
}
