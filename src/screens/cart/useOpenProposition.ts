import { EditorType } from '@/common/EditorType';
import { router } from '@/platform/router';
import type { ProjectProposition } from '@/stores/smart/ProjectProposition';
import { useStores } from '@/stores/useStores';

/** Makes a project of a proposition. A failure shows on the screen below. */
export function useOpenProposition() {
  const { editorStore } = useStores();
  return async (proposition: ProjectProposition) => {
    if (await editorStore.openProjectProposition(proposition, EditorType.YOL)) router.navigate('/editor/presentation');
  };
}
