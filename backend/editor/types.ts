import type { AttributeValues } from '../designs/projectDocuments';
import type { Json } from '../designs/tagged';

/** One combination of attribute values, with the copies ordered of each slide. */
export interface SimpleParams {
  attributeValues: AttributeValues;
  slideCopies: Record<string, number>;
}

export interface ProjectSave {
  pageCount: number;
  extraData: Json;
  /** Files are kept by their path: the caller's way to this server stands before it in each answer. */
  url: string;
  /** Empties all photo slots when the project is opened, until it is saved again. */
  clearPhotosRequired?: boolean;
  savedAt?: string;
  /** The files of the person's own photos in the document. */
  usedPhotosIds?: string[];
}

type PendingSave = Pick<ProjectSave, 'pageCount' | 'extraData' | 'usedPhotosIds'> & { params: SimpleParams[] };

export interface Project {
  id: string;
  familyId: string;
  /** Null while only guests have worked on it. */
  ownerId: number | null;
  createdAt: string;
  params: SimpleParams[];
  save: ProjectSave;
  thumbnailUrl: string;
  /** Registered saves up to the one confirmed last, by the id of the upload. */
  pendingSaves: Record<string, PendingSave>;
  /** The id of the upload registered last. */
  pendingThumbnail: string | null;
}

/** What the registration said of a photo. */
type PhotoDetails = Record<string, Json>;

/** One that is sent again stays listed as it was until the new file is confirmed. */
export interface Photo {
  projectId: string;
  listed: { details: PhotoDetails; url: string } | null;
  /** The registration made last. */
  pending: { details: PhotoDetails; uploadId: string } | null;
}

interface SentFile {
  /** MD5, in hexadecimal. */
  checksum: string;
  size: number;
}

export interface SaveRequest extends SentFile {
  pageCount: number;
  extraData: Json;
  usedPhotosIds?: string[];
  params: SimpleParams[];
}

export interface ThumbnailRequest extends SentFile {
  name: string;
}

export type PhotoRequest = SentFile & { projectId: string; filemapId: string; name: string; mimetype: string } & Record<
    string,
    Json
  >;
export type ExternalPhotoRequest = { projectId: string; filemapId: string; externalUrl: string } & Record<string, Json>;
export type PhotoConfirmation = SentFile & { filename: string; mimetype: string };
