import { useEffect } from 'react';
import { whenIdle } from '@/common/whenIdle';
import { guardUnsavedWork } from '@/platform/unsavedWork';
import { useStores } from '@/stores/useStores';

/** For a project of which no copy is kept on the device: a reload would lose what has been changed since it was opened. */
export function useUnsavedWork(isUnkept: boolean): void {
  const { editorStore } = useStores();
  useEffect(() => {
    if (!isUnkept) return undefined;
    const describe = () => JSON.stringify(editorStore.presentation?.toServerJSON());
    let opened: string | undefined;
    whenIdle(() => (opened = describe()));
    return guardUnsavedWork(() => opened !== undefined && describe() !== opened);
  }, [editorStore, isUnkept]);
}
