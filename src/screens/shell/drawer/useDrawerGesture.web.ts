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

/** Only what is in front can be reached: the drawer, or the screen that it covers. */
function giveWay(panel: HTMLElement, isOpen: boolean): (() => void) | undefined {
  const screen = panel.nextElementSibling?.firstElementChild;
  if (!(screen instanceof HTMLElement)) return undefined;
  panel.inert = !isOpen;
  screen.inert = isOpen;
  if (!isOpen) return undefined;

  const before = document.activeElement;
  panel.querySelector<HTMLElement>('a, button, [tabindex="0"]')?.focus({ preventScroll: true });
  return () => {
    screen.inert = false;
    if (before instanceof HTMLElement) before.focus({ preventScroll: true });
  };
}
