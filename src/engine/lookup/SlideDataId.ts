import { ObjectUtil } from '@/engine/base/ObjectUtil';
import type { PresentationModel } from '@/engine/model/document/PresentationModel';
import type { SlideData } from '@/engine/model/document/SlideData';

interface RepairOptions {
  /** Fails at the first duplicate: a page must not be printed in place of another. */
  forRendering?: boolean;
  forceRepair?: boolean;
}

/** The ids of slides. */
export class SlideDataId {
  static generateId(): string {
    return ObjectUtil.generateId();
  }

  static assignNewSlideId(slide: SlideData): { oldId: string; newId: string } {
    const oldId = slide.id;
    slide.id = SlideDataId.generateId();
    return { oldId, newId: slide.id };
  }

  /** The presentation's selection follows its slide. */
  static regenerateIds(presentation: PresentationModel, slides: Iterable<SlideData>): void {
    const { selectedSlideId } = presentation;
    for (const slide of slides) {
      const { oldId, newId } = SlideDataId.assignNewSlideId(slide);
      if (oldId === selectedSlideId) presentation.selectedSlideId = newId;
    }
  }

  /** The first slide with an id keeps it; every later one counts as its duplicate. */
  static checkAndRepairDuplicatedSlideIds(
    presentation: PresentationModel,
    { forRendering = false, forceRepair = false }: RepairOptions,
  ): { logs: string[]; duplicatedSlideIdx: number[] } {
    const known = new Set<string>();
    const logs: string[] = [];
    const duplicatedSlideIdx: number[] = [];
    presentation.slides.forEach((slide, i) => {
      if (known.has(slide.id)) {
        if (forRendering) throw new Error('found duplicated slides ids');
        if (forceRepair) {
          const { oldId, newId } = SlideDataId.assignNewSlideId(slide);
          logs.push(
            `changed id of duplicated slide, slideIdx: ${i}, id (from -> to): \n\t\t\t\t\t\t${oldId} -> ${newId}`,
          );
        } else {
          logs.push(`duplicated slideId, slideIdx: ${i}`);
        }
        duplicatedSlideIdx.push(i);
      }
      known.add(slide.id);
    });
    return { logs, duplicatedSlideIdx };
  }
}
