import { fireEvent, screen } from '@testing-library/react';
import { flow, observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { LayoutPickerBottomSheet } from './LayoutPickerBottomSheet';

const createLayout = (id: string) => ({
  id,
  presentationFragment: null,
  fetchPresentationFragment: flow(function* () {}),
});

/** One page of a theme that has two layouts for two photos, and none for one or seven. */
function open(presetTagId: string, selectedLayoutId: string) {
  const tagId = observable.box(presetTagId);
  const layouts = [createLayout('two in a row'), createLayout('two in a column')];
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

test('a page that is preset to a tag without layouts still offers those of the other tags', () => {
  open('7 photos', 'seven');
  expect(screen.queryAllByTestId('LayoutThumbnail')).toHaveLength(0);
  fireEvent.click(screen.getByRole('radio', { name: '2' }));
  expect(screen.getAllByTestId('LayoutThumbnail')).toHaveLength(2);
});

test('the layouts before the one that the page has are there too', () => {
  open('2 photos', 'two in a column');
  expect(screen.getAllByTestId('LayoutThumbnail')).toHaveLength(2);
});
