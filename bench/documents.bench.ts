import { AFRect } from '@/engine/base/AFRect';
import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { createBook } from './support/createBook';
import { median, row } from './support/measure';

ClassRegistry.registerClassByName(AFRect, 'Rect');

const book = createBook();
const text = JSON.stringify(book);
const plainBook: unknown = JSON.parse(text);
const slide = book.slides.get(1)!;
const plainSlide: unknown = JSON.parse(JSON.stringify(slide));

row('Build the objects of a 100-page book', async () => ({
  figure: await median(() => BindUtil.initDeserializedObject(plainBook), 101),
  comparedWith: 'JSON.parse',
  reference: await median(() => JSON.parse(text), 101),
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
