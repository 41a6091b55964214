import type { AttributeValues } from '../designs/projectDocuments';
import type { Json } from '../designs/tagged';

/** One combination of attribute values, with the copies ordered of each slide. */
export interface SimpleParams {
  attributeValues: AttributeValues;
  slideCopies: Record<string, number>;
}

export interface Project {
  id: string;
  familyId: string;
  /** Null while only guests have worked on it. */
  ownerId: number | null;
  createdAt: string;
  params: SimpleParams[];
  save: { pageCount: number; extraData: Json; url: string };
  thumbnailUrl: string;
  /** Registered saves up to the one confirmed last, by the id of the upload. */
  pendingSaves: Record<string, { pageCount: number; extraData: Json; params: SimpleParams[] }>;
  /** The id of the upload registered last. */
  pendingThumbnail: string | null;
}

export interface Photo {
  projectId: string;
  /** What the registration said of the photo. */
  details: Record<string, Json>;
  /** Null until the photo is there. */
  url: string | null;
  uploadId: string | null;
}

interface SentFile {
  /** MD5, in hexadecimal. */
  checksum: string;
  size: number;
}

export interface SaveRequest extends SentFile {
  pageCount: number;
  extraData: Json;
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
