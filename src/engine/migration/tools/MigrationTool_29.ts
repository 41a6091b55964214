import { MigrationToolBase } from './MigrationToolBase';
import { slideComponents } from './walk';

type ImageRect = { [Key in 'x' | 'y' | 'width' | 'height']?: number | null };
type Component = { type: string; orientation?: number; imageRect?: ImageRect | null };
type Before = { slides: { components: Component[] }[] };

export class MigrationTool_29_FixPrintsCiImageRect extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const family = this.productFamily as { productType?: string } | null;
    if (family?.productType !== 'prints') return presentation;
    for (const { type, orientation, imageRect } of slideComponents(presentation)) {
      if (type !== 'contentImage' || orientation !== 1 || !imageRect) continue;
      imageRect.x = mirror(imageRect.x, imageRect.width);
      imageRect.y = mirror(imageRect.y, imageRect.height);
    }
    return presentation;
  }
}

/** A crop without a place or size stays so: there is nothing to mirror. */
function mirror(start: number | null | undefined, size: number | null | undefined): number | null | undefined {
  return typeof start === 'number' && typeof size === 'number' ? 1 - (size + start) : start;
}
