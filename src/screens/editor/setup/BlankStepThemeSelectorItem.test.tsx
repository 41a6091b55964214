/*
 * Presses the Sahara card once while another value is selected and once while it is itself
 * selected, with plain spies in place of the stores.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { BlankStepThemeSelectorItem } from './BlankStepThemeSelectorItem';

test.each([
  ['another design lets the chosen photos go', 'sea', 1],
  ['the ticked one keeps them', 'sahara', 0],
])('%s', (_case, selectedValueId, count) => {
  const dispose = vi.fn<() => void>();
  const setSelectedValueForProject = vi.fn<() => void>();
  const stores = {
    photoStore: { selection: { dispose } },
    editorStore: { attributes: { setSelectedValueForProject } },
  };
  renderInApp(
    <RootStoreProvider value={stores as never}>
      <BlankStepThemeSelectorItem
        attributeId="theme"
        selectedValueId={selectedValueId}
        attributeValue={{ id: 'sahara', displayName: 'Sahara' } as never}
      />
    </RootStoreProvider>,
  );
  fireEvent.click(screen.getByRole('radio', { name: 'Sahara' }));
  // Both spies are counted together, because a change of design must do both things: drop the
  // photos and store the value. Pressing the ticked card must do neither.
  expect([dispose, setSelectedValueForProject].map(({ mock }) => mock.calls.length)).toEqual([count, count]);
});
