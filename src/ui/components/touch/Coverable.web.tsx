import { useLayoutEffect, useRef } from 'react';
import { View, type ViewStyle } from 'react-native';
import type { CoverableProps } from './Coverable';
import { hasMouse } from './hasMouse';

const withoutBox: ViewStyle = { display: 'contents' };

/** Where the focus was last in the content of any `Coverable`: a sheet, which may have it now, lies elsewhere. */
let lastPlace: Element | null = null;

function keepPlace(event: object): void {
  const { target, currentTarget } = event as Record<'target' | 'currentTarget', Element>;
  // React hands over the events of sheets, too.
  if (currentTarget.contains(target)) lastPlace = target;
}

/** Whoever taps beside everything stands nowhere. A page in the background keeps its place. */
function losePlace(event: object): void {
  const { target, relatedTarget } = event as Record<'target' | 'relatedTarget', Element | null>;
  if (target === lastPlace && !relatedTarget && document.activeElement !== target) lastPlace = null;
}

/**
 * While another layer covers the content, the keyboard and screen readers pass it over. Afterwards they go on where
 * they were, at the button that led away, and not at the top. On a phone a text field would bring up its keyboard.
 */
export function Coverable({ isCovered, style = withoutBox, children }: CoverableProps) {
  const view = useRef<View>(null);
  const left = useRef<Element>(null);
  const hadRing = useRef(false);
  useLayoutEffect(() => {
    const content = view.current as unknown as HTMLElement;
    // Read first: what can't be reached loses the focus.
    if (isCovered) {
      left.current = content.contains(lastPlace) ? lastPlace : null;
      hadRing.current = document.activeElement?.matches(':focus-visible') ?? false;
    }
    content.toggleAttribute('inert', isCovered);
    const { current } = left;
    if (isCovered || !(current instanceof HTMLElement) || (current.matches(':read-write') && !hasMouse())) return;
    let frame = 0;
    // The stack shows a screen again only some frames later, and what can't be seen takes no focus.
    const goBack = (triesLeft: number) => {
      frame = requestAnimationFrame(() => {
        const { activeElement, body } = document;
        const isFree = activeElement === body || activeElement?.closest('[inert]');
        // After letters from a phone's own keyboard, the browser would show its ring around what was tapped before.
        const focusVisible = hadRing.current || hasMouse() ? undefined : false;
        // Somebody may have gone on elsewhere meanwhile, beside what was covered.
        if (isFree) current.focus({ preventScroll: true, focusVisible });
        if (document.activeElement !== current && triesLeft > 0) goBack(triesLeft - 1);
      });
    };
    goBack(9);
    return () => cancelAnimationFrame(frame);
  }, [isCovered]);
  return (
    <View ref={view} style={style} onFocus={keepPlace} onBlur={losePlace}>
      {children}
    </View>
  );
}
