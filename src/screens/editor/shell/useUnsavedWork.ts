import { useLayoutEffect } from 'react';
import { guardUnsavedWork } from '@/platform/unsavedWork';
import { useStores } from '@/stores/useStores';

/** For a project of which no copy is kept on the device: a reload would lose what has been changed since it was opened. */
export function useUnsavedWork(isUnkept: boolean): void {
  const { editorStore } = useStores();
  // Other effects may run only after the first touch.
  useLayoutEffect(
    () => (isUnkept ? guardUnsavedWork(() => JSON.stringify(editorStore.presentation?.toServerJSON())) : undefined),
    [editorStore, isUnkept],
  );
}
