import { useLayoutEffect, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { CoverableProps } from './Coverable';
import { hasMouse } from './hasMouse';

const withoutBox: ViewStyle = { display: 'contents' };

/**
 * While another layer covers the content, the keyboard and screen readers pass it over. Afterwards they go on where
 * they were, at the button that led away, and not at the top. On a phone that could bring up a field's keyboard.
 */
export function Coverable({ isCovered, style = withoutBox, children }: CoverableProps) {
  const view = useRef<View>(null);
  const left = useRef<Element>(null);
  useLayoutEffect(() => {
    const content = view.current as unknown as HTMLElement;
    // Read first: what can't be reached loses the focus.
    const place = document.activeElement;
    content.toggleAttribute('inert', isCovered);
    if (isCovered) left.current = content.contains(place) ? place : null;
    if (isCovered || !(left.current instanceof HTMLElement) || !hasMouse()) return;
    const { current } = left;
    let frame = 0;
    // The stack shows a screen again only some frames later, and what can't be seen takes no focus.
    const goBack = (triesLeft: number) => {
      frame = requestAnimationFrame(() => {
        current.focus({ preventScroll: true });
        if (document.activeElement !== current && triesLeft > 0) goBack(triesLeft - 1);
      });
    };
    goBack(9);
    return () => cancelAnimationFrame(frame);
  }, [isCovered]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
