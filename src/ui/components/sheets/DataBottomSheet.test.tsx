/*
 * Runs the sheet through its ref handle, as a screen would, and checks what it renders and what it
 * tells the back button hook. That hook is replaced by a mock, so its last arguments show the
 * sheet's state.
 */
import { act, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '../../../../tests/renderInApp';
import { DataBottomSheet, type DataBottomSheetHandle } from './DataBottomSheet';

/**
 * `vi.mock` is moved above the imports, so the mock it returns has to be hoisted too.
 */
const useBlockHardwareBack = vi.hoisted(() => vi.fn<(callback: () => void, isBlocked: boolean) => void>());
vi.mock('@/ui/navigation/useBlockHardwareBack', () => ({ useBlockHardwareBack }));

type Photo = { name: string } | null;

test('the sheet shows the data of its last opening; null counts as data, no data as none', async () => {
  const sheet = createRef<DataBottomSheetHandle<Photo>>();
  renderInApp(
    <DataBottomSheet<Photo>
      ref={sheet}
      title={(photo) => `Title of ${photo?.name ?? 'nothing'}`}
      renderContent={(photo) => <Text>Content of {photo?.name ?? 'nothing'}</Text>}
    />,
  );
  // The body is rendered in a transition after its first effect, so a frame is awaited before
  // looking.
  const open = (press: () => void) =>
    act(async () => {
      press();
      await new Promise(requestAnimationFrame);
    });

  // Without data the title function isn't called, and the heading stays empty.
  await open(() => sheet.current?.present());
  expect(screen.getByRole('heading', { hidden: true }).textContent).toBe('');
  expect(screen.queryByText(/Content of/)).toBeNull();

  await open(() => sheet.current?.presentWithData(null));
  expect(screen.getByText('Title of nothing')).toBeTruthy();
  expect(screen.getByText('Content of nothing')).toBeTruthy();

  await open(() => sheet.current?.presentWithData({ name: 'beach' }));
  expect(screen.getByText('Title of beach')).toBeTruthy();
  expect(screen.getByText('Content of beach')).toBeTruthy();
});

test('the back button belongs to the sheet from the first moment of its way up', () => {
  const sheet = createRef<DataBottomSheetHandle<Photo>>();
  renderInApp(<DataBottomSheet<Photo> ref={sheet} title="Options" />);
  const isBlocked = () => useBlockHardwareBack.mock.lastCall?.[1];
  expect(isBlocked()).toBe(false);
  // No frame is awaited: the sheet marks itself as presented in the same call, before any movement
  // is reported.
  act(() => sheet.current?.presentWithData(null));
  expect(isBlocked()).toBe(true);
});
