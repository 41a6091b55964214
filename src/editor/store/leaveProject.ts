import { EditorMode } from '@/common/EditorMode';
import { NavigationPromises } from '@/platform/navigationPromises';
import { endOfTransition } from '@/platform/screenTransition';
import { endOfWayBack } from '@/platform/wayBack';
import type { EditorStoreDependencies } from './EditorStoreDependencies';

interface LeavingHost {
  readonly mode: EditorMode;
  readonly isEditorMounted: boolean;
  readonly closeScreens: (() => void) | null;
  readonly dependencies: Pick<EditorStoreDependencies, 'photoStore' | 'myProjectsStore'>;
}

export interface LeavingOptions {
  /** Also when nothing gets lost: for somebody who may not have meant to leave. */
  readonly isAlwaysAsked?: boolean;
  /** For what opens above the project, which stays open below unless its changes would be lost there. */
  readonly isCovered?: boolean;
}

/**
 * For whatever leads from the open project to another one. It is kept on the device and its screens close; what can't be
 * kept closes only if its customer agrees. Tells whether there is room now.
 */
export async function leaveProject(
  store: LeavingHost,
  { isAlwaysAsked = false, isCovered = false }: LeavingOptions,
): Promise<boolean> {
  if (!store.closeScreens) return true;
  const { photoStore, myProjectsStore } = store.dependencies;
  const isKept = await myProjectsStore.keepOpenProject();
  const isUnkept = isKept === false || store.mode === EditorMode.EDIT_FROM_CART;
  if (isCovered && !isUnkept) return true;
  const hasChosenPhotos = photoStore.selection.selectedPhotoIds.length > 0;
  const isLosing = isUnkept || hasChosenPhotos;
  const isAsked = isAlwaysAsked ? store.isEditorMounted : isLosing;
  if (isAsked && !(await askToLeave(isKept === true && !hasChosenPhotos))) return false;
  // The customer may have gone back meanwhile.
  if (!store.closeScreens) return true;
  const closing = NavigationPromises.createNavigationPromise('editorUnmount');
  store.closeScreens();
  await closing;
  return true;
}

/** Tells whether the customer lets go of what is open, knowing whether it is saved. */
export async function askToLeave(isSaved: boolean): Promise<boolean> {
  const mayLeave = await NavigationPromises.navigateWithPromise(
    'confirmEditorUnmount',
    isSaved ? '/editor/close-editor-confirmation' : '/editor/close-editor-confirmation?isLost=true',
  );
  // From the question back to the editor.
  await endOfWayBack();
  // An iPhone that closes both at once keeps what lay between them, such as the preview, on the screen for good.
  if (mayLeave) await endOfTransition();
  return mayLeave;
}
