import { longTouchPause, touchPause } from './touchPause';

let shield: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;
/** When the longest of the pauses ends, in milliseconds since the page was opened. */
let end = 0;

function hold(duration: number): void {
  const now = performance.now();
  end = Math.max(end, now + duration);
  clearTimeout(timer);
  timer = setTimeout(() => shield?.remove(), end - now);
}

/** A layer of the page itself, because sheets stand beside the app's own layers. */
function raise(duration: number): void {
  if (!shield) {
    shield = document.createElement('div');
    shield.dataset.testid = 'touch-shield';
    shield.style.cssText = 'position: fixed; inset: 0; z-index: 1';
    // Fingers that go on tapping as fast have still not seen what is new.
    shield.addEventListener('pointerdown', () => hold(touchPause));
    // A new screen's text field may have taken the focus already.
    shield.addEventListener('mousedown', (event) => event.preventDefault());
  }
  document.body.append(shield);
  hold(duration);
}

export const pauseTouch = (): void => raise(touchPause);

export const pauseTouchLonger = (): void => raise(longTouchPause);
