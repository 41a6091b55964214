import { makeAutoObservable, observableRef, observableShallow } from 'mobx';
import type { PhotoLimitations } from '@/common/PhotoLimitations';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import { ForegroundUploadStatus } from './ForegroundUploadStatus';
import type { UploadErrorReason } from './UploadErrorReason';

/** Why a project could not be sent. */
export interface UploadProblem {
  readonly reason: UploadErrorReason;
  readonly photoUuid?: string;
  /** For a preview. */
  readonly photoUri?: string;
  readonly [detail: string]: unknown;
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
  /** New, or failed because nobody answered: it goes on without the customer. */
  isDue = true;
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

  /** What is left out keeps its value. */
  updateFromJson(values: ProjectUploadValues): void {
    const { projectId, photosToUpload, numberOfPhotos, photoLimitations, status } = values;
    Object.assign(this, { projectId, photosToUpload: [...photosToUpload], numberOfPhotos, photoLimitations, status });
    if (values.orderId) this.orderId = values.orderId;
    if (values.thumbnail) this.thumbnail = values.thumbnail;
    if (values.name) this.name = values.name;
    if (values.needToBeMarkedAsUploaded) this.needToBeMarkedAsUploaded = true;
    if (values.virtualProductHash) this.virtualProductHash = values.virtualProductHash;
    if (values.problem) this.problem = values.problem;
  }
}
