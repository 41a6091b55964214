import type { ComponentFrame } from '@/editor/kinds/ComponentFrame';
import { SlideComponentType } from '@/editor/kinds/SlideComponentType';
import type { ClipartData } from '@/engine/model/document/ClipartData';
import { readFrame, writeDocument } from './componentFrame';

export class Clipart implements ComponentFrame {
  id = '';
  readonly type = SlideComponentType.CLIPART;
  x = 0;
  y = 0;
  width = 0;
  height = 0;
  rotation = 0;
  isAlwaysOnTop = false;
  /** Among the project's assets. */
  assetId: string;
  opacity: number;
  isFlippedHorizontally: boolean;

  constructor(private readonly originalJson: ClipartData) {
    Object.assign(this, readFrame(originalJson));
    this.assetId = originalJson.assetId;
    this.opacity = originalJson.opacity;
    this.isFlippedHorizontally = originalJson.imageFlippedHorizontally;
  }

  toServerJSON(): ClipartData {
    const { assetId, opacity, isFlippedHorizontally: imageFlippedHorizontally } = this;
    return writeDocument(this.originalJson, this, { assetId, opacity, imageFlippedHorizontally });
  }
}
