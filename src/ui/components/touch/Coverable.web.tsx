import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { CoverableProps } from './Coverable';

/** While another layer covers the content, the keyboard and screen readers pass it over. */
export function Coverable({ isCovered, children }: CoverableProps) {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    (view.current as unknown as HTMLElement).toggleAttribute('inert', isCovered);
  }, [isCovered]);
  return (
    <View ref={view} style={{ display: 'contents' }}>
      {children}
    </View>
  );
}
