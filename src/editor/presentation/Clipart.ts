/*
 * Keeps the asset, opacity and mirroring of a clipart as fields of their own, on top of what
 * PlacedComponent does. They are read once from the document and handed to the inherited write.
 */
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import type { ClipartData } from '@/engine/model/document/ClipartData';
import { PlacedComponent } from './PlacedComponent';

export class Clipart extends PlacedComponent<ClipartData> {
  readonly type = SlideComponentType.CLIPART;
  /** Among the project's assets. */
  assetId: string;
  opacity: number;
  isFlippedHorizontally: boolean;

  constructor(originalJson: ClipartData, workspacePage?: WorkspacePage | null) {
    super(originalJson, workspacePage);
    this.assetId = originalJson.assetId;
    this.opacity = originalJson.opacity;
    this.isFlippedHorizontally = originalJson.imageFlippedHorizontally;
  }

  toServerJSON(): ClipartData {
    // The document's name for the mirroring differs, so it is renamed back here.
    const { assetId, opacity, isFlippedHorizontally: imageFlippedHorizontally } = this;
    return this.write({ assetId, opacity, imageFlippedHorizontally });
  }
}
