import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { FileData } from '@/engine/model/project/FileData';

/** Of 51 slides by default, as a book of 100 pages: each has 6 photos and 2 texts, 450 KB in all. */
export function createBook(slideCount = 51): PresentationModel {
  const book = new PresentationModel();
  for (let slideIndex = 0; slideIndex < slideCount; slideIndex += 1) {
    const slide = new SlideData();
    for (let photo = 0; photo < 6; photo += 1) {
      const slot = new ContentImageData();
      slot.fileData = new FileData(`${slideIndex}-${photo}`, 'userMedia');
      slide.components.push(slot);
    }
    slide.components.push(new VarnelLabelData(), new VarnelLabelData());
    book.slides.push(slide);
  }
  return book;
}
