/*
 * Runs one and the same check on three controls of the set-up: a theme card, a month in the list
 * and the field that opens that list. Each is pressed while a project is being created, when
 * nothing may happen, and again afterwards, when one thing must.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { LoadingState } from '@/common/LoadingState';
import { RootStoreProvider } from '@/stores/useStores';
import { router } from '../../../../tests/expo-router';
import { renderInApp } from '../../../../tests/renderInApp';
import { BlankStepStartingMonthSelector } from './BlankStepStartingMonthSelector';
import { BlankStepThemeSelectorItem } from './BlankStepThemeSelectorItem';
import { MonthSelectorItem } from './MonthSelectorItem';

// A chosen month leads back a moment later.
vi.useFakeTimers();

const march = { id: 'march', displayName: 'March' };
/**
 * The selected id differs from March on purpose, as a card that is already ticked ignores the
 * press.
 */
const value = { attributeId: 'month', selectedValueId: 'january', attributeValue: march as never };
const component = { attributeId: 'month', props: {} } as never;

test.each([
  { kind: 'card', name: 'March', choice: <BlankStepThemeSelectorItem {...value} /> },
  { kind: 'month', name: 'March', choice: <MonthSelectorItem {...value} /> },
  {
    kind: 'field',
    name: 'Select starting month',
    choice: <BlankStepStartingMonthSelector headerTitle="" templatedComponent={component} />,
  },
])('a $kind can be pressed, but not while the project is being created without it', ({ name, choice }) => {
  // One spy stands for both outcomes: the card and the month store a value, the field pushes a
  // route.
  const choose = vi.fn<() => void>();
  router.push.mockImplementation(choose);
  const attributes = { setSelectedValueForProject: choose, findSelectedAttributeValue: () => march };
  const press = (createNewProjectLoadingState: LoadingState) => {
    // The field reads the services through its hook for missing values. An empty object is enough,
    // because its month is found.
    const stores = {
      photoStore: { selection: { dispose: () => undefined } },
      editorStore: { attributes, createNewProjectLoadingState },
      services: {},
    };
    const { unmount } = renderInApp(<RootStoreProvider value={stores as never}>{choice}</RootStoreProvider>);
    fireEvent.click(screen.getByLabelText(name, { selector: '[role]' }));
    // Without this the second press would find two controls of the same name.
    unmount();
  };
  press(LoadingState.LOADING);
  expect(choose).not.toHaveBeenCalled();
  press(LoadingState.DONE);
  expect(choose).toHaveBeenCalledOnce();
});
