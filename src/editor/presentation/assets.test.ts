/*
 * Checks how a layout gets its content and what it gives back, and how a font family names its
 * faces. The layout tests go through createLayout, which wraps a stored document and a mocked
 * download function, so a test chooses the answer and counts the requests.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { BindArray } from '@/engine/base/BindArray';
import { LayoutAssetData } from '@/engine/model/document/LayoutAssetData';
import { FontAssetData } from '@/engine/model/project/FontAssetData';
import { FontFaceAssetData } from '@/engine/model/project/FontFaceAssetData';
import { installTexts } from '@/i18n/t';
import { ApiProblem } from '@/services/api/ApiResponse';
import { FontAsset } from './FontAsset';
import { LayoutAsset, type LayoutAssetHost } from './LayoutAsset';

beforeAll(() => installTexts('en', 'quillmere'));

const content = {
  version: 96,
  components: [
    { __type: 'ContentImageData', id: 'slot', type: 'contentImage', x: 0.1, y: 0.2, width: 0.3, height: 0.4 },
  ],
};

function createLayout(answer: unknown, fields: Partial<LayoutAssetData> = {}) {
  const getFromUrl = vi.fn<(url: string) => Promise<unknown>>().mockResolvedValue(answer);
  const logError = vi.fn<() => void>();
  // Both log methods share one mock, so a warning and an error count alike.
  const services = { api: { getFromUrl }, errorTracking: { logError, logWarning: logError } };
  const document = Object.assign(
    new LayoutAssetData(),
    { url: 'https://layouts/1', tags: new BindArray(['a']) },
    fields,
  );
  const layout = new LayoutAsset(document, { services } as unknown as LayoutAssetHost);
  return { layout, document, getFromUrl, logError };
}

test('the content of a layout is downloaded once and handed on as it came', async () => {
  const { layout, document, getFromUrl } = createLayout({ ok: true, data: content });
  await layout.fetchPresentationFragment();
  await layout.fetchPresentationFragment();
  // The second fetch finds the content in place, so only one request is recorded.
  expect(getFromUrl.mock.calls).toEqual([['https://layouts/1']]);
  expect(layout.presentationFragment!.components).toEqual([
    { id: 'slot', type: 'contentImage', x: 0.1, y: 0.2, width: 0.3, height: 0.4, rotation: 0 },
  ]);
  // Identity is compared, not equality: the rotation of 0 that reading adds above must not leak
  // into the downloaded object.
  expect(layout.presentationFragment!.toServerJSON()).toBe(content);
  expect(layout.toServerJSON()).toBe(document);

  // Content already stored in the document makes the download needless, hence no request at all.
  // The stored layoutType 1 reads as 'fullSpread'.
  const known = createLayout(undefined, { downloadedJson: content, layoutType: 1 });
  await known.layout.fetchPresentationFragment();
  expect([known.getFromUrl.mock.calls.length, known.layout.layoutType]).toEqual([0, 'fullSpread']);
});

test.each([
  ['no connection', { ok: false, problem: ApiProblem.NETWORK_ERROR }, 'noConnection'],
  ['a page in place of a layout', { ok: true, data: '<html>' }, 'error'],
])('%s leaves the layout without its content', async (_case, answer, state) => {
  // In the second case the request itself succeeds but brings a string, so the state is 'error'
  // and not 'noConnection'.
  const { layout } = createLayout(answer);
  await layout.fetchPresentationFragment();
  expect([layout.presentationFragment, layout.fetchPresentationFragmentLoadingState]).toEqual([null, state]);
});

test('a font family names the faces that it has', () => {
  const bold = new FontFaceAssetData('', 'Lora-Bold');
  const font = new FontAsset(Object.assign(new FontAssetData(), { displayFontFamily: 'Lora', bold }));
  // Only the bold face was assigned, so the regular name stays undefined.
  expect(font).toMatchObject({ fontFamilyName: 'Lora', boldFontName: 'Lora-Bold', regularFontName: undefined });
});
