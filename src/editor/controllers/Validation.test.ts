/*
 * Checks which validation statuses let a project through, and that a refusal opens the screen with
 * its reason and gives one haptic warning.
 */
import { expect, test, vi } from 'vitest';
import { haptics } from '@/platform/haptics';
import { router } from '../../../tests/expo-router';
import { Validation } from './Validation';

test('a project is refused for what the customer has not accepted yet', () => {
  const warn = vi.spyOn(haptics, 'warn');
  const validation = new Validation({ presentation: { validationStatus: 'lowQualityPhotos' } });
  // Accepting one status does not cover another, even one that sounds worse.
  expect(validation.validateProject(['veryLowQualityPhotos'])).toBe(false);
  expect(router.navigate.mock.calls).toEqual([['/editor/presentation/validation?reason=lowQualityPhotos']]);
  expect(warn).toHaveBeenCalledTimes(1);

  expect(validation.validateProject(['lowQualityPhotos'])).toBe(true);
  expect(new Validation({ presentation: { validationStatus: 'ok' } }).validateProject()).toBe(true);
  expect(new Validation({ presentation: null }).validateProject()).toBe(true);
  // Still the one call from the refusal above.
  expect(router.navigate).toHaveBeenCalledTimes(1);
});
