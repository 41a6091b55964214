import { fireEvent, render } from '@testing-library/react';
import { useRef } from 'react';
import { Modal, Text, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { useSheetKeys } from './useSheetKeys';

function Sheet({ isOpen, dismiss }: { isOpen: boolean; dismiss: () => void }) {
  const firstStop = useRef<View>(null);
  useSheetKeys(isOpen, dismiss, firstStop);
  return <View ref={firstStop} />;
}

test('Escape closes the topmost of several sheets, then the next one', () => {
  const [lower, upper] = [vi.fn(), vi.fn()];
  const draw = (isUpperOpen: boolean) => (
    <>
      <Sheet isOpen dismiss={lower} />
      <Sheet isOpen={isUpperOpen} dismiss={upper} />
    </>
  );
  const { rerender } = render(draw(true));
  fireEvent.keyDown(document, { key: 'Escape' });
  expect([lower, upper].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);

  rerender(draw(false));
  fireEvent.keyDown(document, { key: 'Escape' });
  expect([lower, upper].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
});

test('Escape in a dialog over a sheet leaves the sheet open', () => {
  const [dismiss, closeDialog] = [vi.fn(), vi.fn()];
  const { getByText } = render(
    <>
      <Sheet isOpen dismiss={dismiss} />
      <Modal visible transparent onRequestClose={closeDialog}>
        <Text>Today</Text>
      </Modal>
    </>,
  );
  fireEvent.keyDown(getByText('Today'), { key: 'Escape' });
  fireEvent.keyUp(getByText('Today'), { key: 'Escape' });
  expect([dismiss, closeDialog].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});
