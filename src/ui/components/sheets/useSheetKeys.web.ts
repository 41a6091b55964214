import { useEffect, type RefObject } from 'react';
import type { View } from 'react-native';
import { hasMouse } from '@/ui/components/touch/hasMouse';
import { startAtTop } from '@/ui/components/touch/startAtTop';

/** The sheets that are open, the topmost last: only that one listens. */
const open: object[] = [];

/** Such as a date picker, which a field of the sheet has opened: it has keys of its own. */
function isInDialogAbove(target: EventTarget | null, sheet: Element | null): boolean {
  const dialog = target instanceof Element && target.closest('[aria-modal="true"]');
  return dialog ? !dialog.contains(sheet) : false;
}

/** Where somebody writes next who has a keyboard at hand. That of a phone would come up and cover the page. */
function findField(sheet: Element | null | undefined): HTMLElement | null | undefined {
  if (!hasMouse()) return null;
  return sheet?.querySelector<HTMLElement>('input:not([readonly]), textarea:not([readonly])');
}

const stops = 'input, textarea, a[href], [tabindex="0"]';

/** That place, then all that follow it: what a sheet belongs to can go with it, such as a page that is deleted. */
function findWayOn(place: Element | null): HTMLElement[] {
  if (!(place instanceof HTMLElement) || place === document.body) return [];
  const isBehind = (stop: Element) => place.compareDocumentPosition(stop) & Node.DOCUMENT_POSITION_FOLLOWING;
  return [place, ...[...document.querySelectorAll<HTMLElement>(stops)].filter(isBehind)];
}

let titles = 0;

/** Otherwise a screen reader doesn't say that a sheet has opened, and reads on into the page behind it. */
function showAsDialog(sheet: HTMLElement, isPageInUse: boolean): void {
  sheet.setAttribute('role', 'dialog');
  if (!isPageInUse) sheet.setAttribute('aria-modal', 'true');
  const title = sheet.querySelector('[role="heading"]');
  if (!title) return;
  title.id ||= `sheet-title-${++titles}`;
  sheet.setAttribute('aria-labelledby', title.id);
}

/**
 * The sheet stands at the end of the page: the keyboard's focus moves there when it opens, goes round in it and
 * returns to where it was when the sheet closes. Escape closes it. Where the page stays in use beside the sheet, the
 * focus may leave it, and stays wherever it went.
 */
export function useSheetKeys(
  isOpen: boolean,
  dismiss: () => void,
  firstStop: RefObject<View | null>,
  isPageInUse: boolean,
): void {
  useEffect(() => {
    if (!isOpen) return;
    const first = firstStop.current as unknown as HTMLElement | null;
    // The first stop stands in the header, and that in the sheet.
    const sheet = first?.parentElement?.parentElement;
    if (sheet) showAsDialog(sheet, isPageInUse);
    // Somebody may already write in a field of the sheet while that still moves.
    const isInUse = sheet?.contains(document.activeElement) ?? false;
    const wayOn = isInUse ? [] : findWayOn(document.activeElement);
    if (!isInUse) (findField(sheet) ?? first)?.focus();

    const place = {};
    open.push(place);
    let pressed: EventTarget | null = null;
    const press = (event: KeyboardEvent) => {
      // Such as the button that deletes what is selected: it goes with its own press, and the focus with it.
      const hasGone = event.target === document.body && pressed instanceof Element && !pressed.isConnected;
      pressed = event.target;
      if (open.at(-1) !== place || isInDialogAbove(event.target, first)) return;
      if (event.key === 'Escape') dismiss();
      if (event.key !== 'Tab') return;
      const last = [...(sheet?.querySelectorAll<HTMLElement>(stops) ?? [])].at(-1);
      const [end, other] = event.shiftKey ? [first, last] : [last, first];
      if (!hasGone && (isPageInUse || document.activeElement !== end)) return;
      event.preventDefault();
      other?.focus();
    };
    // On the way down: text fields keep their keys to themselves.
    document.addEventListener('keydown', press, true);
    return () => {
      document.removeEventListener('keydown', press, true);
      open.splice(open.indexOf(place), 1);
      const now = document.activeElement;
      // The focus of a sheet that has gone already is on the whole page.
      if (isPageInUse && now !== document.body && !sheet?.contains(now)) return;
      if (now instanceof HTMLElement) now.blur();
      wayOn.find((stop) => stop.isConnected)?.focus({ preventScroll: true });
      // Another screen may lie over that place by now.
      startAtTop();
    };
  }, [isOpen, dismiss, firstStop, isPageInUse]);
}
