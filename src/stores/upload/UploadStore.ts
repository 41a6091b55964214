import type { EditorType } from '@/common/EditorType';
import type { AppServices } from '@/services/AppServices';

interface UploadProject {
  readonly id: string;
  readonly editorType: EditorType;
}

/** What the upload asks of the other stores. */
export interface UploadStoreDependencies<UploadPhoto = unknown> {
  getSessionId(): Promise<string>;
  uploadPhotoData(upload: {
    readonly project: UploadProject;
    readonly photo: UploadPhoto;
    readonly policy: { readonly overwrite: boolean };
  }): Promise<void>;
  getUploadedPhotosForProject(project: UploadProject): Promise<unknown>;
  getAllSelectedPhotosUsedInProject(project: UploadProject): Promise<unknown>;
  getPhotoLimitations(project: UploadProject): Promise<unknown>;
  readonly cartStore: object;
  readonly myProjectsStore: { readonly projectsAddedToCart: readonly string[] };
}

/** Sends the photos of the cart's projects to the lab. It can't yet. */
export class UploadStore {
  constructor(
    readonly services: Pick<AppServices, 'errorTracking' | 'analytics'>,
    readonly photoStore: object,
    readonly dependencies: UploadStoreDependencies,
  ) {}
}
