/*
 * Renders the two screens that ask before something goes on, and checks what their answers set
 * off. For the validation screen it is the order of closing and submitting, and the statuses
 * passed along. For the closing of the editor it is the promise that the asker awaits, which must
 * settle even if no button is pressed.
 */
import { fireEvent, screen } from '@testing-library/react';
import { flow } from 'mobx';
import { beforeEach, expect, test, vi } from 'vitest';
import { NavigationPromises } from '@/platform/navigationPromises';
import { RootStoreProvider } from '@/stores/useStores';
import { openSheets } from '@/ui/components/sheets/openSheets';
import { router, useLocalSearchParams } from '../../../../tests/expo-router';
import { renderInApp } from '../../../../tests/renderInApp';
import { CloseEditorConfirmationScreen } from './CloseEditorConfirmationScreen';
import { ValidationScreen } from './ValidationScreen';

const steps: string[] = [];
// The list is emptied in place, since the mocks write to this same array.
beforeEach(() => {
  steps.length = 0;
  router.back.mockImplementation(() => steps.push('back'));
});

// The second row accepts two statuses, as very low quality includes low. The last has no reason
// and falls back to the low quality warning.
test.each<[string | undefined, string, string, string]>([
  ['emptyImageSlots', 'Empty Slots', 'Continue Anyway', 'emptyImageSlots'],
  ['veryLowQualityPhotos', 'Low Quality Photos', 'Continue Anyway', 'veryLowQualityPhotos,lowQualityPhotos'],
  ['lowQualityPhotos', 'Quality Warning', 'Continue', 'lowQualityPhotos'],
  [undefined, 'Quality Warning', 'Continue', 'lowQualityPhotos'],
])(
  'who goes on in spite of "%s" accepts that much, once the warning is gone',
  async (reason, title, goOn, accepted) => {
    useLocalSearchParams.mockReturnValue({ reason });
    const cancel = vi.fn<(task: () => void) => void>();
    // The submission never ends, so it is still running when the screen unmounts below.
    const submitOrder = flow(function* (statuses: readonly string[]) {
      steps.push(`submit ${statuses.join()}`);
      yield new Promise(() => undefined);
    });
    const stores = { editorStore: { addCancellableTask: cancel }, submitOrderStore: { submitOrder }, services: {} };
    const { unmount } = renderInApp(
      <RootStoreProvider value={stores as never}>
        <ValidationScreen />
      </RootStoreProvider>,
    );
    expect(screen.getByText(title)).toBeTruthy();
    fireEvent.click(screen.getByText(goOn));
    // Going back has only been requested here. The submission must wait for the popstate event
    // that follows, and then for one microtask.
    expect(steps).toEqual(['back']);
    window.dispatchEvent(new Event('popstate'));
    await Promise.resolve();
    expect(steps).toEqual(['back', `submit ${accepted}`]);
    unmount();
    // Registered once, although the screen may render more than once.
    expect(cancel).toHaveBeenCalledTimes(1);
  },
);

test.each([
  ['Leave', 'true'],
  ['Cancel', 'false'],
  [undefined, 'false'],
])(
  'whoever asks whether the editor may close gets an answer, though a sheet was in front: %s',
  async (button, answer) => {
    const question = NavigationPromises.createNavigationPromise('confirmEditorUnmount');
    const closeSheet = vi.fn<() => void>();
    // The sheet counts as open before the screen mounts, and must have been told to close once by
    // the time it leaves.
    openSheets.enter(closeSheet, true);
    const { unmount } = renderInApp(<CloseEditorConfirmationScreen />);
    openSheets.leave(closeSheet);
    expect(closeSheet).toHaveBeenCalledOnce();
    if (button) fireEvent.click(screen.getByText(button));
    // In the row without a button, unmounting alone has to answer the question with false. An
    // unanswered one would let the test time out.
    unmount();
    expect(String(await question)).toBe(answer);
  },
);
