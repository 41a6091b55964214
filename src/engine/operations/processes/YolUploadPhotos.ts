import type { EditorApi } from '@/engine/ports/EditorApi';
import type { EditorBridgeDependencies } from '@/engine/ports/EditorBridgeDependencies';
import type { PhotoUploadInfo, ProjectPhotoReply } from '@/engine/ports/uploads';

interface PhotoFile {
  /** The photo's uuid in the project. */
  id: string;
  filename: string;
  mimeType: string;
  /** MD5 of the file. */
  checksum: string;
  /** In bytes. */
  size: number;
  uri: string;
  // In pixels.
  width: number;
  height: number;
  exifOrientation?: number | null;
  exifCreateTime?: number | null;
  exifLatitude?: number | null;
  exifLongitude?: number | null;
}

export interface PhotoForUpload extends PhotoFile {
  /** "device" for a file on the phone; the `uri` of any other is its address on the network. */
  origin: string;
}

/** A photo that the back end holds. */
export interface RemotePhoto extends PhotoFile {
  origin: 'remote';
}

export interface PhotoUploadPolicy {
  /** Replaces a file that was sent before. */
  overwrite: boolean;
}

/** Brings a project's photos to the editor back end. */
export class YolUploadPhotos {
  constructor(
    private readonly dependencies: Pick<EditorBridgeDependencies, 'getSessionId'>,
    private readonly editorApi: EditorApi,
  ) {}

  async uploadDevicePhotoToCloud(projectId: string, photo: PhotoForUpload, policy: PhotoUploadPolicy): Promise<void> {
    const sessionId = await this.dependencies.getSessionId();
    const registration = toUploadInfo(projectId, photo, policy);
    const exifCreateTime = Math.trunc(Number(photo.exifCreateTime)) || 0;
    const { data: target } = await this.editorApi.getParamsToUploadPhotoToCloud(
      { ...registration, exifCreateTime },
      sessionId,
    );
    await this.editorApi.uploadPhotoToCloud(target, { uri: photo.uri });
    const { photoId, filename, checksum, mimetype, size } = registration;
    await this.editorApi.markPhotoAsUploaded({ photoId, filename, checksum, mimetype, size }, sessionId);
  }

  /** The back end fetches the photo itself, so there is nothing to send or to confirm. */
  async uploadOtherSourcePhotoToCloud(
    projectId: string,
    photo: PhotoForUpload,
    policy: PhotoUploadPolicy,
  ): Promise<void> {
    const sessionId = await this.dependencies.getSessionId();
    await this.editorApi.uploadExternalPhoto(photo.uri, toUploadInfo(projectId, photo, policy), sessionId);
  }

  /** The back end answers in pages, and doesn't say which is the last one. */
  async getPhotosFromCloud(projectId: string): Promise<RemotePhoto[]> {
    const sessionId = await this.dependencies.getSessionId();
    const photos = new Map<string, RemotePhoto>();
    let knownCount: number;
    do {
      knownCount = photos.size;
      const { data } = await this.editorApi.getProjectPhotos(projectId, knownCount, sessionId);
      for (const photo of data.results ?? []) photos.set(photo.id, toRemotePhoto(photo));
    } while (photos.size > knownCount);
    return [...photos.values()];
  }
}

function toUploadInfo(projectId: string, photo: PhotoForUpload, { overwrite }: PhotoUploadPolicy): PhotoUploadInfo {
  return {
    photoId: photo.id,
    filename: photo.filename,
    checksum: photo.checksum,
    mimetype: photo.mimeType,
    size: photo.size,
    projectId,
    overwrite,
    width: photo.width,
    height: photo.height,
    orientation: photo.exifOrientation,
    exifCreateTime: photo.exifCreateTime,
    longitude: photo.exifLongitude,
    latitude: photo.exifLatitude,
  };
}

/** What the back end answers with 0 is not known. */
function toRemotePhoto(photo: ProjectPhotoReply): RemotePhoto {
  const { id, url: uri, filename, width, height, checksum, size, mimetype: mimeType } = photo;
  return {
    origin: 'remote',
    id,
    uri,
    filename,
    width,
    height,
    checksum,
    size,
    mimeType,
    ...(photo.exifCreateTime && { exifCreateTime: photo.exifCreateTime }),
    ...(photo.orientation && { exifOrientation: photo.orientation }),
    ...(photo.latitude && { exifLatitude: photo.latitude }),
    ...(photo.longitude && { exifLongitude: photo.longitude }),
  };
}
