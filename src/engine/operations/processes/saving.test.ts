/*
 * Saves sample projects and uploads photos through an API object that records its calls, then
 * compares the names, arguments and order of those calls with what is expected. createApi makes
 * that object and can let one call fail; save runs a whole save and picks the registered info and
 * the sent text out of the first two calls. The engine and the host are set up once for all tests,
 * while the recorded calls start anew in each.
 */
import { beforeAll, expect, test } from 'vitest';
import { createSampleProject, setUpSampleEngine } from '../../../../tests/sampleEngine';
import { WorkspacePart } from '@/engine/constants/WorkspacePart';
import type { ContentImageData } from '@/engine/model/document/ContentImageData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { FileData } from '@/engine/model/project/FileData';
import type { EditorApi } from '@/engine/ports/EditorApi';
import { installHost } from '@/engine/ports/host';
import { YolSaveProjectAndPresentation } from './YolSaveProjectAndPresentation';
import { type PhotoForUpload, YolUploadPhotos } from './YolUploadPhotos';

beforeAll(() => {
  setUpSampleEngine();
  installHost({ md5: (text) => `md5 of ${text.length}` });
});

/**
 * What a call returns unless a test gives other data. Its filemapId comes back as an argument of
 * markProjectAsUploaded, which shows that the confirmation belongs to the registration.
 */
const target = { uploadUrl: 'https://storage.example/1', uploadMethod: 'PUT', uploadHeaders: {}, filemapId: 'save' };

/** Answers every call, and notes it with its arguments. A failing call has its name given. */
function createApi(failing?: keyof EditorApi, data: unknown = target) {
  const calls: [name: string, ...args: unknown[]][] = [];
  const editorApi = new Proxy({} as EditorApi, {
    get:
      (_, name: keyof EditorApi) =>
      async (...args: unknown[]) => {
        // Noted before the failure is thrown, so a failing call still shows up in the list.
        calls.push([name, ...args]);
        if (name === failing) throw new Error('offline');
        return { data };
      },
  });
  return { editorApi, calls, names: () => calls.map(([name]) => name) };
}

const dependencies = { getSessionId: async () => 'session' };
const saving = new YolSaveProjectAndPresentation(dependencies);

async function save(segments: EditorSegments) {
  const { editorApi, calls } = createApi();
  await saving.save(segments, editorApi);
  // Relies on the order of the calls: the first registers the project with info as its first
  // argument, the second sends the text as its second argument, after the upload target.
  const [[, info], [, , text]] = calls as unknown as [[string, { usedPhotosIds: string[] }], [string, object, string]];
  return { info, text, saved: JSON.parse(text) as { additionalFields: Record<string, object> } };
}

// Sea lies in two slots and is listed once. Sky is on the cover's background but comes after sea,
// because slots go first. Sand and tulip come from other repositories than userMedia and are left
// out.
test('a save names each photo of the customer’s once, those in slots first', async () => {
  const book = await createSampleProject('photobook');
  const [cover, first] = book.presentation.slides;
  const slots = book.presentation.getAllComps<ContentImageData>({ ofType: 'contentImage' });
  cover!.background.primary.fileData = new FileData('sky', 'userMedia');
  first!.background.getBackgroundImage(WorkspacePart.SECONDARY).fileData = new FileData('sand', 'background');
  slots[3]!.fileData = new FileData('sea', 'userMedia');
  slots[4]!.fileData = new FileData('tulip', 'themePhoto');
  slots[5]!.fileData = new FileData('sea', 'userMedia');

  const { info, text, saved } = await save(book);
  expect(info.usedPhotosIds).toEqual(['sea', 'sky']);
  expect(saved.additionalFields).toMatchObject({
    usedPhotos: [
      { id: 'sea', name: 'name' },
      { id: 'sky', name: 'name' },
    ],
    projectParams: { length: 1 },
    themeCoverId: book.project.coverTheme!.id,
  });
  expect((await save(book)).text).toBe(text);
});

test('the registered size counts the characters of the text, its checksum is made from the text that is sent', async () => {
  const canvas = await createSampleProject('canvas');
  // Six characters that take ten bytes in UTF-8, so a size counted in bytes would be at least four
  // larger than text.length.
  canvas.presentation.additionalFields.borderColor = 'zażółć';
  const { info, text } = await save(canvas);
  expect(text).toContain('zażółć');
  expect(info).toMatchObject({ size: text.length, checksum: `md5 of ${text.length}`, validationStatus: 'SUCCESS' });
  expect(info).not.toHaveProperty('extraData.__type');
});

test('prints of which none is ordered are not sent', async () => {
  const { editorApi, names } = createApi();
  await expect(saving.save(await createSampleProject('prints'), editorApi)).rejects.toThrow(
    'Project page count is not defined',
  );
  expect(names()).toEqual([]);
});

const thumbnailRegistration = [
  'getParamsToUploadProjectThumbnailToCloud',
  { projectId: 'sample-canvas', name: 'cover.jpg', checksum: 'c', size: 5 },
  'session',
];

// The columns are the title, the thumbnail's URI, the call that fails and the calls expected after
// the project's own three.
test.each<[string, string, keyof EditorApi | undefined, unknown[]]>([
  [
    'is sent under its file’s name',
    'file:///cache/cover.jpg',
    undefined,
    [
      thumbnailRegistration,
      ['uploadPhotoToCloud', target, { uri: 'file:///cache/cover.jpg' }],
      ['markProjectThumbnailAsUploaded', 'sample-canvas', 'session'],
    ],
  ],
  ['may be refused', 'file:///cache/cover.jpg', 'getParamsToUploadProjectThumbnailToCloud', [thumbnailRegistration]],
  ['without a file name is left out', 'cover.jpg', undefined, []],
])('a thumbnail %s, and the save counts', async (_case, uri, failing, thumbnailCalls) => {
  const { editorApi, calls } = createApi(failing);
  await saving.save(await createSampleProject('canvas'), editorApi, { uri, checksum: 'c', size: 5 });
  // The project is confirmed before the thumbnail is even registered, so a refusal there ends only
  // the thumbnail's calls and save still resolves.
  expect(calls[2]).toEqual(['markProjectAsUploaded', 'sample-canvas', 'save', 'session']);
  expect(calls.slice(3)).toEqual(thumbnailCalls);
});

test('a failed upload is not confirmed', async () => {
  const { editorApi, names } = createApi('uploadProjectToCloud');
  await expect(saving.save(await createSampleProject('canvas'), editorApi)).rejects.toThrow('offline');
  // markProjectAsUploaded must not follow, as it would confirm a text that never arrived.
  expect(names()).toEqual(['getParamsToUploadProjectToCloud', 'uploadProjectToCloud']);
});

const photo: PhotoForUpload = {
  id: 'uuid',
  filename: 'beach.jpg',
  mimeType: 'image/jpeg',
  checksum: 'c',
  size: 9,
  width: 4,
  height: 3,
  uri: 'file:///beach.jpg',
  origin: 'device',
};

test.each([
  [undefined, 0],
  [1560000000.75, 1560000000],
])('a phone’s photo taken at %s is registered with %i', async (exifCreateTime, registered) => {
  const { editorApi, calls, names } = createApi();
  const uploads = new YolUploadPhotos(dependencies, editorApi);
  await uploads.uploadDevicePhotoToCloud('project', { ...photo, exifCreateTime }, { overwrite: true });
  expect(names()).toEqual(['getParamsToUploadPhotoToCloud', 'uploadPhotoToCloud', 'markPhotoAsUploaded']);
  expect(calls[0]![1]).toMatchObject({ photoId: 'uuid', mimetype: 'image/jpeg', exifCreateTime: registered });
  expect(calls[1]![2]).toEqual({ uri: photo.uri });
});

test('a photo on the network is registered by its address, with its time as it is', async () => {
  const { editorApi, calls } = createApi();
  const uploads = new YolUploadPhotos(dependencies, editorApi);
  const remote = { ...photo, origin: 'social', uri: 'https://pictures.example/1', exifCreateTime: 1.5 };
  await uploads.uploadOtherSourcePhotoToCloud('project', remote, { overwrite: false });
  expect(calls).toEqual([
    ['uploadExternalPhoto', remote.uri, expect.objectContaining({ exifCreateTime: 1.5, overwrite: false }), 'session'],
  ]);
});

test.each([
  ['as many as are asked for', 3],
  ['all of them at once, whatever is asked for', Infinity],
])('every photo that the back end holds is listed when it answers with %s', async (_answer, pageSize) => {
  // Seven photos in pages of three make 3, 3 and 1. With Infinity the answer ignores the offset
  // and holds all seven each time, so a loop that stopped only at an empty page would never end.
  const held = Array.from({ length: 7 }, (_, index) => ({ id: `uuid-${index}` }));
  const getProjectPhotos = async (_id: string, offset: number) => ({
    data: { results: pageSize === Infinity ? held : held.slice(offset, offset + pageSize) },
  });
  // Spreading the proxy copies none of its methods, since its target has no keys of its own. The
  // result has getProjectPhotos alone, and a call of anything else would throw.
  const editorApi = { ...createApi().editorApi, getProjectPhotos } as unknown as EditorApi;
  const photos = await new YolUploadPhotos(dependencies, editorApi).getPhotosFromCloud('project');
  expect(photos.map(({ id }) => id)).toEqual(held.map(({ id }) => id));
});

test('what the back end tells of its photos with 0 is not known', async () => {
  const listed = { id: 'uuid', url: 'https://storage.example/2', latitude: 0, orientation: 0, longitude: 14.5 };
  const list = (data: unknown) =>
    new YolUploadPhotos(dependencies, createApi(undefined, data).editorApi).getPhotosFromCloud('project');
  // Latitude and orientation of 0 are dropped, so the photo has no such property at all, while the
  // longitude of 14.5 is kept under its new name.
  const [remote] = await list({ results: [listed] });
  expect(remote).toMatchObject({ origin: 'remote', uri: listed.url, exifLongitude: 14.5 });
  expect(remote).not.toHaveProperty('exifLatitude');
  expect(remote).not.toHaveProperty('exifOrientation');
  expect(await list({})).toEqual([]);
});
