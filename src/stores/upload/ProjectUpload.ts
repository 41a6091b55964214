import { makeAutoObservable, observableRef, observableShallow } from 'mobx';
import type { PhotoLimitations } from '@/common/PhotoLimitations';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import { ForegroundUploadStatus } from './ForegroundUploadStatus';
import type { UploadErrorReason } from './UploadErrorReason';

/** Why a project could not be sent. */
export interface UploadProblem extends Partial<SelectedPhotoEntry> {
  readonly reason: UploadErrorReason;
  /** For a preview. */
  readonly photoUri?: string;
}

interface PreparedUpload {
  readonly projectId: string;
  readonly photosToUpload: readonly SelectedPhotoEntry[];
  readonly numberOfPhotos: number;
  readonly photoLimitations: PhotoLimitations;
  readonly status: ForegroundUploadStatus;
}

interface OrderOfUpload {
  readonly orderId: number;
  readonly thumbnail: string;
  readonly name: string;
  readonly virtualProductHash: string;
  readonly needToBeMarkedAsUploaded: boolean;
  readonly problem: UploadProblem;
}

export type ProjectUploadValues = PreparedUpload & Partial<OrderOfUpload>;

/** The photos of one project on their way to the lab. */
export class ProjectUpload {
  projectId = '';
  status: ForegroundUploadStatus = ForegroundUploadStatus.DONE;
  photosToUpload: SelectedPhotoEntry[] = [];
  /** Also those that were sent earlier. */
  numberOfPhotos = 0;
  /** 0 until it is known which order the project belongs to. */
  orderId = 0;
  thumbnail = '';
  name = '';
  virtualProductHash = '';
  needToBeMarkedAsUploaded = true;
  problem: UploadProblem | undefined = undefined;
  photoLimitations: PhotoLimitations | null = null;

  constructor(values: ProjectUploadValues) {
    makeAutoObservable(this, {
      photosToUpload: observableShallow,
      problem: observableRef,
      photoLimitations: observableRef,
    });
    this.updateFromJson(values);
  }

  get uploadedPhotos(): number {
    return this.numberOfPhotos - this.photosToUpload.length;
  }

  /** From 0 to 100. */
  get progress(): number {
    return this.numberOfPhotos > 0 ? (this.uploadedPhotos / this.numberOfPhotos) * 100 : 100;
  }

  updateFromJson(_values: ProjectUploadValues): void {
    throw new Error('not built');
  }
}
