/*
 * Checks a tutorial of one step, which has no carousel and whose button closes from the start.
 */
import { fireEvent, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, test, vi } from 'vitest';
import { renderInApp } from '../../../../tests/renderInApp';
import { Tutorial } from './Tutorial';

test('a single step closes at once, also by Escape, and says whether it may come again', () => {
  // Only records the calls. As `visible` stays true, the tutorial stays open after each of them,
  // and one rendering is enough for three closings.
  const onComplete = vi.fn();
  renderInApp(
    <Tutorial
      steps={['Hold a photo']}
      visible
      showDoNotShowAgainCheckbox
      onComplete={onComplete}
      renderSlide={(step) => <Text>{step}</Text>}
    />,
  );
  expect(screen.getByText('Hold a photo')).toBeTruthy();
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  fireEvent.click(screen.getByRole('checkbox'));
  fireEvent.click(screen.getByRole('button', { name: 'Close' }));
  // Leads to the modal's `onRequestClose`, not to the button, yet has to hand over the same tick.
  fireEvent.keyUp(document, { key: 'Escape' });
  expect(onComplete.mock.calls).toEqual([[false], [true], [true]]);
});
