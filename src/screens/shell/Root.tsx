import { StatusBar } from 'expo-status-bar';
import { useIsWithoutScreens } from '@/platform/screenlessStart';
import { AppProvider } from './AppProvider';
import { PhoneFrame } from './PhoneFrame';
import { RootNavigator } from './RootNavigator';

/** The system also starts the process for a silent message or a task of its own; nobody looks then. */
export function Root() {
  if (useIsWithoutScreens()) return null;
  return (
    <PhoneFrame>
      <AppProvider>
        <RootNavigator />
        <StatusBar style="dark" />
      </AppProvider>
    </PhoneFrame>
  );
}
