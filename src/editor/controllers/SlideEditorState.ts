import { makeAutoObservable } from 'mobx';
import type { PageSide } from '@/editor/kinds/PagePosition';
import { FocusedSurface, type FocusedSurfaceHost, getPagesPerSlide } from './FocusedSurface';

export interface SlideEditorStateHost extends FocusedSurfaceHost {
  readonly slideFocusedIndex: number;
  setSlideFocusedIndex(index: number, scroll?: boolean, animated?: boolean): void;
}

/** Which page of the book is edited on its own. The store's focused slide follows it. */
export class SlideEditorState {
  readonly focusedSurface: FocusedSurface;

  constructor(
    private readonly editorStore: SlideEditorStateHost,
    side: PageSide,
  ) {
    const index = this.getInitialFocusedPageIndex(editorStore.slideFocusedIndex, side);
    this.focusedSurface = new FocusedSurface(editorStore, index);
    makeAutoObservable<this, 'editorStore'>(this, { editorStore: false }, { autoBind: true });
  }

  getInitialFocusedPageIndex(slideIndex: number, side: PageSide): number {
    return slideIndex * getPagesPerSlide(this.editorStore) + (side === 'left' ? 0 : 1);
  }

  setFocusedSurfaceIndex(index: number): void {
    // The list would jump for nothing.
    if (index === this.focusedSurface.index) return;
    // An iPhone's pages can be pulled past both ends, and its list ends the app when asked for a slide that isn't there.
    if (!new FocusedSurface(this.editorStore, index).slide) return;
    this.focusedSurface.index = index;
    this.editorStore.setSlideFocusedIndex(this.focusedSurface.slideIndex, true, false);
  }
}
