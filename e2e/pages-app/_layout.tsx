import { Slot } from 'expo-router';
import { AppProvider } from '@/screens/shell/AppProvider';

/** The app's stores and theme, and none of its screens. */
export default function Layout() {
  return (
    <AppProvider>
      <Slot />
    </AppProvider>
  );
}
