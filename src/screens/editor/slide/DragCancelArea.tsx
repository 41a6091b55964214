import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { Pressable } from 'react-native';
import { useStores } from '@/stores/useStores';

/** Around slides: a tap that no slot has taken puts a dragged photo back. It fills its parent. */
export const DragCancelArea = observer(function DragCancelArea({ children }: { children: ReactNode }) {
  const { drag } = useStores().editorStore;
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={drag.isOn ? () => drag.cancel() : undefined}
      style={{ flex: 1, cursor: 'auto' }}
    >
      {children}
    </Pressable>
  );
});
