import type { ProjectPhotos } from '@/editor/project/ProjectPhotos';
import { PrintsPresentationUtil } from './PrintsPresentationUtil';
import { Slide, type SlideHost } from './Slide';

interface PrintHost extends SlideHost {
  readonly projectPhotos: ProjectPhotos;
}

/** By the project's template where it has one, else the photo fills the print. */
export function createPrint(editorStore: PrintHost, photoId: string): Slide {
  editorStore.projectPhotos.add(photoId);
  const template = editorStore.project!.projectSave?.slideTemplate;
  if (template) {
    const slide = new Slide(editorStore, template).clone();
    const slot = slide.emptyImageSlots[0] ?? slide.imageSlots[0];
    slot?.updateSource(photoId);
    return slide;
  }
  const slide = new Slide(editorStore);
  putPhotoOnPrint(slide, photoId);
  return slide;
}

/** In place of all that is on it. */
export function putPhotoOnPrint(slide: Slide, photoId: string): void {
  const { editorStore, workspace } = slide;
  slide.components = [PrintsPresentationUtil.generateImageSlotFromSelectedPhoto(photoId, editorStore, workspace)];
}
