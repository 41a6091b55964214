/*
 * Small components hand the hook a first stop, and the tests then read which element has the
 * focus, which attributes the sheet got or how often `dismiss` was called. The hook takes the
 * first stop's grandparent for the sheet, so components whose sheet matters put two views around
 * it. Opening and closing is a rerender with another `isOpen`. Tests whose result depends on the
 * device set `hasMouse` themselves.
 */
import { fireEvent, render } from '@testing-library/react';
import { useRef } from 'react';
import { Modal, Text, TextInput, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { useSheetKeys } from './useSheetKeys';

/**
 * Vitest moves `vi.mock` above the imports, so the mock that its factory returns has to be hoisted
 * as well.
 */
const hasMouse = vi.hoisted(() => vi.fn(() => true));
vi.mock('@/ui/components/touch/hasMouse', () => ({ hasMouse }));

function Sheet({ isOpen, dismiss }: { isOpen: boolean; dismiss: () => void }) {
  const firstStop = useRef<View>(null);
  useSheetKeys(isOpen, dismiss, firstStop, false);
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
  // The document is no element, so no dialog can claim the key: only the order of opening decides,
  // and the upper sheet entered last.
  fireEvent.keyDown(document, { key: 'Escape' });
  expect([lower, upper].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);

  // The mock closes nothing, so this rerender has to take the upper sheet away before the next
  // Escape.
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
  // The nearest modal element around the text is the dialog, which doesn't contain the first stop,
  // so the hook leaves the key alone.
  fireEvent.keyDown(getByText('Today'), { key: 'Escape' });
  fireEvent.keyUp(getByText('Today'), { key: 'Escape' });
  expect([dismiss, closeDialog].map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

/**
 * The outer view is the sheet. The read-only field comes first to show that the search passes over
 * it and finds "Name".
 */
function Form({ isOpen }: { isOpen: boolean }) {
  const firstStop = useRef<View>(null);
  useSheetKeys(isOpen, vi.fn(), firstStop, false);
  return (
    <View>
      <View>
        <View ref={firstStop} tabIndex={0} aria-label="close" />
      </View>
      <TextInput readOnly aria-label="Date" />
      <TextInput aria-label="Name" />
    </View>
  );
}

test.each([
  { device: 'a laptop', isLaptop: true, place: 'the first field, ready for writing', focused: 'Name' },
  { device: 'a phone', isLaptop: false, place: 'the header, so that no keyboard covers the page', focused: 'close' },
])('on $device, the focus goes to $place', ({ isLaptop, focused }) => {
  hasMouse.mockReturnValue(isLaptop);
  render(<Form isOpen />);
  expect(document.activeElement?.getAttribute('aria-label')).toBe(focused);
});

test('whoever writes in a sheet before it stands goes on writing', () => {
  // With a mouse, the search for a field would end at "Name" anyway, and the test couldn't tell
  // whether the focus was left alone.
  hasMouse.mockReturnValue(false);
  const { rerender, getByLabelText } = render(<Form isOpen={false} />);
  getByLabelText('Name').focus();
  rerender(<Form isOpen />);
  expect(document.activeElement).toBe(getByLabelText('Name'));
  // On a phone its keyboard would come up again.
  rerender(<Form isOpen={false} />);
  // The focus was in the sheet when it opened, so no place on the page was noted: closing only
  // takes the focus away.
  expect(document.activeElement).toBe(document.body);
});

test.each([
  { page: 'waits', isPageInUse: false, modal: 'true' },
  { page: 'stays in use', isPageInUse: true, modal: null },
])('a sheet over a page that $page is a dialog with its title', ({ isPageInUse, modal }) => {
  function Sizes() {
    const firstStop = useRef<View>(null);
    useSheetKeys(true, vi.fn(), firstStop, isPageInUse);
    return (
      <View>
        <View>
          <Text role="heading">Sizes</Text>
          <View ref={firstStop} />
        </View>
      </View>
    );
  }
  // Finding the dialog by name also proves that it is labelled by its heading. Over a page in use
  // the attribute is absent, which reads as null.
  expect(
    render(<Sizes />)
      .getByRole('dialog', { name: 'Sizes' })
      .getAttribute('aria-modal'),
  ).toBe(modal);
});

test('what a sheet deletes takes no focus along, neither in the sheet nor on the page', () => {
  function Pages({ isOpen, hasSecond }: { isOpen: boolean; hasSecond: boolean }) {
    const firstStop = useRef<View>(null);
    useSheetKeys(isOpen, vi.fn(), firstStop, false);
    return (
      <>
        <View tabIndex={0} aria-label="page 1" />
        {hasSecond ? <View tabIndex={0} aria-label="page 2" /> : null}
        <View tabIndex={0} aria-label="page 3" />
        <View>
          <View>
            <View ref={firstStop} tabIndex={0} aria-label="close" />
          </View>
          {hasSecond ? <View tabIndex={0} aria-label="delete" /> : null}
        </View>
      </>
    );
  }
  const focused = () => document.activeElement?.getAttribute('aria-label');
  const { rerender, getByLabelText } = render(<Pages isOpen={false} hasSecond />);
  getByLabelText('page 2').focus();
  rerender(<Pages isOpen hasSecond />);
  getByLabelText('delete').focus();
  fireEvent.keyDown(getByLabelText('delete'), { key: 'Enter' });

  rerender(<Pages isOpen hasSecond={false} />);
  // Once the focused button is gone, a browser sends the next key to the body.
  fireEvent.keyDown(document.body, { key: 'Tab' });
  expect(focused()).toBe('close');
  // The focus came from "page 2", which no longer exists. Only what follows it in the document can
  // stand in, so "page 3" gets the focus and not "page 1".
  rerender(<Pages isOpen={false} hasSecond={false} />);
  expect(focused()).toBe('page 3');
});
