/*
 * Tests the layout picker with a hand-made slide: switching tags, opening on a layout that is not
 * the first, and recovering from a failed download. The first two use layouts that load nothing
 * and count the thumbnails; the last uses a real layout asset with a faked network.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { flow, observable, runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import { LayoutAsset } from '@/editor/presentation/LayoutAsset';
import { ApiProblem } from '@/services/api/ApiResponse';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { LayoutPickerBottomSheet } from './LayoutPickerBottomSheet';

const createLayout = (id: string) => ({
  id,
  presentationFragment: null,
  fetchPresentationFragment: flow(function* () {}),
});

/** One page of a theme that has two layouts for two photos, and none for one. */
function open(
  presetTagId: string,
  selectedLayoutId: string,
  layouts: readonly unknown[] = [createLayout('two in a row'), createLayout('two in a column')],
) {
  // The tag is observable because the picker is an observer: a press on a tag changes the box, and
  // the picker draws itself again with the layouts of the new tag.
  const tagId = observable.box(presetTagId);
  const slide = {
    layoutTags: [
      { id: '1 photo', name: '1' },
      { id: '2 photos', name: '2' },
    ],
    getSelectedLayoutTagId: () => tagId.get(),
    setSelectedLayoutTagId: (id: string) => runInAction(() => tagId.set(id)),
    getSelectedLayoutAssetId: () => selectedLayoutId,
    getLayoutAssetsForSelectedTagForPage: () => (tagId.get() === '2 photos' ? layouts : []),
  };
  renderInApp(
    <RootStoreProvider value={{ editorStore: { productFamily: null }, services: {} } as never}>
      <LayoutPickerBottomSheet slide={slide as never} page="left" />
    </RootStoreProvider>,
  );
}

test('each tag shows its own layouts, if any', () => {
  open('1 photo', 'one');
  expect(screen.queryAllByTestId('LayoutThumbnail')).toHaveLength(0);
  fireEvent.click(screen.getByRole('radio', { name: '2' }));
  expect(screen.getAllByTestId('LayoutThumbnail')).toHaveLength(2);
});

// The chosen layout has index 1. Without a product family the ratio is 1, so two layouts need 2 ×
// (82 + 12) − 12 + 32 = 208 points. If the window is wider, the picker must not start at that
// index, or the first layout would stay undrawn.
test('the layouts before the one that the page has are there too', () => {
  open('2 photos', 'two in a column');
  expect(screen.getAllByTestId('LayoutThumbnail')).toHaveLength(2);
});

test('a layout that got lost on its way comes once the network is back', async () => {
  vi.useFakeTimers();
  const lost = { ok: false, problem: ApiProblem.NETWORK_ERROR };
  // The failure is an answer with ok set to false, not a rejected promise.
  const getFromUrl = vi.fn(async (): Promise<unknown> => lost);
  const layout = new LayoutAsset(
    { id: 'two in a row', tags: { toArray: () => [] }, url: 'layout.json' } as never,
    { services: { api: { getFromUrl }, errorTracking: { logError: vi.fn() } } } as never,
  );
  open('2 photos', '', [layout]);
  const isBusy = () => screen.getByTestId('LayoutThumbnail').getAttribute('aria-busy');
  // The asynchronous advance lets promises settle between timers, so that each answer can lead to
  // the next attempt; act lets React draw the results.
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  expect(isBusy()).toBe('true');

  getFromUrl.mockImplementation(async () => ({ ok: true, data: { components: [] } }));
  await act(() => vi.advanceTimersByTimeAsync(5000));
  expect(isBusy()).toBe('false');
  // The number of calls is noted once the layout is there. Ten more seconds must not add to it,
  // which shows that the attempts have ended.
  const { length } = getFromUrl.mock.calls;
  await act(() => vi.advanceTimersByTimeAsync(10_000));
  expect(getFromUrl).toHaveBeenCalledTimes(length);
  vi.useRealTimers();
});
