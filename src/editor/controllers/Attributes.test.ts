/*
 * Checks how attribute values are looked up and how a change of value travels through the engine
 * back into the open documents. A fake store notes the name of each document that is updated, so
 * the shared list of steps shows both which ones were touched and in what order. The look-ups run
 * against a real ProductFamily, while the bridge is a function that each test may replace to
 * succeed, fail or answer with assets.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { ProductFamily } from '@/editor/project/ProductFamily';
import { sampleSegments } from '@/engine/geometry/sampleSegments';
import { BaseAttribute } from '@/engine/model/product/BaseAttribute';
import { BaseValue } from '@/engine/model/product/BaseValue';
import { HttpClientError } from '@/platform/http';
import { Attributes, type AttributesHost } from './Attributes';

const steps: string[] = [];
const logError = vi.fn<(error: unknown, extra?: unknown) => void>();
// The steps and the error spy are shared by all tests in this file, so both start empty each time.
beforeEach(() => {
  steps.length = 0;
  logError.mockClear();
});

/** The family has one attribute, "paper", with the values "matt" and "gloss". */
function open(change: (segments: EditorSegments) => Promise<EditorSegments> = async (segments) => segments) {
  // The default change hands these segments back as they came in, which stands for an engine that
  // changed nothing.
  const segments = sampleSegments({});
  const paper = Object.assign(new BaseAttribute(), { id: 'paper', selectedValueId: 'matt' });
  paper.values.push(...['matt', 'gloss'].map((id) => Object.assign(new BaseValue(), { id })));
  segments.productFamily.id = '7';
  segments.productFamily.attributes.push(paper);
  const model = <Document>(name: string, document: Document) => ({
    id: name,
    // The very same document each time, without a copy.
    toServerJSON: () => document,
    // Only the name is noted; the content that arrives is not looked at.
    updateFromJSON: () => void steps.push(name),
  });
  const family = new ProductFamily(segments.productFamily);
  const editorStore = {
    services: { errorTracking: { logError, logWarning: vi.fn() } },
    productFamily: {
      ...model('family', segments.productFamily),
      id: family.id,
      // Passed on to the real family, so a selected value that a test sets can be read back from
      // it.
      getAttributesByIds: (ids: string[]) => family.getAttributesByIds(ids),
    },
    product: null,
    project: model('project', segments.project),
    presentation: model('presentation', segments.presentation),
    // Called only when the answer carries assets, as in the first test; the plain segments lead to
    // no such step.
    replaceAssets: () => void steps.push('assets'),
    getEditorBridge: () => ({
      setSelectedValueForProjectAndReloadPresentation: change,
      setSelectedValueForSlidesAndReloadPresentation: change,
    }),
  };
  return { editorStore, family, attributes: new Attributes(editorStore as unknown as AttributesHost) };
}

test('a change of the whole project brings the assets of its new theme before the slides that need them', async () => {
  // An empty object is enough, because the controller only asks whether there are assets at all.
  const { attributes } = open(async (segments) => ({ ...segments, assets: {} }) as EditorSegments);
  const running = attributes.setSelectedValueForProjectAndReloadPresentation('paper', 'gloss', 'YOL');
  // Read before the await: the state changes in the synchronous start of the flow.
  expect(attributes.reloadPresentationLoadingState).toBe('loading');
  await running;
  expect(steps).toEqual(['family', 'project', 'assets', 'presentation']);
  expect(attributes.reloadPresentationLoadingState).toBe('done');
});

test('a change of some slides leaves the family alone', async () => {
  await open().attributes.setSelectedValueForSlidesAndReloadPresentation(['slide0'], 'paper', 'gloss', 'YOL');
  // Neither the family, which holds the choice for the whole project, nor the assets, which this
  // answer doesn't bring.
  expect(steps).toEqual(['project', 'presentation']);
});

test.each([
  ['a lost network', new HttpClientError('Network Error'), 'noConnection', 0],
  ['an error of the engine', new Error('broken'), 'error', 1],
])('after %s the project is as it was', async (_case, failure, state, reports) => {
  // The bridge rejects before any document is updated, hence the empty list of steps below.
  const { attributes } = open(() => Promise.reject(failure));
  await attributes.setSelectedValueForProjectAndReloadPresentation('paper', 'gloss', 'YOL');
  // A lost network has a state of its own and is not reported, whereas an engine error is logged
  // once.
  expect([steps, attributes.reloadPresentationLoadingState]).toEqual([[], state]);
  expect(logError).toHaveBeenCalledTimes(reports);
});

test('a result that arrives after the project was closed is dropped', async () => {
  const { attributes, editorStore } = open();
  const running = attributes.setSelectedValueForProjectAndReloadPresentation('paper', 'gloss', 'YOL');
  // Happens while the flow waits for the bridge. The project it remembers is then no longer the
  // store's, so the answer must not be written.
  Object.assign(editorStore, { project: null });
  await running;
  expect(steps).toEqual([]);
});

test('values are looked up in the family and in a combination', () => {
  const { attributes } = open();
  const combination = { attributeValues: { paper: 'gloss' } };
  expect(attributes.getSelectedAttributeValue('paper').id).toBe('matt');
  // The combination asks for gloss although matt is selected in the family: the two look-ups don't
  // mix.
  expect(attributes.getSelectedAttributeValueFromParameters('paper', combination).id).toBe('gloss');
  expect(attributes.attributeLoadingState).toBe('done');
});

test.each([
  ['getSelectedAttributeValue', ['size'], 'Attribute with id size not found in product family (7)'],
  [
    'getSelectedAttributeValueFromParameters',
    ['paper', { attributeValues: {} }],
    'Attribute (paper) not found in parameters',
  ],
  [
    'getSelectedAttributeValueFromParameters',
    ['paper', { attributeValues: { paper: 'silk' } }],
    'Attribute value id (silk) is mismatched with available values',
  ],
] as const)('%s of what is missing throws and leaves an error', (method, values, message) => {
  const { attributes } = open();
  // The table has one row for each way to fail: an unknown attribute, a combination without the
  // attribute, and a value that the attribute doesn't offer.
  expect(() => (attributes[method] as (...values: unknown[]) => unknown)(...values)).toThrow(message);
  expect(attributes.attributeLoadingState).toBe('error');
  // The error state outlives the failed look-up and is cleared here by dispose.
  attributes.dispose();
  expect(attributes.attributeLoadingState).toBe('done');
});

test('a value for a project to come is only selected; an unknown attribute is reported', () => {
  const { attributes, family } = open();
  attributes.setSelectedValueForProject('paper', { id: 'gloss' });
  // The selection moved from matt to gloss, yet no document was updated, as there is no project to
  // lay out.
  expect([family.attributes[0]?.selectedValueId, steps]).toEqual(['gloss', []]);
  attributes.setSelectedValueForProject('size', { id: 'big' });
  // Unlike the look-ups above, this one doesn't throw: the error is logged and shows in the state.
  expect([logError.mock.calls.length, attributes.attributeLoadingState]).toEqual([1, 'error']);
});
