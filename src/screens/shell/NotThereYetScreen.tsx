import { useRouter } from 'expo-router';
import { ErrorScreenLayout } from '@/ui/components/displays/ErrorScreenLayout';

/** Stands where the menu leads to a part of the app that is still to be built. Its texts are for testers only. */
export function NotThereYetScreen() {
  const router = useRouter();
  return (
    <ErrorScreenLayout
      icon="icon_update"
      title="Not there yet"
      subtitle="This part of the app is still being built."
      backButtonTitle="Go to the products"
      onBackButtonPress={() => router.navigate('/')}
    />
  );
}
