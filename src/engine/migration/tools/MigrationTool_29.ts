import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type ImageRect = { x: number; y: number; width: number; height: number };
type Component = { type: string; orientation?: number; imageRect: ImageRect };
type Before = { slides: { components: Component[] }[] };

export class MigrationTool_29_FixPrintsCiImageRect extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const family = this.productFamily as { productType?: string } | null;
    if (family?.productType !== 'prints') return presentation;
    for (const { type, orientation, imageRect } of slideComponents(presentation)) {
      if (type !== 'contentImage' || orientation !== 1) continue;
      imageRect.x = 1 - (imageRect.width + imageRect.x);
      imageRect.y = 1 - (imageRect.height + imageRect.y);
    }
    return presentation;
  }
}
