import type { Workspace } from '@/editor/project/Workspace';
import { notBuilt } from '@/editor/util/notBuilt';
import type { BackgroundData } from '@/engine/model/document/BackgroundData';
import type { ImageSlot, ImageSlotHost } from './ImageSlot';

/** The background of a slide: one image for the whole spread, or one for each page. */
export class SlideBackground {
  applyPrimaryBackgroundToFullPage = true;
  primary: ImageSlot | null = null;
  secondary: ImageSlot | null = null;

  constructor(
    _editorStore: ImageSlotHost,
    _workspace: Workspace | null,
    _originalJson?: BackgroundData,
    _isPrimaryForced = false,
  ) {}

  toServerJSON(): BackgroundData {
    return notBuilt();
  }
}
