import { useIsFocused } from 'expo-router';
import { type ReactNode, useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';

/** Screens below a transparent one stay on the page; neither the keyboard nor a screen reader may wander into them. */
export function ScreenInFront({ children }: { children: ReactNode }) {
  const isFocused = useIsFocused();
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    const element = view.current as unknown as HTMLElement | null;
    if (element) element.inert = !isFocused;
  }, [isFocused]);
  return (
    <View ref={view} style={{ flex: 1 }}>
      {children}
    </View>
  );
}
