import type { Page } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { Rect } from '@/common/Rect';
import type { HttpYolEditorApi } from '@/editor/api/HttpYolEditorApi';
import type { EditorBridgeDependencies } from '@/editor/bridge/EditorBridgeDependencies';
import { EngineOperations } from '@/editor/bridge/EngineOperations';
import { Calendar } from '@/editor/controllers/Calendar';
import { ImageEditor } from '@/editor/imageEditor/ImageEditor';
import type { DevicePhoto } from '@/editor/kinds/DevicePhoto';
import { Presentation } from '@/editor/presentation/Presentation';
import { sampleEditor } from '@/editor/presentation/sampleEditor';
import type { EditorStore } from '@/editor/store/EditorStore';
import { getSegments } from '@/editor/util/getSegments';
import { getPictureWidth } from '@/screens/editor/slide/getPictureWidth';
import { type OpenApp, openApp } from '../e2e/support/openApp';
import { createSampleProject, setUpSampleEngine } from '../tests/sampleEngine';
import { median, row } from './support/measure';

let app: OpenApp;
beforeAll(async () => {
  app = await openApp({ width: 390, height: 844 }, process.env.PAGES_APP_FOLDER ?? 'dist-pages');
});
afterAll(() => app?.close());

async function openBook(): Promise<Page> {
  const { page, address } = app;
  await page.goto(`${address}/book`);
  await page.getByTestId('SlideUI').last().waitFor();
  await page.waitForTimeout(2000);
  return page;
}

row('Page card with 10 photos: appear', async () => {
  const page = await openBook();
  const [figure, reference] = await page.evaluate(() => {
    const holder = document.querySelector<HTMLElement>('[data-testid=card]')!;
    const time = (act: () => void) => {
      const start = performance.now();
      act();
      // The browser lays out what is new.
      holder.getBoundingClientRect();
      return performance.now() - start;
    };
    const median = (times: number[]) => times.sort((a, b) => a - b)[Math.floor(times.length / 2)]!;
    const runs = Array.from({ length: 400 });
    const warmUp = 300;
    const appearing = runs.map(() => {
      const duration = time(() => window.showCard!(true));
      window.showCard!(false);
      return duration;
    });
    window.showCard!(true);
    const card = holder.firstElementChild!;
    const copying = runs.map(() => {
      let copy!: Node;
      const duration = time(() => (copy = holder.appendChild(card.cloneNode(true))));
      holder.removeChild(copy);
      return duration;
    });
    window.showCard!(false);
    return [median(appearing.slice(warmUp)), median(copying.slice(warmUp))] as const;
  });
  return { figure, comparedWith: 'copying its elements', reference, limit: 5 };
});

/** Frames that took longer than 50 ms while the page scrolls through the book once, with the processor slowed 4 times. */
async function countLongFrames(page: Page, list: string): Promise<number> {
  const session = await page.context().newCDPSession(page);
  await session.send('HeapProfiler.collectGarbage');
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  const count = await page.evaluate(async (selector) => {
    const element = document.querySelector<HTMLElement>(selector)!;
    element.scrollTop = 0;
    const nextFrame = () => new Promise<number>(requestAnimationFrame);
    let last = await nextFrame();
    let long = 0;
    while (element.scrollTop + element.clientHeight < element.scrollHeight - 1) {
      element.scrollTop += 40;
      const now = await nextFrame();
      if (now - last > 50) long += 1;
      last = now;
    }
    return long;
  }, list);
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await session.detach();
  return count;
}

let passes: Promise<{ readonly first: number; readonly second: number; readonly copy: number }> | undefined;

const scrollThrough = () =>
  (passes ??= (async () => {
    const page = await openBook();
    const book = '[data-testid=book]';
    const [first, second] = [await countLongFrames(page, book), await countLongFrames(page, book)];
    // The same elements without anything behind them.
    await page.evaluate((selector) => {
      const original = document.querySelector<HTMLElement>(selector)!;
      const copy = original.cloneNode(true) as HTMLElement;
      copy.dataset.testid = 'copy';
      original.replaceWith(copy);
    }, book);
    await page.waitForTimeout(2000);
    const copy = '[data-testid=copy]';
    await countLongFrames(page, copy);
    return { first, second, copy: await countLongFrames(page, copy) };
  })());

row('Frames over 50 ms while 31 spreads with 310 photos are first scrolled, processor slowed 4 times', async () => {
  const { first } = await scrollThrough();
  return { figure: first, comparedWith: 'allowed', reference: 20, unit: 'frames', limit: 1 };
});

row('The same the second time, beyond those of a static copy', async () => {
  const { second, copy } = await scrollThrough();
  return { figure: Math.max(0, second - copy), comparedWith: 'allowed', reference: 5, unit: 'frames', limit: 1 };
});

row('The same in the editor for single pages, whose middle spread grows', async () => {
  const { page, address } = app;
  await page.goto(`${address}/book?tabs=true`);
  const list = page.getByTestId('PresentationFlatList');
  await list.waitFor();
  await page.waitForTimeout(2000);
  // It would put back every step that doesn't end at a page.
  await list.evaluate((element) => (element.style.scrollSnapType = 'none'));
  const figure = await countLongFrames(page, '[data-testid=PresentationFlatList]');
  return { figure, comparedWith: 'allowed', reference: 35, unit: 'frames', limit: 1 };
});

const calendarHost = async () => {
  setUpSampleEngine();
  const segments = await createSampleProject('calendar');
  const { editorStore, host } = sampleEditor(segments);
  const presentation = new Presentation(segments.presentation, host);
  const operations = new EngineOperations({} as HttpYolEditorApi, {} as EditorBridgeDependencies);
  return { ...editorStore, presentation, getEditorBridge: () => operations };
};

row('Calendar: 13 months on opening', async () => {
  const editorStore = await calendarHost();
  const { slides, globalComponents } = editorStore.presentation;
  const grid = globalComponents[0]!;
  const open = () => {
    // A new one has nothing left from the last time.
    const calendar = new Calendar(editorStore);
    for (const slide of slides) calendar.calculateCalendarElementsForSlide(grid, slide, 'YOL');
  };
  const segments = getSegments(editorStore);
  const page = slides[0]!.workspace!.pages[0]!;
  const layOut = ({ index }: { index: number }) =>
    editorStore
      .getEditorBridge()
      .calculateCalendarElementsForSlide(segments, index, page.widthInPx!, page.heightInPx!, grid.id);
  const reference = await median(() => slides.forEach(layOut));
  return { figure: await median(open), comparedWith: 'laying out each grid once', reference, limit: 1.3 };
});

row('Memory of 310 photos in a list', () => {
  const photo = { width: 4000, height: 3000 };
  const bytesOf = (shorterSide: number) => 4 * shorterSide ** 2 * (photo.width / photo.height);
  const megabytes = (bytes: number) => (310 * bytes) / 1e6;
  return {
    figure: megabytes(bytesOf(getPictureWidth(90))),
    comparedWith: 'the photos as they were taken',
    reference: megabytes(bytesOf(photo.height)),
    unit: 'MB',
    limit: 0.05,
  };
});

/** Medians of the time that the project's picture takes, and of the longest that it keeps the page from anything else. */
async function takeThumbnails(spreads: number, slowedBy = 1): Promise<{ time: number; longestBlock: number }> {
  const { page, address } = app;
  await page.goto(`${address}/book?spreads=${spreads}`);
  await page.getByTestId('SlideUI').last().waitFor();
  await page.waitForTimeout(5000);
  const session = await page.context().newCDPSession(page);
  await session.send('Emulation.setCPUThrottlingRate', { rate: slowedBy });
  const result = await page.evaluate(async () => {
    const runs: { time: number; longestBlock: number }[] = [];
    // Browsers tell of blocks from 50 milliseconds on.
    let longestBlock = 50;
    const read = (list: PerformanceObserverEntryList) => {
      longestBlock = Math.max(longestBlock, ...list.getEntries().map(({ duration }) => duration));
    };
    new PerformanceObserver(read).observe({ entryTypes: ['longtask'] });
    for (let run = 0; run < 12; run += 1) {
      longestBlock = 50;
      const start = performance.now();
      await window.takeThumbnail!();
      const time = performance.now() - start;
      await new Promise((resolve) => setTimeout(resolve, 500));
      runs.push({ time, longestBlock });
    }
    // The first one fetches fonts and pictures.
    const median = (key: 'time' | 'longestBlock') =>
      runs
        .slice(1)
        .map((run) => run[key])
        .sort((x, y) => x - y)[5]!;
    return { time: median('time'), longestBlock: median('longestBlock') };
  });
  await session.send('Emulation.setCPUThrottlingRate', { rate: 1 });
  await session.detach();
  return result;
}

row('Thumbnail beside 60 pages: take', async () => {
  const { time: reference } = await takeThumbnails(2);
  const { time: figure } = await takeThumbnails(31);
  return { figure, comparedWith: 'beside 3 pages', reference, limit: 1.5 };
});

row('Thumbnail beside 60 pages: longest block', async () => {
  const { longestBlock: figure } = await takeThumbnails(31);
  return { figure, comparedWith: 'what a hand notices', reference: 100, limit: 1 };
});

row('Thumbnail beside 60 pages: longest block, processor slowed 4 times', async () => {
  const { longestBlock: figure } = await takeThumbnails(31, 4);
  return { figure, comparedWith: 'what is bearable', reference: 350, limit: 1 };
});

row('Crop: follow a finger by one step', async () => {
  const editor = new ImageEditor({ services: { analytics: { logEvent: () => undefined } } } as unknown as EditorStore);
  editor.init(
    {
      id: '',
      photo: { width: 4000, height: 3000 } as DevicePhoto,
      imageRect: Rect.create({ x: 0, y: 0, width: 0.5, height: 1 }),
      imageRotated: 0,
      isFlippedHorizontally: false,
      updateImageRect: () => undefined,
      updateRotation: () => undefined,
      clearSource: () => undefined,
    },
    { top: 24, bottom: 0 },
  );
  editor.onPanStart({ absoluteX: 200, absoluteY: 400 });
  const steps = 1000;
  const duration = await median(() => {
    for (let step = 0; step < steps; step += 1) editor.onPanUpdate({ translationX: -step / 10, translationY: 0 });
  });
  return { figure: duration / steps, comparedWith: 'a sixteenth of a frame', reference: 1, limit: 1 };
});
