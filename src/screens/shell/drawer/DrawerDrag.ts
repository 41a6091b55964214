import type { DrawerGestureOptions } from './drawerGesture';

/** How far from the screen's left edge a swipe may begin, and how far it goes before it counts. In pixels. */
const edge = 32;
const slop = 6;
/** From this speed on a flick decides, however far it went. In pixels a millisecond. */
const flick = 0.4;

interface Drag {
  readonly id: number;
  readonly startX: number;
  readonly startY: number;
  isActive: boolean;
  x: number;
  time: number;
  speed: number;
}

/**
 * Moves the drawer with the finger. It writes styles straight onto the two elements, so no component renders while
 * the finger moves, and gives the styles back at the end: the drawer then slides on from where it is.
 */
export class DrawerDrag {
  private readonly listening = new AbortController();
  private drag: Drag | null = null;
  private before: readonly (readonly [HTMLElement, string])[] = [];

  constructor(
    private readonly panel: HTMLElement,
    private readonly getOptions: () => DrawerGestureOptions,
  ) {
    const frame = panel.parentElement;
    const { signal } = this.listening;
    frame?.addEventListener('touchstart', this.start, { signal, passive: true });
    frame?.addEventListener('touchmove', this.move, { signal, passive: false });
    frame?.addEventListener('touchend', this.end, { signal });
    frame?.addEventListener('touchcancel', this.cancel, { signal });
  }

  detach(): void {
    this.listening.abort();
  }

  private get shade(): HTMLElement | null {
    return (this.panel.nextElementSibling?.lastElementChild ?? null) as HTMLElement | null;
  }

  private readonly start = ({ touches, timeStamp }: TouchEvent) => {
    const [touch] = touches;
    if (!touch || touches.length > 1) {
      this.cancel();
      return;
    }
    const { isOpen, canOpen } = this.getOptions();
    const left = this.panel.parentElement?.getBoundingClientRect().left ?? 0;
    const startX = touch.clientX - left;
    if (!isOpen && (!canOpen || startX > edge)) return;
    this.drag = {
      id: touch.identifier,
      startX: touch.clientX,
      startY: touch.clientY,
      isActive: false,
      x: touch.clientX,
      time: timeStamp,
      speed: 0,
    };
  };

  private readonly move = (event: TouchEvent) => {
    const { drag } = this;
    const touch = event.touches[0];
    if (!drag || !touch) return;
    if (!drag.isActive && !this.begin(drag, touch)) return;
    event.preventDefault();

    const elapsed = event.timeStamp - drag.time;
    if (elapsed > 0) drag.speed = (touch.clientX - drag.x) / elapsed;
    drag.x = touch.clientX;
    drag.time = event.timeStamp;
    const offset = this.getOffset(drag);
    this.panel.style.transform = `translateX(${offset}px)`;
    if (this.shade) this.shade.style.opacity = String(offset / this.panel.offsetWidth);
  };

  private begin(drag: Drag, touch: Touch): boolean {
    const [x, y] = [touch.clientX - drag.startX, touch.clientY - drag.startY];
    if (Math.max(Math.abs(x), Math.abs(y)) < slop) return false;
    const { isOpen } = this.getOptions();
    if (Math.abs(y) >= Math.abs(x) || (!isOpen && x < 0)) {
      this.drag = null;
      return false;
    }
    drag.isActive = true;
    // Whatever else follows this finger, like a carousel, lets go of it.
    touch.target.dispatchEvent(new PointerEvent('pointercancel', { bubbles: true, pointerType: 'touch' }));
    this.before = [this.panel, this.shade].flatMap((element) =>
      element ? [[element, element.style.cssText] as const] : [],
    );
    for (const [element] of this.before) element.style.transition = 'none';
    return true;
  }

  /** How much of the drawer shows. One that is open stays until the finger has reached its edge. */
  private getOffset({ startX, x }: Drag): number {
    const width = this.panel.offsetWidth;
    const left = this.panel.parentElement?.getBoundingClientRect().left ?? 0;
    const moved = this.getOptions().isOpen ? width + x - Math.min(startX, left + width) : x - startX;
    return Math.min(Math.max(moved, 0), width);
  }

  private readonly end = () => {
    const { drag } = this;
    if (!drag?.isActive) {
      this.drag = null;
      return;
    }
    const isHalfOpen = this.getOffset(drag) > this.panel.offsetWidth / 2;
    const isOpen = Math.abs(drag.speed) > flick ? drag.speed > 0 : isHalfOpen;
    this.cancel();
    if (isOpen !== this.getOptions().isOpen) this.getOptions().setOpen(isOpen);
  };

  private readonly cancel = () => {
    this.drag = null;
    for (const [element, style] of this.before) element.style.cssText = style;
    this.before = [];
  };
}
