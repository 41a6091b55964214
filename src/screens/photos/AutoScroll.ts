export interface DragEvent {
  readonly x: number;
  readonly y: number;
}

type Handler<Event> = (event: Event) => void;

interface ScrollableGrid {
  scrollTo(target: { y: number; animated: boolean }): void;
}

/** Height of the zones at the grid's top and bottom edge. */
const edge = 50;
/** Per step, with the finger at the edge itself; beyond it more. */
const fullSpeed = 25;
/** In milliseconds, as the next one. */
const stepTime = 5;
const timeBetweenUpdates = 50;

/** Scrolls the grid while a drag nears its top or bottom edge, faster the nearer it comes. */
export class AutoScroll {
  grid: ScrollableGrid | null = null;
  /** As last reported by the grid. */
  offset = 0;
  /** Of the visible part. */
  height = 0;
  contentHeight = 0;

  private direction = 0;
  private speed = fullSpeed;
  private timer: ReturnType<typeof setInterval> | undefined;
  private updateTimer: ReturnType<typeof setTimeout> | undefined;
  private isUpdateWaiting = false;

  /** One movement of the drag. */
  follow<Event extends DragEvent>(event: Event, onSelection: Handler<Event>): void {
    const distanceToBottom = this.height - event.y;
    if (event.y < edge && this.offset > 0) {
      this.speed = (fullSpeed * (edge - event.y)) / edge;
      this.start(-1, () => onSelection(event));
    } else if (distanceToBottom < edge && this.offset < this.contentHeight - this.height) {
      this.speed = (fullSpeed * (edge - distanceToBottom)) / edge;
      this.start(1, () => onSelection(event));
    } else {
      this.stop();
      onSelection(event);
    }
  }

  stop(): void {
    clearInterval(this.timer);
    clearTimeout(this.updateTimer);
    this.updateTimer = undefined;
    this.isUpdateWaiting = false;
    this.direction = 0;
  }

  private start(direction: number, update: () => void): void {
    if (direction === this.direction) return;
    this.stop();
    this.direction = direction;
    this.timer = setInterval(() => {
      if (!this.grid) return;
      this.grid.scrollTo({ y: this.offset + this.direction * this.speed, animated: false });
      this.throttle(update);
    }, stepTime);
  }

  /** The first of several calls runs at once, the last one at the end of the time. */
  private throttle(update: () => void): void {
    if (this.updateTimer !== undefined) {
      this.isUpdateWaiting = true;
      return;
    }
    update();
    this.updateTimer = setTimeout(() => {
      this.updateTimer = undefined;
      if (!this.isUpdateWaiting) return;
      this.isUpdateWaiting = false;
      this.throttle(update);
    }, timeBetweenUpdates);
  }
}
