import { BottomSheetModalProvider } from '@gorhom/bottom-sheet';
import type { ReactNode } from 'react';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { TouchShield } from '@/ui/components/touch/TouchShield';

/** What follows the finger and the keyboard of a phone. */
export const TouchProviders = ({ children }: { children: ReactNode }) => (
  <KeyboardProvider>
    <GestureHandlerRootView style={{ flex: 1 }}>
      <BottomSheetModalProvider>{children}</BottomSheetModalProvider>
      <TouchShield />
    </GestureHandlerRootView>
  </KeyboardProvider>
);
