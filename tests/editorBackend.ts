import { createContext, runInContext } from 'node:vm';
import type { startTestBackend } from '../backend/testBackend';
import type { ST } from '@/engine/migration/channel/ST';
import type { EditorApi } from '@/engine/ports/EditorApi';
import type { UploadTarget } from '@/engine/ports/uploads';

type Backend = Awaited<ReturnType<typeof startTestBackend>>;

/** The engine's calls to the editor back end without the app around it. */
export function createEditorApi(backend: Backend): EditorApi {
  async function call<Data>(method: string, path: string, body?: unknown, sessionId?: string | null) {
    const headers: Record<string, string> = sessionId ? { 'session-id': sessionId } : {};
    const answer = await backend.send<Data>(method, `/editor/api/${path}`, body, headers);
    if (answer.status > 299) throw new Error(`${method} ${path}: ${answer.status} ${JSON.stringify(answer.body)}`);
    return { data: answer.body };
  }
  const query = (values: object) => encodeURIComponent(JSON.stringify(values));
  async function upload({ uploadUrl, uploadMethod, uploadHeaders }: UploadTarget, body: BodyInit) {
    const answer = await fetch(uploadUrl, { method: uploadMethod, headers: uploadHeaders, body });
    if (!answer.ok) throw new Error(`${uploadUrl}: ${answer.status} ${await answer.text()}`);
  }

  return {
    createProject: (productFamilyId, params, sessionId) =>
      call('POST', 'editor/projects/', { productFamilyId, params }, sessionId),
    getPresentation: async (url) => ({ data: await (await fetch(url)).json() }),
    getProjectParams: (id, combinations) =>
      call('GET', `editor/project-params/?params=${query(combinations)}&productFamilyId=${id}`),
    getBackgrounds: (ids) => call('GET', `editor/assets/backgrounds/?ids=${query(ids)}`),
    getClipArtsByIds: (ids) => call('GET', `editor/assets/cliparts/?ids=${query(ids)}`),
    getLayouts: (tagIds) => call('GET', `editor/assets/layouts/?tagIds=${query(tagIds)}`),
    getParamsToUploadProjectToCloud: ({ projectId, simpleParams, ...save }, sessionId) =>
      call(
        'POST',
        `editor/projects/${projectId}/saves/`,
        { isAutosave: false, ...save, params: simpleParams },
        sessionId,
      ),
    uploadProjectToCloud: upload,
    markProjectAsUploaded: (projectId, saveId, sessionId) =>
      call('POST', `editor/projects/${projectId}/saves/${saveId}/uploaded/`, undefined, sessionId),
    getParamsToUploadProjectThumbnailToCloud: ({ projectId, ...thumbnail }, sessionId) =>
      call('POST', `editor/projects/${projectId}/thumb/`, thumbnail, sessionId),
    markProjectThumbnailAsUploaded: (projectId, sessionId) =>
      call('POST', `editor/projects/${projectId}/thumb/uploaded/`, undefined, sessionId),
    getParamsToUploadPhotoToCloud: ({ photoId, filename, ...photo }, sessionId) =>
      call('POST', 'editor/photos/', { ...photo, filemapId: photoId, name: filename }, sessionId),
    uploadPhotoToCloud: async (target, { uri }) => upload(target, await (await fetch(uri)).blob()),
    markPhotoAsUploaded: (photo, sessionId) =>
      call('POST', `editor/photos/${photo.photoId}/uploaded/`, { ...photo, id: photo.photoId }, sessionId),
    uploadExternalPhoto: (externalUrl, { photoId, filename, ...photo }, sessionId) =>
      call('POST', 'editor/photos/external/', { ...photo, externalUrl, filemapId: photoId, name: filename }, sessionId),
    getProjectPhotos: (projectId, offset, sessionId) =>
      call('GET', `editor/photos/?projectId=${projectId}&offset=${offset}`, undefined, sessionId),
  };
}

/** Runs the remote page of the back end in place of the hidden web view, so that layouts are migrated as in the app. */
export async function openRemotePage({ origin }: Backend, channel: ST): Promise<void> {
  const answer = await fetch(`${origin}/remote-page/prod/tools/standaloneWebApi/api.html`);
  const script = /<script>(.*)<\/script>/s.exec(await answer.text())![1]!;
  const postMessage = (data: string) => channel.interceptor.onResponse({ nativeEvent: { data } });
  const page = createContext({ ReactNativeWebView: { postMessage } });
  runInContext(`var window = globalThis; ${script}`, page);
  channel.config.onComponentMount({ injectJavaScript: (code) => void runInContext(code, page) });
  channel.config.onContentLoaded();
}
