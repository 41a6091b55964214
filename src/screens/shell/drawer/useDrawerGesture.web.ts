import { useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { DrawerDrag } from './DrawerDrag';
import type { UseDrawerGesture } from './drawerGesture';

/** In a browser the drawer only slides by itself: this lets the finger pull it, and keeps the keyboard out of what is covered. */
export const useDrawerGesture: UseDrawerGesture = (options) => {
  const content = useRef<View>(null);
  const current = useRef(options);
  useEffect(() => {
    current.current = options;
  });
  const { isOpen } = options;

  useEffect(() => {
    const panel = (content.current as unknown as HTMLElement | null)?.parentElement;
    if (!panel) return undefined;
    const drag = new DrawerDrag(panel, () => current.current);
    return () => drag.detach();
  }, []);

  useEffect(() => {
    const panel = (content.current as unknown as HTMLElement | null)?.parentElement;
    return panel ? giveWay(panel, isOpen) : undefined;
  }, [isOpen]);

  return content;
};

/** As long as the drawer slides. In milliseconds. */
const slideTime = 300;

/** Only what is in front can be reached: the drawer, or the screen that it covers. The focus goes with it. */
function giveWay(panel: HTMLElement, isOpen: boolean): (() => void) | undefined {
  const screen = panel.nextElementSibling?.firstElementChild;
  if (!(screen instanceof HTMLElement)) return undefined;
  panel.inert = !isOpen;
  panel.tabIndex = -1;
  panel.style.outline = 'none';
  if (!isOpen) return undefined;

  const before = document.activeElement;
  // Either step makes the browser go through the whole page, which the first picture of the slide can't wait for.
  const timer = setTimeout(() => {
    screen.inert = true;
    // Where nothing had the focus, as after a swipe on a fresh page, the browser would draw its frame round the link.
    focus(before === document.body ? panel : panel.querySelector('a, button, [tabindex="0"]'));
  }, slideTime);
  return () => {
    clearTimeout(timer);
    screen.inert = false;
    setTimeout(() => focus(before), slideTime);
  };
}

const focus = (element: Element | null) => (element as HTMLElement | null)?.focus?.({ preventScroll: true });
