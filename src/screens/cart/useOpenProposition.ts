/*
 * Returns a handler that awaits the sale check, then the opening of the project, and navigates to
 * the editor if both succeed.
 */
import { EditorType } from '@/common/EditorType';
import { router } from '@/platform/router';
import type { ProjectProposition } from '@/stores/smart/ProjectProposition';
import { useStores } from '@/stores/useStores';

/** Makes a project of a proposition. A failure shows on the screen below. */
export function useOpenProposition() {
  const { editorStore, smartStore } = useStores();
  return async (proposition: ProjectProposition) => {
    // The check reports into the same loading state whose errors the cart screen shows.
    const isSold = await smartStore.crossSelling.checkIsSold(proposition, (state) =>
      editorStore.setOpenProjectPropositionLoadingState(state),
    );
    if (!isSold) return;
    if (await editorStore.openProjectProposition(proposition, EditorType.YOL)) router.navigate('/editor/presentation');
  };
}
