import { AFRect } from '@/engine/base/AFRect';
import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { FileData } from '@/engine/model/project/FileData';
import { median, row } from './support/measure';

ClassRegistry.registerClassByName(AFRect, 'Rect');

/** A book of 100 pages: 51 slides with 8 components each, 450 KB. */
function createBook(): PresentationModel {
  const book = new PresentationModel();
  for (let slideIndex = 0; slideIndex < 51; slideIndex += 1) {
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

const book = createBook();
const text = JSON.stringify(book);
const plainBook: unknown = JSON.parse(text);
const slide = book.slides.get(1)!;
const plainSlide: unknown = JSON.parse(JSON.stringify(slide));

row('Build the objects of a 100-page book', async () => ({
  figure: await median(() => BindUtil.initDeserializedObject(plainBook)),
  comparedWith: 'JSON.parse',
  reference: await median(() => JSON.parse(text)),
  limit: 3,
}));

row('Write a 100-page book', async () => ({
  figure: await median(() => JSON.stringify(book)),
  comparedWith: 'JSON.stringify of its plain form',
  reference: await median(() => JSON.stringify(plainBook)),
  limit: 5,
}));

row('Copy a slide', async () => ({
  figure: await median(() => BindUtil.cloneAFDataObject(slide), 201),
  comparedWith: 'structured copy',
  reference: await median(() => structuredClone(plainSlide), 201),
  limit: 6,
}));
