import { makeAutoObservable } from 'mobx';
import type { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import type { OfferProductGroup } from '@/common/OfferProductGroup';
import type { PhotoLimitations } from '@/common/PhotoLimitations';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import type { PhotoForUpload } from '@/engine/operations/processes/YolUploadPhotos';
import type { PhotoInfo } from '@/platform/photoLibrary';
import type { AppServices } from '@/services/AppServices';
import type { ForegroundUploadStatus } from './ForegroundUploadStatus';
import type { ProjectUpload } from './ProjectUpload';

interface ProjectReference {
  readonly id: string;
  readonly editorType: EditorType;
}

export interface PhotoUploadRequest {
  readonly project: ProjectReference;
  readonly photo: PhotoForUpload;
  readonly policy: { readonly overwrite: boolean };
}

/** An order of the cart, as far as its photos matter. */
interface UploadOrder {
  readonly id: number;
  readonly uuid: string;
  readonly name: string;
  readonly thumbnail: string;
  readonly isOrderable: boolean;
  readonly virtualProductHash: string;
  readonly tarnwellProductId: string;
  readonly productGroup: OfferProductGroup;
  readonly editorProductGroup: OfferProductGroup;
}

/** What the upload asks of the other stores. */
export interface UploadStoreDependencies {
  /** Resolves when the lab has the photo. */
  uploadPhotoData(request: PhotoUploadRequest): Promise<void>;
  getUploadedPhotosForProject(project: ProjectReference): Promise<readonly { readonly id: string }[]>;
  getAllSelectedPhotosUsedInProject(project: ProjectReference): Promise<readonly SelectedPhotoEntry[]>;
  /** Never rejects. */
  getPhotoLimitations(project: ProjectReference): Promise<PhotoLimitations>;
  readonly cartStore: {
    readonly selectedOrders: readonly UploadOrder[];
    readonly markProjectAsUploadedLoadingState: LoadingState;
    getOrderById(id: number): UploadOrder | undefined;
    markProjectAsUploaded(uuid: string): Promise<boolean>;
  };
  readonly myProjectsStore: { readonly projectsAddedToCart: readonly string[] };
}

interface PhotoSource {
  getPhotoInfo(photoId: string): Promise<PhotoInfo | string | null>;
}

/** Sends the photos of the cart's projects to the lab. */
export class UploadStore {
  projectUploads: ProjectUpload[] = [];
  initForegroundUploadLoadingState: LoadingState = LoadingState.LOADING;

  constructor(
    readonly services: Pick<AppServices, 'errorTracking' | 'analytics'>,
    readonly photoStore: PhotoSource,
    readonly dependencies: UploadStoreDependencies,
  ) {
    makeAutoObservable(this, { services: false, photoStore: false, dependencies: false }, { autoBind: true });
  }

  /** Those whose orders are selected in the cart. */
  get projectUploadsForCartSelection(): readonly ProjectUpload[] {
    throw new Error('not built');
  }

  get foregroundUploadStatus(): ForegroundUploadStatus {
    throw new Error('not built');
  }

  get amountOfPhotosToUpload(): number {
    throw new Error('not built');
  }

  get amountOfUploadedPhotos(): number {
    throw new Error('not built');
  }

  /** "34%" */
  get uploadProgress(): string {
    throw new Error('not built');
  }

  async startForegroundUpload(): Promise<void> {
    throw new Error('not built');
  }

  async resumeUpload(): Promise<void> {
    throw new Error('not built');
  }

  pauseUpload(): void {
    throw new Error('not built');
  }

  async getPhotoForUpload(_entry: SelectedPhotoEntry): Promise<PhotoForUpload> {
    throw new Error('not built');
  }

  getProjectUploadByProjectId(
    _projectId: string,
  ):
    | ({ readonly upload: ProjectUpload } & Pick<
        UploadOrder,
        'tarnwellProductId' | 'productGroup' | 'editorProductGroup'
      >)
    | undefined {
    throw new Error('not built');
  }
}
