import type { AttributeValues } from '@/engine/lookup/AttributesUtil';
import type { ReplyRecord } from '@/engine/model/product/replyRecords';
import type { SimpleProjectParamsData } from '@/engine/model/project/SimpleProjectParamsData';
import type { PhotoUploadInfo, ProjectPhotoReply, ProjectSaveInfo, ThumbnailInfo, UploadTarget } from './uploads';

/** An answer of the editor back end with its parsed body. */
export interface EditorApiReply<T = unknown> {
  readonly data: T;
}

/**
 * The calls to the editor back end that the engine makes. Each rejects with the client's own error when the request
 * fails; the engine passes those on as they are. The session id is empty for a guest.
 */
export interface EditorApi {
  createProject(
    productFamilyId: string,
    params: readonly SimpleProjectParamsData[],
    sessionId?: string | null,
  ): Promise<EditorApiReply<ReplyRecord>>;
  /** The presentation or theme document at an absolute address. */
  getPresentation(url: string): Promise<EditorApiReply<ReplyRecord>>;
  /** The parameter sets of the combinations, in request order. */
  getProjectParams(
    productFamilyId: string,
    combinations: readonly AttributeValues[],
  ): Promise<EditorApiReply<readonly ReplyRecord[]>>;

  getBackgrounds(ids: readonly string[]): Promise<EditorApiReply<readonly ReplyRecord[]>>;
  getClipArtsByIds(ids: readonly string[]): Promise<EditorApiReply<readonly ReplyRecord[]>>;
  getLayouts(tagIds: readonly string[]): Promise<EditorApiReply<readonly ReplyRecord[]>>;

  getParamsToUploadProjectToCloud(
    save: ProjectSaveInfo,
    sessionId: string,
  ): Promise<EditorApiReply<UploadTarget & { readonly filemapId: string }>>;
  uploadProjectToCloud(target: UploadTarget, text: string): Promise<unknown>;
  markProjectAsUploaded(projectId: string, saveId: string, sessionId: string): Promise<unknown>;

  getParamsToUploadProjectThumbnailToCloud(
    thumbnail: ThumbnailInfo,
    sessionId: string,
  ): Promise<EditorApiReply<UploadTarget>>;
  markProjectThumbnailAsUploaded(projectId: string, sessionId: string): Promise<unknown>;

  getParamsToUploadPhotoToCloud(photo: PhotoUploadInfo, sessionId: string): Promise<EditorApiReply<UploadTarget>>;
  /** Sends the whole file at the address, a thumbnail as well as a photo. */
  uploadPhotoToCloud(target: UploadTarget, file: { readonly uri: string }): Promise<unknown>;
  markPhotoAsUploaded(
    photo: Pick<PhotoUploadInfo, 'photoId' | 'filename' | 'checksum' | 'mimetype' | 'size'>,
    sessionId: string,
  ): Promise<unknown>;
  /** The back end fetches the photo from the address by itself. */
  uploadExternalPhoto(externalUrl: string, photo: PhotoUploadInfo, sessionId: string): Promise<unknown>;
  getProjectPhotos(
    projectId: string,
    offset: number,
    sessionId: string,
  ): Promise<EditorApiReply<{ readonly results?: readonly ProjectPhotoReply[] }>>;
}
