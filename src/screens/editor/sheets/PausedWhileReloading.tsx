import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { useStores } from '@/stores/useStores';

/**
 * For the contents of sheets, which stand above the progress that covers the editor. What is changed while the project is
 * laid out anew would be taken back with its result.
 */
export const PausedWhileReloading = observer(function PausedWhileReloading({ children }: { children: ReactNode }) {
  const { reloadPresentationLoadingState } = useStores().editorStore.attributes;
  const isReloading = reloadPresentationLoadingState === LoadingState.LOADING;
  return (
    <View aria-busy={isReloading} style={{ pointerEvents: isReloading ? 'none' : 'auto' }}>
      {children}
    </View>
  );
});
