import type { SimpleProjectParamsData } from '@/engine/model/project/SimpleProjectParamsData';

/** Where and how the body of a registered upload is to be sent. */
export interface UploadTarget {
  readonly uploadUrl: string;
  readonly uploadMethod: string;
  readonly uploadHeaders: Readonly<Record<string, string>>;
}

/** What the back end learns of a project save before its text is sent. */
export interface ProjectSaveInfo {
  readonly projectId: string;
  /** MD5 of the text that is sent, lower-case hexadecimal. */
  readonly checksum: string;
  /** Length of that text in UTF-16 units. */
  readonly size: number;
  readonly pageCount: number;
  readonly usedPhotosIds: readonly string[];
  readonly validationStatus: 'SUCCESS';
  readonly simpleParams: readonly SimpleProjectParamsData[];
  readonly extraData: object;
}

export interface ThumbnailInfo {
  readonly projectId: string;
  readonly name: string;
  readonly checksum: string;
  readonly size: number;
}

export interface PhotoUploadInfo {
  readonly projectId: string;
  /** The photo's uuid in the project, by which slots refer to it. */
  readonly photoId: string;
  readonly filename: string;
  readonly checksum: string;
  readonly mimetype: string;
  /** In bytes. */
  readonly size: number;
  readonly overwrite: boolean;
  readonly width: number;
  readonly height: number;
  readonly orientation?: number | null;
  readonly exifCreateTime?: number | null;
  readonly longitude?: number | null;
  readonly latitude?: number | null;
}

/** A photo that the back end holds for a project. */
export interface ProjectPhotoReply {
  readonly id: string;
  readonly url: string;
  readonly filename: string;
  readonly width: number;
  readonly height: number;
  readonly checksum: string;
  readonly size: number;
  readonly mimetype: string;
  readonly exifCreateTime?: number | null;
  readonly orientation?: number | null;
  readonly latitude?: number | null;
  readonly longitude?: number | null;
}
