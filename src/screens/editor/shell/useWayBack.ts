import { useNavigation } from 'expo-router';
import { autorun } from 'mobx';
import { useEffect } from 'react';
import { askToLeave } from '@/editor/store/leaveProject';
import { useStores } from '@/stores/useStores';

const waysBack = ['GO_BACK', 'POP'];

/**
 * Whoever goes back out of the editor with photos that no project holds yet is asked first. A browser's own back button
 * can't be held up.
 */
export function useWayBack(): void {
  const { photoStore, smartStore } = useStores();
  const navigation = useNavigation();
  useEffect(() => {
    // What the app itself has chosen for a proposed project can be proposed again.
    const isChoosing = () =>
      photoStore.selection.selectedPhotoIds.length > 0 && !smartStore.autoCreation.isChoiceUntouched;
    // A swipe would have taken the screen away before the answer.
    const stopFollowing = autorun(() => navigation.setOptions({ gestureEnabled: !isChoosing() }));
    const stopListening = navigation.addListener('beforeRemove', (event) => {
      const { action } = event.data;
      if (!waysBack.includes(action.type) || !isChoosing()) return;
      event.preventDefault();
      void askToLeave(false).then((mayLeave) => mayLeave && navigation.dispatch(action));
    });
    return () => {
      stopFollowing();
      stopListening();
    };
  }, [navigation, photoStore, smartStore]);
}
