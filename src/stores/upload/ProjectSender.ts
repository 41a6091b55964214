import { EditorType } from '@/common/EditorType';
import { LoadingState } from '@/common/LoadingState';
import { tryAgainLater } from '@/common/tryAgainLater';
import { wait } from '@/common/wait';
import { startLongPatience, waitWithPatience } from '@/common/waitWithPatience';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import type { PhotoForUpload } from '@/engine/operations/processes/YolUploadPhotos';
import { isHttpClientError } from '@/platform/http';
import { ApiProblem } from '@/services/api/ApiResponse';
import { HttpUtil, uploadRefused } from '@/services/api/HttpUtil';
import { ForegroundUploadStatus } from './ForegroundUploadStatus';
import { PhotoUploadError } from './PhotoUploadError';
import type { ProjectUpload } from './ProjectUpload';
import { UploadErrorHandler } from './UploadErrorHandler';
import type { PhotoUploadRequest, UploadStore } from './UploadStore';

const { UPLOADING, DONE, ERROR } = ForegroundUploadStatus;

type Host = Pick<UploadStore, 'services' | 'dependencies' | 'projectUploads' | 'getPhotoForUpload' | 'holdUploads'>;

/** How often what got lost on its way is sent again. */
const repetitions = 3;
/** Before the first of them, in milliseconds. */
const firstPause = 1000;

const pauseAfter = (failures: number) =>
  new Promise<void>((resolve) => void tryAgainLater(resolve, firstPause, failures));

/** The editor's back end was asked several times already, and each silence took minutes. A file went out only once. */
const isLost = (error: unknown): boolean => {
  const problem = HttpUtil.getProblemFromError(error);
  const isLongSilence = problem === ApiProblem.TIMEOUT_ERROR && isHttpClientError(error) && !error.response;
  return HttpUtil.isUnanswered(problem) && !isLongSilence;
};

const getKey = (projectId: string, photoUuid: string) => `${projectId} ${photoUuid}`;

/** The steps of a flow that sends projects, photo by photo. */
export class ProjectSender {
  /** Goes on when the flow that sent it is cancelled. Never fails. */
  private photoOnItsWay: Promise<void> = Promise.resolve();
  /** Photos that the lab got after it was last asked what it has. */
  private readonly arrivals = new Set<string>();
  /** Photos that the lab's server has failed at, though it was there. They go last in their project. */
  private readonly failures = new Set<string>();

  constructor(private readonly store: Host) {}

  /** For whoever is about to ask the lab what it has. */
  forgetArrivals(): void {
    this.arrivals.clear();
  }

  /** A repetition doesn't report again that the lab's server is down. */
  *send(upload: ProjectUpload, isRepetition: boolean): Generator<PromiseLike<unknown>, void, unknown> {
    const { projectId, photoLimitations } = upload;
    const { errorTracking } = this.store.services;
    const { cartStore } = this.store.dependencies;
    let entry: SelectedPhotoEntry | undefined;
    let photo: PhotoForUpload | undefined;
    try {
      while ((entry = this.findNext(upload))) {
        photo = undefined;
        // Of a flow that has ended since. The photo may be the very one that comes next.
        yield* wait(this.photoOnItsWay);
        if (!this.arrivals.has(getKey(projectId, entry.photoUuid))) {
          photo = yield* wait(this.store.getPhotoForUpload(entry));
          if (photoLimitations && UploadErrorHandler.isPhotoTooLarge(photo, photoLimitations)) {
            UploadErrorHandler.handleTooBigPhotoProblem(upload, photo, entry);
            this.store.holdUploads();
            return;
          }
          yield* this.sendPhoto({
            project: { id: projectId, editorType: EditorType.YOL },
            photo,
            policy: { overwrite: true },
          });
        }
        upload.photosToUpload = upload.photosToUpload.filter((other) => other !== entry);
        // Paused, or a new start has made the list anew.
        if (upload.status !== UPLOADING || !this.store.projectUploads.includes(upload)) return;
      }
      if (!upload.needToBeMarkedAsUploaded || (yield* this.tellCart(projectId))) upload.status = DONE;
      else if (cartStore.markProjectAsUploadedLoadingState === LoadingState.NO_CONNECTION) this.failUnanswered(upload);
      else upload.status = ERROR;
    } catch (error) {
      if (error instanceof PhotoUploadError && entry) {
        UploadErrorHandler.handlePhotoProblem(error, errorTracking, upload, entry);
      } else if (yield* this.isLabOutOfReach(error, projectId)) {
        if (!isRepetition) UploadErrorHandler.report(error, errorTracking, { projectId });
        this.failUnanswered(upload);
      } else {
        const isFailingAgain = photo !== undefined && this.noteFailure(error, getKey(projectId, photo.id));
        UploadErrorHandler.handleUploadProblem(error, errorTracking, upload, photo, isFailingAgain);
      }
    }
  }

  /** It goes on by itself, unless it was paused or left meanwhile. */
  private failUnanswered(upload: ProjectUpload): void {
    upload.isDue = upload.status === UPLOADING;
    upload.status = ERROR;
  }

  private findNext({ projectId, photosToUpload }: ProjectUpload): SelectedPhotoEntry | undefined {
    const isFresh = ({ photoUuid }: SelectedPhotoEntry) => !this.failures.has(getKey(projectId, photoUuid));
    return photosToUpload.find(isFresh) ?? photosToUpload[0];
  }

  /** A server that has failed is asked something else: one that is down fails at that, too. */
  private *isLabOutOfReach(error: unknown, projectId: string) {
    const problem = HttpUtil.getProblemFromError(error);
    if (problem !== ApiProblem.SERVER_ERROR) return HttpUtil.isUnanswered(problem);
    const request = this.store.dependencies.getUploadedPhotosForProject({ id: projectId, editorType: EditorType.YOL });
    const answer = request.catch(() => undefined);
    return !(yield* wait(waitWithPatience(answer, startLongPatience())));
  }

  /** Answers whether the lab's server has failed at this photo before. */
  private noteFailure(error: unknown, key: string): boolean {
    if (HttpUtil.getProblemFromError(error) !== ApiProblem.SERVER_ERROR) return false;
    const isKnown = this.failures.has(key);
    this.failures.add(key);
    return isKnown;
  }

  private *sendPhoto(request: PhotoUploadRequest) {
    const sending = this.uploadPhoto(request).catch((error: unknown) => {
      if (!isHttpClientError(error) || error.code !== uploadRefused) throw error;
      // The address may have ended before the file was there. Each attempt gets a new one.
      return this.uploadPhoto(request);
    });
    this.photoOnItsWay = sending.then(
      () => void this.arrivals.add(getKey(request.project.id, request.photo.id)),
      () => undefined,
    );
    yield* wait(sending);
  }

  private async uploadPhoto(request: PhotoUploadRequest, failures = 0): Promise<unknown> {
    try {
      return await this.store.dependencies.uploadPhotoData(request);
    } catch (error) {
      if (failures === repetitions || !isLost(error)) throw error;
    }
    await pauseAfter(failures);
    return this.uploadPhoto(request, failures + 1);
  }

  /** What the shop refuses has no use in being tried again. */
  private *tellCart(projectId: string, failures = 0): Generator<PromiseLike<unknown>, boolean, unknown> {
    const { cartStore } = this.store.dependencies;
    if (yield* wait(cartStore.markProjectAsUploaded(projectId))) return true;
    const state = cartStore.markProjectAsUploadedLoadingState;
    if (failures === repetitions || state !== LoadingState.NO_CONNECTION) return state === LoadingState.DONE;
    yield* wait(pauseAfter(failures));
    return yield* this.tellCart(projectId, failures + 1);
  }
}
