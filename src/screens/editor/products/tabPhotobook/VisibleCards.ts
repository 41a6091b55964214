import { makeAutoObservable, observableRef } from 'mobx';

interface CardColumn {
  /** In points, above the first card. */
  readonly padding: number;
  /** In points, from the top of one card to the top of the next. */
  readonly interval: number;
}

/** Which cards of a column are in sight. All of them are equally high. */
export class VisibleCards {
  /** Both cards are in sight themselves. */
  range = { first: 0, last: 0 };
  /** In a person's hand. */
  heldId: string | null = null;

  constructor(private readonly column: CardColumn) {
    makeAutoObservable<this, 'column'>(this, { column: false, range: observableRef }, { autoBind: true });
  }

  /** Tells whether other cards have come into sight. */
  scroll(offset: number, height: number): boolean {
    const { padding, interval } = this.column;
    const first = Math.max(Math.floor((offset - padding) / interval), 0);
    const last = Math.max(Math.ceil((offset + height - padding) / interval) - 1, first);
    if (first === this.range.first && last === this.range.last) return false;
    this.range = { first, last };
    return true;
  }

  setHeld(id: string | null): void {
    this.heldId = id;
  }

  /** Whether a card must be drawn: when it is less than a screen away, or in a hand that scrolls. */
  isNear(index: number, id: string): boolean {
    const { first, last } = this.range;
    const screen = last - first + 1;
    return id === this.heldId || (index >= first - screen && index <= last + screen);
  }

  /** The card that a person looks at among those from `start` up to `end`, or 0 when none of them is in sight. */
  getWatchedIndex(start: number, end: number): number {
    const first = Math.max(this.range.first, start);
    const last = Math.min(this.range.last, end - 1);
    if (last < first) return 0;
    return last - first < 2 ? last : last - 1;
  }
}
