import { Stack } from '@/ui/navigation/Stack';

export default function EditorLayout() {
  return <Stack screenOptions={{ headerShown: false }} />;
}
