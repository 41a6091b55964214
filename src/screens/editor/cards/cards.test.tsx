/*
 * Checks the captions of calendar pages, the options button of a slide and the button that adds a
 * page. Each test renders the real component with just the parts of the stores that it needs, and
 * looks at the texts on the screen or at the calls that were made.
 */
import { fireEvent, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Region } from '@/common/Region';
import type { Slide } from '@/editor/presentation/Slide';
import { RegionConfig } from '@/services/config/RegionConfig';
import { RootStoreProvider } from '@/stores/useStores';
import { renderInApp } from '../../../../tests/renderInApp';
import { CalendarProjectPageUI } from './CalendarProjectPageUI';
import { PhotobookProjectAddPageButton } from './PhotobookProjectAddPageButton';
import { SlideButton } from './SlideButton';

// Vitest lifts this above the imports, so the cards get the empty box. Slides can then be bare
// objects, as nothing draws them.
vi.mock('@/screens/editor/slide/SlideBox', () => ({ SlideBox: () => null }));

RegionConfig.language = 'en';

const stores = (editorStore: object) => ({ editorStore, regionStore: { activeRegion: Region.GB } }) as never;

// The calendar starts in March 2027. With a cover, index 0 is the cover and index 1 is March;
// without one, index 0 is March already and index 2 is May.
test.each([
  ['with a cover', true, ['Cover', 'March 2027', 'April 2027']],
  ['that begins with a month', false, ['March 2027', 'April 2027', 'May 2027']],
])('a calendar %s names what is on its pages', (_title, hideOnFirstPage, captions) => {
  const slides = captions.map((_, index) => ({ index }) as Slide);
  const presentation = { slides, globalComponents: [{ type: 'CalendarCompData', hideOnFirstPage }] };
  const attributes = { findSelectedAttributeValue: () => ({ id: '2027-03-01' }) };
  renderInApp(
    <RootStoreProvider value={stores({ presentation, attributes })}>
      {slides.map((slide, index) => (
        <CalendarProjectPageUI key={index} slide={slide} index={index} />
      ))}
    </RootStoreProvider>,
  );
  expect(screen.getAllByText(/Cover|2027/).map(({ textContent }) => textContent)).toEqual(captions);
});

test('a photo that is being carried is put down before the options of a slide open', () => {
  // Both callbacks write to one list, so that their order can be compared.
  const log: string[] = [];
  renderInApp(
    <RootStoreProvider value={stores({ drag: { cancel: () => log.push('put down') } })}>
      <SlideButton side="right" onPress={() => log.push('options')} />
    </RootStoreProvider>,
  );
  fireEvent.click(screen.getByTestId('MoreButton'));
  expect(log).toEqual(['put down', 'options']);
});

test('a second quick tap on "Add Page" does not press the page that has taken its place', () => {
  // The presentation has no hasPhotobookReachedMaxPages, which reads as undefined, so the button
  // is drawn.
  const duplicateSlideAtIndex = vi.fn<(index: number) => void>();
  renderInApp(
    <RootStoreProvider value={stores({ presentation: { duplicateSlideAtIndex } })}>
      <PhotobookProjectAddPageButton slideIndex={3} />
    </RootStoreProvider>,
  );
  fireEvent.click(screen.getByRole('button', { name: 'Add Page' }));
  expect(duplicateSlideAtIndex).toHaveBeenCalledExactlyOnceWith(3);
  expect(screen.getByTestId('touch-shield')).toBeTruthy();
});
