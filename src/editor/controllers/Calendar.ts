import { Reaction } from 'mobx';
import type { EditorType } from '@/common/EditorType';
import type { YolEditorBridge } from '@/editor/bridge/YolEditorBridge';
import type { CalendarCalculatedData } from '@/editor/kinds/CalendarCalculatedData';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import type { Slide } from '@/editor/presentation/Slide';
import type { ProductFamily } from '@/editor/project/ProductFamily';
import { getSegments, type SegmentsSource } from '@/editor/util/getSegments';

export interface CalendarHost extends SegmentsSource {
  readonly productFamily: Pick<ProductFamily, 'productType' | 'toServerJSON'> | null;
  getEditorBridge(options: {
    readonly editorType: EditorType;
  }): Pick<YolEditorBridge, 'calculateCalendarElementsForSlide'>;
}

/** Has the engine lay out the months of a calendar. */
export class Calendar {
  private segments: EditorSegments | null = null;

  constructor(private readonly editorStore: CalendarHost) {}

  /** The calendar is the component that the slide shows. */
  calculateCalendarElementsForSlide(
    calendar: { readonly id: string },
    slide: Pick<Slide, 'index' | 'workspace'>,
    editorType: EditorType,
  ): CalendarCalculatedData {
    const { productFamily } = this.editorStore;
    const segments = this.getSegments();
    const page = productFamily && slide.workspace?.getWorkspacePageBySlideIndex(slide.index, productFamily.productType);
    return this.editorStore
      .getEditorBridge({ editorType })
      .calculateCalendarElementsForSlide(
        segments,
        slide.index,
        page?.widthInPx ?? 0,
        page?.heightInPx ?? 0,
        calendar.id,
      );
  }

  /** All pages of a calendar ask one after the other, so the documents are written once and kept until a change. */
  private getSegments(): EditorSegments {
    if (this.segments) return this.segments;
    let segments!: EditorSegments;
    const follower = new Reaction('Calendar documents', () => {
      this.segments = null;
      follower.dispose();
    });
    follower.track(() => (segments = getSegments(this.editorStore)));
    this.segments = segments;
    return segments;
  }
}
