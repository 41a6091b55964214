import type { ProjectSource } from '@/editor/kinds/ProjectSource';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import { BindArray } from '@/engine/base/BindArray';
import type { SlideData } from '@/engine/model/document/SlideData';
import type { ProjectSaveData } from '@/engine/model/project/ProjectSaveData';
import type { ProjectPhotos } from './ProjectPhotos';

export interface ProjectSaveOwner {
  readonly projectPhotos: Pick<ProjectPhotos, 'getActualPhotoIdUuidArrayForSave' | 'getMissingPhotos'>;
  readonly presentation: { readonly uniquePhotosUsed: readonly string[] } | null;
}

/** What the app keeps with a project's save. */
export class ProjectSave {
  readonly sourceOfProject: ProjectSource | null;
  /** As it was read; `toServerJSON` writes the photos of now. */
  readonly selectedPhotosMap: readonly SelectedPhotoEntry[];
  /** The slide that every new print of a theme is made from. */
  readonly slideTemplate: SlideData | null;

  constructor(
    private readonly editorStore: ProjectSaveOwner,
    private readonly originalJson: ProjectSaveData,
  ) {
    const { sourceOfProject, selectedPhotosMap, cachedSlideForThemedPrints } = originalJson.extraData;
    this.sourceOfProject = sourceOfProject as ProjectSource | null;
    this.selectedPhotosMap = (selectedPhotosMap?.toArray() ?? []) as SelectedPhotoEntry[];
    this.slideTemplate = cachedSlideForThemedPrints;
  }

  toServerJSON(): ProjectSaveData {
    const { projectPhotos, presentation } = this.editorStore;
    const { extraData } = this.originalJson;
    extraData.selectedPhotosMap = new BindArray<unknown>([
      ...projectPhotos.getActualPhotoIdUuidArrayForSave(),
      // Without its entry, a slot would be emptied when the project is opened again.
      ...projectPhotos.getMissingPhotos(presentation?.uniquePhotosUsed ?? []),
    ]);
    extraData.sourceOfProject = this.sourceOfProject;
    return this.originalJson;
  }
}
