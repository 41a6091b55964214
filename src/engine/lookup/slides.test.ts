import { expect, test } from 'vitest';
import { BarcodeData } from '@/engine/model/document/BarcodeData';
import { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import type { CompData } from '@/engine/model/document/CompData';
import { LogoData } from '@/engine/model/document/LogoData';
import { PresentationModel } from '@/engine/model/document/PresentationModel';
import { SlideData } from '@/engine/model/document/SlideData';
import type { EditorSegments } from '@/engine/model/EditorSegments';
import { GlobalComponentUtil } from './GlobalComponentUtil';
import { SlideDataId } from './SlideDataId';

function presentationOf(...ids: string[]): PresentationModel {
  const presentation = new PresentationModel();
  for (const id of ids) presentation.slides.push(Object.assign(new SlideData(), { id }));
  return presentation;
}

test('the first slide with an id keeps it, later ones are its duplicates', () => {
  const presentation = presentationOf('A', 'B', 'A', 'A');
  expect(SlideDataId.checkAndRepairDuplicatedSlideIds(presentation, {})).toEqual({
    logs: ['duplicated slideId, slideIdx: 2', 'duplicated slideId, slideIdx: 3'],
    duplicatedSlideIdx: [2, 3],
  });
  expect(() => SlideDataId.checkAndRepairDuplicatedSlideIds(presentation, { forRendering: true })).toThrow(
    'found duplicated slides ids',
  );

  const { logs } = SlideDataId.checkAndRepairDuplicatedSlideIds(presentation, { forceRepair: true });
  const ids = presentation.slides.pluck('id');
  expect(ids.slice(0, 2)).toEqual(['A', 'B']);
  expect(new Set(ids).size).toBe(4);
  expect(logs[0]).toBe(`changed id of duplicated slide, slideIdx: 2, id (from -> to): \n\t\t\t\t\t\tA -> ${ids[2]}`);
});

test('the selection follows a slide to its new id', () => {
  const presentation = presentationOf('A', 'B');
  presentation.selectedSlideId = 'B';
  SlideDataId.regenerateIds(presentation, [presentation.slides.get(0)!]);
  expect(presentation.selectedSlideId).toBe('B');
  SlideDataId.regenerateIds(presentation, presentation.slides);
  expect(presentation.getSelectedSlideIdx()).toBe(1);
});

const calendar = (hideOnFirstPage: boolean, hideOnLastPage: boolean) =>
  Object.assign(new CalendarCompData(), { hideOnFirstPage, hideOnLastPage });
const barcode = (mode: BarcodeData['mode']) => Object.assign(new BarcodeData(), { mode });

test.each<[string, CompData, string, string]>([
  ['a calendar without the first page', calendar(true, false), 'ABC', 'BC'],
  ['a calendar without the last page', calendar(false, true), 'ABC', 'AB'],
  ['a calendar of one slide', calendar(true, false), 'A', 'A'],
  ['a calendar of one slide without the last page', calendar(true, true), 'A', ''],
  ['a barcode', barcode('normalMode'), 'ABC', 'ABC'],
  ['a barcode of the last page', barcode('lastPageMode'), 'ABC', 'C'],
  ['a logo', new LogoData(), 'ABC', 'ABC'],
  ['a logo of the last page', Object.assign(new LogoData(), { mode: 'lastPageMode' }), 'ABC', 'C'],
])('%s is drawn on its slides', (_rule, comp, slides, shownOn) => {
  const segments = { presentation: presentationOf(...slides.split('')) } as EditorSegments;
  const shown = slides.split('').filter((id) => GlobalComponentUtil.isGlobalCompOnSlide(comp, id, segments));
  expect(shown.join('')).toBe(shownOn);
});
