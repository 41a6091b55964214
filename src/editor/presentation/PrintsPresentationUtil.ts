/*
 * Makes a new image slot for a print and puts the chosen photo into it.
 */
import type { Workspace } from '@/editor/project/Workspace';
import { ImageSlot, type ImageSlotHost } from './ImageSlot';

export const PrintsPresentationUtil = {
  /** A slot that fills the whole print. */
  generateImageSlotFromSelectedPhoto(
    photoId: string,
    editorStore: ImageSlotHost,
    workspace: Workspace | null,
  ): ImageSlot {
    const slot = new ImageSlot(editorStore, workspace);
    // The size is set first, since a photo is cropped to its slot's shape.
    slot.width = 1;
    slot.height = 1;
    slot.updateSource(photoId, true);
    return slot;
  },
};
