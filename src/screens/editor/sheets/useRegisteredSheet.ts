import { type RefObject, useEffect, useRef } from 'react';
import type { BottomSheetRegisteredModals } from '@/screens/editor/slide/BottomSheetRegisteredModals';
import { useStores } from '@/stores/useStores';
import type { DataBottomSheetHandle } from '@/ui/components/sheets/DataBottomSheet';

/** The reference for a sheet that any part of the editor can open by its name while the caller is shown. */
export function useRegisteredSheet<Data>(
  name: BottomSheetRegisteredModals,
): RefObject<DataBottomSheetHandle<Data> | null> {
  const { editorStore } = useStores();
  const sheet = useRef<DataBottomSheetHandle<Data>>(null);
  useEffect(() => {
    editorStore.setBottomSheetRefByName(name, sheet);
    return () => {
      // The next screen may have taken the name already.
      if (editorStore.bottomSheetRefs.get(name) === sheet) editorStore.setBottomSheetRefByName(name, null);
    };
  }, [editorStore, name]);
  return sheet;
}
