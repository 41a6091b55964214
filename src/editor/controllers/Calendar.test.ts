/*
 * Checks that Calendar writes the documents once for many pages and again only after something
 * they read has changed. The fake presentation counts its writes and reads an observable event,
 * which is what ties the kept documents to a change.
 */
import { observable, runInAction } from 'mobx';
import { expect, test } from 'vitest';
import type { EditorSegments } from '@/editor/kinds/EditorSegments';
import { Calendar, type CalendarHost } from './Calendar';

test('the documents are written once for all pages, and again after a change', () => {
  let writes = 0;
  const event = observable.box('Birthday');
  const given: unknown[] = [];
  const model = { productType: 'calendar', toServerJSON: () => ({}) };
  const editorStore = {
    productFamily: model,
    product: model,
    project: model,
    presentation: { toServerJSON: () => ({ event: event.get(), write: (writes += 1) }) },
    getEditorBridge: () => ({
      calculateCalendarElementsForSlide({ presentation }: EditorSegments, ...place: unknown[]) {
        // Notes the event that the engine was given along with the place, so stale documents would
        // show up as the old name.
        given.push([(presentation as unknown as { event: string }).event, ...place]);
        return { calendarElements: [] };
      },
    }),
  };
  const calendar = new Calendar(editorStore as unknown as CalendarHost);
  const page = { widthInPx: 2100, heightInPx: 2970 };
  const drawPage = (index: number) => {
    const slide = { index, workspace: { getWorkspacePageBySlideIndex: () => page } };
    calendar.calculateCalendarElementsForSlide({ id: 'grid' }, slide as never, 'YOL');
  };

  for (let index = 0; index < 13; index += 1) drawPage(index);
  // One write for 13 pages. The last call has index 12, followed by the width and height of the
  // page and the calendar's id.
  expect([writes, given.length, given[12]]).toEqual([1, 13, ['Birthday', 12, 2100, 2970, 'grid']]);
  runInAction(() => event.set('Wedding'));
  // A change only drops the kept documents. They are written again when the next page is drawn, so
  // the count is still 1 here.
  expect(writes).toBe(1);
  drawPage(3);
  expect([writes, given[13]]).toEqual([2, ['Wedding', 3, 2100, 2970, 'grid']]);
});
