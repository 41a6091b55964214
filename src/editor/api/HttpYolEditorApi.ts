import { withoutQuery } from '@/common/withoutQuery';
import type { ReplyRecord } from '@/engine/model/product/replyRecords';
import type { EditorApi } from '@/engine/ports/EditorApi';
import type { UploadTarget } from '@/engine/ports/uploads';
import { uploadFile } from '@/platform/fileUpload';
import {
  compressionHeaders,
  createHttpClient,
  type HttpRequest,
  type HttpRequestConfig,
  type HttpResponse,
} from '@/platform/http';
import { camelizeKeys } from '@/services/api/camelizeKeys';
import { path } from '@/services/api/path';
import { Env } from '@/services/config/Env';
import { RegionConfig } from '@/services/config/RegionConfig';
import { getInterruption, getRefusal, hideTarget, isTaken } from './directUploads';
import { EditorApiHelper } from './EditorApiHelper';
import { type EditorSession, renewEndedSession } from './EditorSession';
import { HttpInterceptors } from './HttpInterceptors';

/** The oldest builds that the editor back end serves, and wants people to use. */
export interface TarnwellAppConfig {
  readonly requiredVersion?: number | string | null;
  readonly recommendedVersion?: number | string | null;
}

type Answer<Data = unknown> = Promise<HttpResponse<Data>>;
/** Null when the answer has no body. */
type DocumentAnswer = Answer<ReplyRecord | null>;

/** Of the whole document of a project, in milliseconds. */
const presentationUploadTimeout = 600_000;

const withSession = (sessionId: string) => ({ headers: { 'session-id': sessionId } });
const jsonQuery = (key: string, value: unknown) => `?${key}=${encodeURIComponent(JSON.stringify(value))}`;
const now = () => String(Date.now());

/** The client of the editor back end. Unlike the shop's it rejects when a request fails. */
export class HttpYolEditorApi implements EditorApi {
  readonly yolApi = createHttpClient({
    baseURL: `${Env.YOL_API_URL}/api`,
    timeout: EditorApiHelper.timeout,
    // No cookies.
    withCredentials: false,
    headers: {
      ...compressionHeaders,
      Accept: 'application/json',
      'Content-Type': 'application/json',
      'x-version': 'v6',
      'x-requested-with': 'XMLHttpRequest',
      'X-Editor-Type': 'mobile',
    },
  });

  constructor(
    private readonly analyticsEventLogger: (response: HttpResponse) => void,
    session: EditorSession,
  ) {
    const { request, response } = this.yolApi.interceptors;
    request.use(this.applyRegion);
    response.use((answer) => HttpInterceptors.decodeHttpResponse(answer));
    response.use(this.applyLogEvent);
    // After those that read answers: a request that is sent again passes all of them by itself.
    renewEndedSession(this.yolApi, session);
    EditorApiHelper.retryWithoutAnswer(this.yolApi);
  }

  // Products and designs

  getProduct(id: string): DocumentAnswer {
    return this.yolApi.get(path`editor/products/${id}/`);
  }

  getProductFamily(id: string): DocumentAnswer {
    return this.yolApi.get(path`editor/product-families/${id}/`, { params: { channel: 'android' } });
  }

  getProjectParams: EditorApi['getProjectParams'] = (productFamilyId, attributeValues) =>
    this.yolApi.get(`editor/project-params/${jsonQuery('params', attributeValues)}`, { params: { productFamilyId } });

  getPresentation: EditorApi['getPresentation'] = (url) =>
    this.yolApi.get(url, { headers: { 'Content-Type': 'application/gzip' } });

  getBackgrounds: EditorApi['getBackgrounds'] = (ids) =>
    this.yolApi.get(`/editor/assets/backgrounds/${jsonQuery('ids', ids)}`);

  getClipArtsByIds: EditorApi['getClipArtsByIds'] = (ids) =>
    this.yolApi.get(`/editor/assets/cliparts/${ids?.length ? jsonQuery('ids', ids) : ''}`);

  getLayouts: EditorApi['getLayouts'] = (tagIds) =>
    this.yolApi.get(`/editor/assets/layouts/${tagIds?.length ? jsonQuery('tagIds', tagIds) : ''}`);

  // Projects and their saves

  getProject(id: string, sessionId: string): DocumentAnswer {
    return this.yolApi.get(path`editor/projects/${id}/`, withSession(sessionId));
  }

  createProject: EditorApi['createProject'] = (productFamilyId, params, sessionId) =>
    this.yolApi.post('editor/projects/', { productFamilyId, params }, sessionId ? withSession(sessionId) : undefined);

  getParamsToUploadProjectToCloud: EditorApi['getParamsToUploadProjectToCloud'] = (save, sessionId) => {
    const { projectId, checksum, size, pageCount, usedPhotosIds, validationStatus, extraData, simpleParams } = save;
    return this.yolApi.post(
      path`editor/projects/${projectId}/saves/`,
      {
        isAutosave: false,
        checksum,
        size,
        pageCount,
        usedPhotosIds,
        validationStatus,
        extraData,
        params: simpleParams,
      },
      withSession(sessionId),
    );
  };

  async uploadProjectToCloud(
    target: UploadTarget,
    body: string,
    onUploadProgress?: HttpRequestConfig['onUploadProgress'],
  ): Answer {
    const { uploadUrl: url, uploadMethod: method, uploadHeaders: headers } = target;
    const request = this.yolApi.request<string>({
      url,
      method,
      headers: { ...headers },
      data: body,
      // The client would parse and trim the text, which then no longer fits its checksum.
      transformRequest: (text: string) => text,
      responseType: 'text',
      timeout: presentationUploadTimeout,
      onUploadProgress,
    });
    const answer = await request.catch((error: unknown) => {
      throw hideTarget(error, target);
    });
    if (!isTaken(answer.status, answer.data)) throw getRefusal(target, {}, { ...answer, body: answer.data });
    return answer;
  }

  markProjectAsUploaded(projectId: string, saveId: string, sessionId: string): Answer {
    const url = path`editor/projects/${projectId}/saves/${saveId}/uploaded/`;
    return this.yolApi.post(url, undefined, withSession(sessionId));
  }

  getParamsToUploadProjectThumbnailToCloud: EditorApi['getParamsToUploadProjectThumbnailToCloud'] = (
    { projectId, ...thumbnail },
    sessionId,
  ) => this.yolApi.post(path`editor/projects/${projectId}/thumb/`, thumbnail, withSession(sessionId));

  markProjectThumbnailAsUploaded(projectId: string, sessionId: string): Answer {
    return this.yolApi.post(path`editor/projects/${projectId}/thumb/uploaded/`, undefined, withSession(sessionId));
  }

  // Photos

  getParamsToUploadPhotoToCloud: EditorApi['getParamsToUploadPhotoToCloud'] = (photo, sessionId) => {
    const { photoId: filemapId, filename: name, ...details } = photo;
    return this.yolApi.post(
      'editor/photos/',
      { ...details, filemapId, name, createTime: now() },
      withSession(sessionId),
    );
  };

  /** Past the client: nothing but the file and the target's headers goes out, and only once. */
  async uploadPhotoToCloud(target: UploadTarget, file: { readonly uri: string }) {
    const { uploadUrl: url, uploadMethod: method, uploadHeaders: headers } = target;
    const answer = await uploadFile(file.uri, { url, method, headers }).catch((error: unknown) => {
      throw getInterruption(target, file, error);
    });
    if (!isTaken(answer.status, answer.body)) throw getRefusal(target, file, answer);
    return answer;
  }

  markPhotoAsUploaded: EditorApi['markPhotoAsUploaded'] = (photo, sessionId) => {
    const { photoId: id, filename, checksum, mimetype, size } = photo;
    const body = { id, filename, checksum, mimetype, size, createTime: now() };
    return this.yolApi.post(path`editor/photos/${id}/uploaded/`, body, withSession(sessionId));
  };

  uploadExternalPhoto: EditorApi['uploadExternalPhoto'] = (externalUrl, photo, sessionId) => {
    const { projectId, photoId: filemapId, filename: name, width, height, exifCreateTime, overwrite } = photo;
    const times = { createTime: now(), exifCreateTime };
    const body = { projectId, filemapId, externalUrl, name, width, height, ...times, overwrite };
    return this.yolApi.post('editor/photos/external/', body, withSession(sessionId));
  };

  /** One page. */
  getProjectPhotos: EditorApi['getProjectPhotos'] = (projectId, offset, sessionId) =>
    this.yolApi.get('editor/photos/', {
      ...withSession(sessionId),
      params: { projectId, offset, isDeleted: false, isUploading: false },
    });

  // The app itself

  async getTarnwellAppConfig(): Answer<TarnwellAppConfig> {
    const answer = await this.yolApi.get<unknown>(path`/editor/mobile-apps/${Env.FLAVOR}/`);
    return { ...answer, data: camelizeKeys(answer.data) as TarnwellAppConfig };
  }

  getFromCloud(url: string): Answer<ArrayBuffer> {
    return this.yolApi.get(url, { responseType: 'arraybuffer' });
  }

  async getVersionThresholds(): Answer {
    const answer = await this.getFromCloud('/editor/mobile-mobile-version/');
    return { ...answer, data: camelizeKeys(JSON.parse(new TextDecoder().decode(answer.data))) };
  }

  /** The region may have changed since the last request. */
  private readonly applyRegion = (request: HttpRequest): HttpRequest => {
    request.headers.set('x-yol-store-name', RegionConfig.store);
    request.headers.set('Accept-Language', RegionConfig.language);
    return request;
  };

  private readonly applyLogEvent = (response: HttpResponse): HttpResponse => {
    const { config } = response;
    if (!config.url?.includes('editor/photos')) {
      this.analyticsEventLogger({ ...response, config: describeForLog(config) as HttpRequest });
    }
    return response;
  };
}

/** An absolute address is a signed one of the storage. What is sent there are the customer's own pages. */
function describeForLog({ url = '', method, headers, data }: HttpRequest): HttpRequestConfig {
  if (/^https?:/.test(url)) return { method, url: withoutQuery(url) };
  const shown = headers.toJSON() as Record<string, string>;
  delete shown['session-id'];
  return { method, url, headers: shown, data: data as unknown };
}
