/*
 * Settles what a failed upload leaves on its ProjectUpload and what goes to error tracking. The
 * handlers end in fail, which sets the status and replaces the problem in one step. ProjectSender
 * calls them while it sends, and uses report alone when the lab is out of reach, since no photo is
 * to blame then.
 */
import { isHttpClientError } from '@/platform/http';
import type { PhotoLimitations } from '@/common/PhotoLimitations';
import type { SelectedPhotoEntry } from '@/editor/kinds/SelectedPhotoEntry';
import type { PhotoForUpload } from '@/engine/operations/processes/YolUploadPhotos';
import { ErrorHandler } from '@/services/api/ErrorHandler';
import { HttpUtil } from '@/services/api/HttpUtil';
import type { ErrorReports } from '@/services/errorTracking/BugsnagErrorTrackingService';
import { ForegroundUploadStatus } from './ForegroundUploadStatus';
import type { PhotoUploadError } from './PhotoUploadError';
import type { ProjectUpload, UploadProblem } from './ProjectUpload';
import { UploadErrorReason } from './UploadErrorReason';

const million = 1_000_000;

const reportTitles: Partial<Record<UploadErrorReason, string>> = {
  [UploadErrorReason.PHOTO_SIZES_DO_NOT_MATCH]: 'Photo size does not match',
  [UploadErrorReason.PHOTO_WIDTH_HEIGHT_SET_TO_MINUS_ONE]: 'Photo width and height are set to -1',
};

/**
 * Called without a problem, it wipes the earlier one, so the project has failed but no photo is
 * named.
 */
function fail(upload: ProjectUpload, problem?: UploadProblem): void {
  upload.status = ForegroundUploadStatus.ERROR;
  upload.problem = problem;
}

/** Turns what went wrong with a photo into what the person is told, and reports what can't be expected. */
export const UploadErrorHandler = {
  // Each limit itself still passes: with photoMaxSizeMB 65, a file of 65,000,000 bytes is accepted
  // and one byte more is not.
  isPhotoTooLarge({ size, width, height }: PhotoForUpload, limits: PhotoLimitations): boolean {
    return (
      size > limits.photoMaxSizeMB * million ||
      width * height > limits.photoMaxSizeMpix * million ||
      Math.max(width, height) > limits.photoLongEdgeMax
    );
  },

  handlePhotoProblem(
    { reason, extra }: PhotoUploadError,
    errorTracking: ErrorReports,
    upload: ProjectUpload,
    entry: SelectedPhotoEntry,
  ): void {
    // The order of the spreads matters: a field in extra wins over one of the same name in entry.
    fail(upload, { reason, ...entry, ...extra });
    errorTracking.logWarning(new Error(reportTitles[reason] ?? 'Photo is not available'), { reason, ...extra });
  },

  handleTooBigPhotoProblem(upload: ProjectUpload, photo: PhotoForUpload, { photoUuid }: SelectedPhotoEntry): void {
    fail(upload, { reason: UploadErrorReason.TO_BIG_PHOTO, photoUuid, photoUri: photo.uri });
  },

  handleUploadProblem(
    error: unknown,
    errorTracking: ErrorReports,
    upload: ProjectUpload,
    photo?: PhotoForUpload,
    /** The lab's server has failed at this photo before, and not at others. */
    isFailingAgain = false,
  ): void {
    UploadErrorHandler.report(error, errorTracking, { projectId: upload.projectId });
    // Nothing is wrong with the photo: it can be sent again as it is.
    if (!isFailingAgain && HttpUtil.isUndecided(HttpUtil.getProblemFromError(error))) return fail(upload);
    // Without a photo the spread adds nothing, and the problem holds just the reason.
    fail(upload, {
      reason: UploadErrorReason.CANNOT_UPLOAD_TO_CLOUD,
      ...(photo && { photoUuid: photo.id, photoUri: photo.uri }),
    });
  },

  /** The screens tell the person, so there is no toast. */
  report(error: unknown, errorTracking: ErrorReports, extra?: object): void {
    // A cancelled request leaves no trace in the reports.
    if (ErrorHandler.isCanceled(error)) return;
    // An HTTP error without a request is logged like any other error, and extra is passed on in
    // that branch alone.
    if (isHttpClientError(error) && error.request) {
      const answer = HttpUtil.convertHttpErrorToApiProblem(error);
      ErrorHandler.handleApiProblem(answer, errorTracking, { showToastOnExpectedError: false });
    } else {
      errorTracking.logError(error, extra);
    }
  },
};
