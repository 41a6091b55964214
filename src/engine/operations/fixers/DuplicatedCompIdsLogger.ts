import type { SlideData } from '@/engine/model/document/SlideData';
import { BasePresentationLogger } from './BasePresentationLogger';

/** Reports components of slides that share an id: look-ups by id reach only one of them. */
export class DuplicatedCompIdsLogger extends BasePresentationLogger {
  log(): void {
    try {
      const firstSlideOf = new Map<string, number>();
      const report = this.appModels.presentation.slides
        .map((slide, slideIndex) => describeDuplicates(slide, slideIndex, firstSlideOf))
        .join('');
      if (report) this.logMessage(`logger: ${this.loggerString}\n${report}`);
    } catch (error) {
      this.logError(error);
    }
  }
}

/** Enters the slide's components into the map of the slides on which each id was met first. */
function describeDuplicates(slide: SlideData, slideIndex: number, firstSlideOf: Map<string, number>): string {
  const lines: string[] = [];
  for (const { id, type } of slide.components) {
    const originalIndex = firstSlideOf.get(id);
    if (originalIndex === undefined) firstSlideOf.set(id, slideIndex);
    else lines.push(`type: ${type}, id: ${id} - original comp is on slideIdx: ${originalIndex}\n`);
  }
  return lines.length > 0 ? `found duplicated comps on slideIdx: ${slideIndex}\n${lines.join('')}` : '';
}
