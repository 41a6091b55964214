import { Tabs } from 'expo-router';

export default function EditorTabs() {
  return <Tabs screenOptions={{ headerShown: false, tabBarStyle: { display: 'none' } }} />;
}
