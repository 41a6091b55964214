import type { Workspace } from '@/editor/project/Workspace';
import { notBuilt } from '@/editor/util/notBuilt';
import type { ImageSlot, ImageSlotHost } from './ImageSlot';

export const PrintsPresentationUtil = {
  /** A slot that fills the whole print. */
  generateImageSlotFromSelectedPhoto: (
    photoId: string,
    editorStore: ImageSlotHost,
    workspace: Workspace | null,
  ): ImageSlot => notBuilt(photoId, editorStore, workspace),
};
