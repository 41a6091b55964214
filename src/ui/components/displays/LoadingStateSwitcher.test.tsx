/*
 * Renders the switcher around a plain text and checks, for each loading state, which layer appears
 * and whether the content is there and can be reached. Further tests cover what the try-again
 * button hands back, which texts win, and how long touch is held. Layers are recognised by their
 * default English titles, or by a test ID where they have no text.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '../../../../tests/renderInApp';
import { LoadingStateSwitcher, type LoadingStateSwitcherProps } from './LoadingStateSwitcher';

const show = (props: LoadingStateSwitcherProps) =>
  renderInApp(
    <LoadingStateSwitcher {...props}>
      <Text>content</Text>
    </LoadingStateSwitcher>,
  );
/**
 * Does nothing; for the failure states its mere presence decides whether a layer is shown.
 */
const tryAgainCallback = () => undefined;
const layers = { progress: 'FullScreenLoadingProgress', error: 'Error', noConnection: 'No Internet Connection' };

// The third column names the one expected layer, or null for none; the fourth tells whether the
// content is rendered. A failure without a callback shows the content instead of a message that
// offers no way on.
test.each<[string, LoadingStateSwitcherProps, keyof typeof layers | null, boolean]>([
  ['done', { loadingState: 'done', tryAgainCallback }, null, true],
  ['loading', { loadingState: 'loading' }, 'progress', false],
  ['loading over the content', { loadingState: 'loading', shouldRenderChildren: true }, 'progress', true],
  ['loading with the layer turned off', { loadingState: 'loading', renderProgress: null }, null, true],
  ['a failure', { loadingState: 'error', tryAgainCallback }, 'error', false],
  ['a failure without a way to try again', { loadingState: 'error' }, null, true],
  [
    'no connection over the content',
    { loadingState: 'noConnection', tryAgainCallback, shouldRenderChildren: true },
    'noConnection',
    true,
  ],
  ['no connection without a way to try again', { loadingState: 'noConnection' }, null, true],
])('%s', (_name, props, layer, hasContent) => {
  show(props);
  expect(Boolean(screen.queryByText('content'))).toBe(hasContent);
  // The spinner's layer has no words and is found by its test ID, the other two by their title.
  // All three are looked up each time, so a second layer showing by mistake fails the test too.
  const shown = Object.entries(layers).filter(([, words]) => screen.queryByText(words) ?? screen.queryByTestId(words));
  expect(shown.map(([name]) => name)).toEqual(layer ? [layer] : []);
});

// The state is called `noConnection`, but the reason handed back is `noInternet`; callers compare
// with the latter.
test.each([
  ['error', 'error'],
  ['noConnection', 'noInternet'],
] as const)('after "%s" the button hands back the reason "%s" and the error', (loadingState, reason) => {
  const tryAgain = vi.fn();
  const error = new Error('from the screen');
  show({ loadingState, tryAgainCallback: tryAgain, error });
  fireEvent.click(screen.getByRole('button', { name: 'Try Again' }));
  // Exactly these two arguments: the press event must not slip in, and the error comes back as the
  // same value.
  expect(tryAgain).toHaveBeenCalledExactlyOnceWith(reason, error);
});

// A spinner blocks the content only when it is opaque. A failure blocks it even with
// `isProgressOpaque` false.
test.each([
  ['loading', false, true],
  ['loading', true, false],
  ['error', false, false],
] as const)(
  'below the layer of "%s" (opaque: %s) keys reach the content: %s',
  (loadingState, isOpaque, isReachable) => {
    show({ loadingState, tryAgainCallback, shouldRenderChildren: true, isProgressOpaque: isOpaque });
    // An `inert` ancestor takes its whole subtree out of reach of focus and clicks, so finding
    // none means that keys get through.
    expect(screen.getByText('content').closest('[inert]') === null).toBe(isReachable);
  },
);

// An empty title falls back to the default "Error", while the given message is shown as it is.
test('own texts replace those of a failure, empty ones do not', () => {
  show({ loadingState: 'error', tryAgainCallback, errorTitle: '', errorMessage: 'The cart is locked.' });
  expect(screen.getByText('Error')).toBeTruthy();
  expect(screen.getByText('The cart is locked.')).toBeTruthy();
});

test('a second tap on the button of a failure reaches neither it too early nor the screen below it', () => {
  // Not the clock: the tests before have held the touch, too.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  // The shield is in the tree only while touch is held, so its presence serves as the sign.
  const isTouchHeld = () => screen.queryByTestId('touch-shield') !== null;
  const { unmount } = show({ loadingState: 'error', tryAgainCallback });
  expect(isTouchHeld()).toBe(true);
  // Long enough for the hold that began on mounting to run out.
  vi.advanceTimersByTime(1000);
  expect(isTouchHeld()).toBe(false);
  // Leaving starts a second hold, which protects whatever lies below the message that has just
  // gone.
  unmount();
  expect(isTouchHeld()).toBe(true);
  vi.useRealTimers();
});
