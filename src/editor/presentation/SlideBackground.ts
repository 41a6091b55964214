/*
 * Turns the stored background of a slide into at most two image slots and writes them back into
 * the same BackgroundData. An image with neither file nor colour gets no slot, so primary and
 * secondary can be null, and on writing its stored data stays as it was.
 */
import type { Workspace } from '@/editor/project/Workspace';
import type { WorkspacePage } from '@/editor/project/WorkspacePage';
import { BackgroundData } from '@/engine/model/document/BackgroundData';
import type { EditableImageData } from '@/engine/model/document/EditableImageData';
import { ImageSlot, type ImageSlotHost } from './ImageSlot';

/** Black is 0 and counts as a colour. */
const isVisible = ({ fileData, backgroundColor }: EditableImageData): boolean =>
  fileData !== null || backgroundColor !== null;

/** The background of a slide: one image for the whole spread, or one for each page. */
export class SlideBackground {
  readonly applyPrimaryBackgroundToFullPage: boolean;
  readonly primary: ImageSlot | null;
  readonly secondary: ImageSlot | null;

  constructor(
    editorStore: ImageSlotHost,
    workspace: Workspace | null,
    private readonly originalJson = new BackgroundData(),
    workspacePage?: WorkspacePage | null,
    isPrimaryForced = false,
  ) {
    const { primary, secondary, applyPrimaryBackgroundToFullPage } = originalJson;
    this.applyPrimaryBackgroundToFullPage = applyPrimaryBackgroundToFullPage;
    const read = (image: EditableImageData) => new ImageSlot(editorStore, workspace, image, workspacePage);
    // A new slide forces the primary slot, because it sets the white colour on it right afterwards
    // and an empty image would otherwise give null.
    this.primary = isPrimaryForced || isVisible(primary) ? read(primary) : null;
    this.secondary = isVisible(secondary) ? read(secondary) : null;
  }

  toServerJSON(): BackgroundData {
    const { originalJson, primary, secondary } = this;
    originalJson.applyPrimaryBackgroundToFullPage = this.applyPrimaryBackgroundToFullPage;
    // Without a slot the stored image is kept, along with its id.
    if (primary) originalJson.primary = primary.toServerJSON();
    if (secondary) originalJson.secondary = secondary.toServerJSON();
    return originalJson;
  }
}
