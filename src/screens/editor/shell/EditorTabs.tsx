import { Tabs, useFocusEffect } from 'expo-router';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { EditorMode } from '@/common/EditorMode';
import { router } from '@/platform/router';
import { useStores } from '@/stores/useStores';
import { ScreenInFront } from '@/ui/navigation/ScreenInFront';

/** The photos of the open project and its pages. A new project begins with the photos. */
export const EditorTabs = observer(function EditorTabs() {
  const { editorStore } = useStores();
  const [names] = useState(() =>
    editorStore.mode === EditorMode.NEW ? ['photo-gallery', 'presentation'] : ['presentation', 'photo-gallery'],
  );
  // A reload forgets the project, and the browser's history the end of it. Whatever opens one comes here afterwards.
  const [isOpen] = useState(editorStore.isEditorMounted);
  // Forward may bring this screen back to the front while it still slides away.
  useFocusEffect(
    useCallback(() => {
      if (!isOpen) router.dismissTo('/');
    }, [isOpen]),
  );

  // The browser's Forward leads back to a project for whose successor something was chosen already.
  useEffect(() => editorStore.attributes.dropChoicesForNewProject(), [editorStore]);

  if (!isOpen) return null;
  return (
    <Tabs
      initialRouteName={names[0]}
      screenOptions={{ headerShown: false, tabBarStyle: { display: 'none' } }}
      screenLayout={({ children }) => <ScreenInFront>{children}</ScreenInFront>}
    >
      {names.map((name) => (
        <Tabs.Screen key={name} name={name} />
      ))}
    </Tabs>
  );
});
