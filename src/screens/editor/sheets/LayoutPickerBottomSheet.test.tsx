import { fireEvent, screen } from '@testing-library/react';
import { flow, observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { LayoutPickerBottomSheet } from './LayoutPickerBottomSheet';

test('a page that is preset to a tag without layouts still offers those of the other tags', () => {
  const tagId = observable.box('7 photos');
  const layout = { id: 'two in a row', presentationFragment: null, fetchPresentationFragment: flow(function* () {}) };
  const slide = {
    layoutTags: [
      { id: '1 photo', name: '1' },
      { id: '2 photos', name: '2' },
    ],
    getSelectedLayoutTagId: () => tagId.get(),
    setSelectedLayoutTagId: (id: string) => runInAction(() => tagId.set(id)),
    getSelectedLayoutAssetId: () => 'seven',
    getLayoutAssetsForSelectedTagForPage: () => (tagId.get() === '2 photos' ? [layout] : []),
  };
  renderInApp(
    <RootStoreProvider value={{ editorStore: { productFamily: null }, services: {} } as never}>
      <LayoutPickerBottomSheet slide={slide as never} page="left" />
    </RootStoreProvider>,
  );
  expect(screen.queryAllByTestId('LayoutThumbnail')).toHaveLength(0);
  fireEvent.click(screen.getByRole('radio', { name: '2' }));
  expect(screen.getAllByTestId('LayoutThumbnail')).toHaveLength(1);
});
