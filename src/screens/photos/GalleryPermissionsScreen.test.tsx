import { fireEvent, screen } from '@testing-library/react';
import { Platform } from 'react-native';
import { expect, test, vi } from 'vitest';
import { Utilities } from '@/common/Utilities';
import { tellEndOfTransition } from '@/platform/screenTransition';
import { RootStoreProvider } from '@/stores/useStores';
import { router } from '../../../tests/expo-router';
import { renderInApp } from '../../../tests/renderInApp';
import { GalleryPermissionsScreen } from './GalleryPermissionsScreen';

test("an iPhone's picker of photos comes up once the screen that leads to it is gone", async () => {
  vi.spyOn(Platform, 'OS', 'get').mockReturnValue('ios');
  const steps: string[] = [];
  router.back.mockImplementation(() => steps.push('close'));
  const permissions = {
    isAnyAccessGranted: true,
    isLimitedAccessGranted: true,
    openPermissionsPicker: async () => steps.push('pick'),
  };
  renderInApp(
    <RootStoreProvider value={{ photoStore: { permissions }, services: {} } as never}>
      <GalleryPermissionsScreen />
    </RootStoreProvider>,
  );
  fireEvent.click(screen.getByText('Select Photos'));
  await Utilities.sleep(0);
  expect(steps).toEqual(['close']);
  tellEndOfTransition();
  await vi.waitFor(() => expect(steps).toEqual(['close', 'pick']));
});
