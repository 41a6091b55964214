import { Tabs } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { EditorMode } from '@/common/EditorMode';
import { useStores } from '@/stores/useStores';

/** The photos of the open project and its pages. A new project begins with the photos. */
export const EditorTabs = observer(function EditorTabs() {
  const isNew = useStores().editorStore.mode === EditorMode.NEW;
  const names = isNew ? ['photo-gallery', 'presentation'] : ['presentation', 'photo-gallery'];
  return (
    <Tabs initialRouteName={names[0]} screenOptions={{ headerShown: false, tabBarStyle: { display: 'none' } }}>
      {names.map((name) => (
        <Tabs.Screen key={name} name={name} />
      ))}
    </Tabs>
  );
});
