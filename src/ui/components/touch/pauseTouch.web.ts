import { longTouchPause, touchPause } from './touchPause';

let shield: HTMLElement | undefined;
let timer: ReturnType<typeof setTimeout> | undefined;

/** A layer of the page itself, because sheets stand beside the app's own layers. */
function raise(duration: number): void {
  if (!shield) {
    shield = document.createElement('div');
    shield.dataset.testid = 'touch-shield';
    shield.style.cssText = 'position: fixed; inset: 0; z-index: 1';
  }
  const raised = shield;
  document.body.append(raised);
  clearTimeout(timer);
  timer = setTimeout(() => raised.remove(), duration);
}

export const pauseTouch = (): void => raise(touchPause);

export const pauseTouchLonger = (): void => raise(longTouchPause);
