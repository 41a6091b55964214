import type { UploadErrorReason } from './UploadErrorReason';

/** A photo that can't be sent as it is on the device. */
export class PhotoUploadError extends Error {
  constructor(
    readonly reason: UploadErrorReason,
    /** For the message to the person and for the report. */
    readonly extra: Readonly<Record<string, unknown>> = {},
  ) {
    super(reason);
  }
}
