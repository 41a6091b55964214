/*
 * Compares where the app draws the components of sample products with where the print engine puts
 * them. The page under test leaves the printed places on its window; readPlaces runs there, pairs
 * them with the drawn elements and turns both into points, and findFaults then lists each side
 * that differs too much. A test passes when that list is empty, so a failure shows the component,
 * the side and both numbers.
 */
import { afterAll, beforeAll, expect, test } from 'vitest';
import type { PrintedPlace } from './pages-app/findPrintedPlaces';
import { sampleProducts } from '../src/screens/kitGallery/pages/sampleProducts';
import { type OpenApp, openApp } from './support/openApp';

let app: OpenApp;
beforeAll(async () => {
  app = await openApp({ width: 390, height: 844 }, process.env.PAGES_APP_FOLDER ?? 'dist-pages');
});
afterAll(() => app?.close());

type Box = PrintedPlace['box'];

interface Place {
  readonly name: string;
  readonly printed: Box;
  /** Null for what is not drawn. */
  readonly drawn: Box | null;
  /** Texts are as high as their letters. */
  readonly isHeightFree: boolean;
}

/** Runs in the page. All lengths are in points, from the corner of the slide. */
function readPlaces(): Place[] {
  // Playwright sends this function to the browser as source text, so it can use nothing from the
  // module's scope at run time; only the types may come from outside.
  return Array.from(document.querySelectorAll<HTMLElement>('[data-testid^=slide-]')).flatMap((slide) => {
    const area = slide.querySelector('[data-testid=SlideUI]')!;
    const corner = area.getBoundingClientRect();
    const toPoints = (box: Box): Box => ({
      x: box.x * corner.width,
      y: box.y * corner.height,
      width: box.width * corner.width,
      height: box.height * corner.height,
    });
    const read = (element: Element | undefined): Box | null => {
      if (!element) return null;
      const { left, top, width, height } = element.getBoundingClientRect();
      return { x: left - corner.left, y: top - corner.top, width, height };
    };
    // Each component has a depth of its own; backgrounds have none.
    const elements = Array.from(area.children).filter((child) => getComputedStyle(child).zIndex !== 'auto');
    const printed = window.printedPlaces?.[Number(slide.dataset.testid?.slice('slide-'.length))] ?? [];
    return printed.flatMap(({ id, type, rotation, box, texts }, index): Place[] => {
      // Paired by position: the drawn children with a depth must stand in the order in which
      // findPrintedPlaces lists the components. One too few on the page gives undefined, which is
      // reported as not drawn.
      const element = elements[index];
      const isHeightFree = /label/i.test(type);
      const labels = Array.from(element?.querySelectorAll(':scope > div') ?? []);
      return [
        // A turned text ends wherever its letters do.
        ...(isHeightFree && rotation
          ? []
          : [{ name: `${type} ${id}`, printed: toPoints(box), drawn: read(element), isHeightFree }]),
        ...texts.map((text, place) => ({
          name: `text ${place} of ${id}`,
          printed: toPoints(text),
          drawn: read(labels[place]),
          isHeightFree: false,
        })),
      ];
    });
  });
}

/** In points. */
const tolerance = 0.5;

function findFaults({ name, printed, drawn, isHeightFree }: Place): string[] {
  if (!drawn) return [`${name} is not drawn`];
  const sides = (['x', 'y', 'width', 'height'] as const).filter((side) => !(isHeightFree && side === 'height'));
  // The comparison is negated so that NaN counts as a fault too. With 10 printed, 10.4 drawn
  // passes and 10.6 is reported.
  return sides
    .filter((side) => !(Math.abs(printed[side] - drawn[side]) <= tolerance))
    .map((side) => `${name}: ${side} is ${drawn[side].toFixed(2)}, not ${printed[side].toFixed(2)}`);
}

/**
 * Polls because the drawing may still be settling; only the last list of faults is shown if it
 * never becomes empty.
 */
const seeAllInPlace = () =>
  expect
    .poll(async () => {
      const places = await app.page.evaluate(readPlaces);
      // Without this an empty page would have no faults and pass.
      return places.length ? places.flatMap(findFaults) : ['Nothing is drawn'];
    })
    .toEqual([]);

test.each(sampleProducts.map(({ name }) => name))('%s: all is drawn where the lab prints it', async (name) => {
  const { page, address } = app;
  await page.goto(`${address}/?product=${encodeURIComponent(name)}`);
  await page.getByTestId('SlideUI').last().waitFor();
  await seeAllInPlace();
});

test('a calendar fits its page at any width, also after another screen has covered it', async () => {
  const { page, address } = app;
  await page.goto(`${address}/?product=Wall%20calendar`);
  await page.getByTestId('SlideUI').last().waitFor();
  const setDisplay = (value: string) =>
    page.getByTestId('pageGallery').evaluate((element, display) => {
      element.style.display = display;
      // Waiting for the next frame gives the app a chance to notice the changed size before the
      // next step.
      return new Promise(requestAnimationFrame);
    }, value);
  // While hidden the gallery measures zero, and it must recover from that when shown again.
  await setDisplay('none');
  await setDisplay('');
  await page.setViewportSize({ width: 520, height: 844 });
  await seeAllInPlace();
});
