/*
 * Presses one card twice in a row and expects a single opening. The stores are small fakes with
 * little more than the card reads. The fake opening sets the loading state to LOADING at once, and
 * that is what the card checks on the second press.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { Variant, type VariantJson } from '@/common/offer/Variant';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { AutoCreationPropositionItem } from './AutoCreationPropositionItem';

const variant = new Variant({
  id: 1,
  descriptionFields: [],
  pricesList: [],
  price: { value: 10, currency: 'PLN' },
} as unknown as VariantJson);
const proposition = {
  id: '1',
  name: 'Your summer',
  product: { name: 'Photobook' },
  variant,
  photos: [],
  imageSlots: [],
};

test('a project that is pressed twice opens once, also while the one before it takes its time to close', async () => {
  // The second argument keeps leaveProject out of MobX, so it stays a plain function, while the
  // loading state is observable.
  const editorStore = observable(
    { openAutoCreationPropositionLoadingState: LoadingState.DONE as LoadingState, leaveProject: async () => true },
    { leaveProject: false },
  );
  // The change is wrapped in an action, as MobX expects for observable state.
  const open = vi.fn<() => void>(() =>
    runInAction(() => (editorStore.openAutoCreationPropositionLoadingState = LoadingState.LOADING)),
  );
  // Added afterwards, because the function itself needs the finished editorStore.
  Object.assign(editorStore, { openAutoCreationProposition: open });
  const services = { analytics: { logEvent: vi.fn<() => void>() } };
  const photoStore = { sync: { syncedPhotos: new Map() } };
  renderInApp(
    <RootStoreProvider value={{ editorStore, services, photoStore } as never}>
      <AutoCreationPropositionItem proposition={proposition as never} />
    </RootStoreProvider>,
  );
  const card = screen.getByRole('button');
  fireEvent.click(card);
  fireEvent.click(card);
  // Lets waiting promises run, so that an opening put off until after the clicks would be counted
  // as well.
  await act(async () => undefined);
  expect(open).toHaveBeenCalledOnce();
});
