import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { LoadingState } from '@/common/LoadingState';
import { usePresentationLoadingState } from '@/screens/editor/shell/usePresentationLoadingState';

/**
 * For the contents of sheets, which stand above the progress that covers the editor. What is changed while the pages are
 * laid out anew would be taken back, and what is changed while they are sent would not be ordered.
 */
export const PausedWhileLoading = observer(function PausedWhileLoading({ children }: { children: ReactNode }) {
  const isLoading = usePresentationLoadingState() === LoadingState.LOADING;
  return (
    <View aria-busy={isLoading} style={{ pointerEvents: isLoading ? 'none' : 'auto' }}>
      {children}
    </View>
  );
});
