/*
 * Checks that the progress over a photo starts out invisible even when the animations are set to
 * reduced motion.
 */
import { screen } from '@testing-library/react';
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';
import { expect, test } from 'vitest';
import { renderInApp } from '../../../tests/renderInApp';
import { PhotoProgress } from './PhotoProgress';

test('also where less motion is wanted, the wheel over a photo doesn’t flash up at once', () => {
  renderInApp(<ReducedMotionConfig mode={ReduceMotion.Always} />);
  renderInApp(<PhotoProgress />);
  // Queries by role leave out invisible elements unless hidden is set, and the wheel is expected
  // to be one.
  const wheel = screen.getByRole('progressbar', { hidden: true });
  expect(getComputedStyle(wheel).visibility).toBe('hidden');
});
