/*
 * Walks a phone user through making calendars, photobooks, prints and mugs, from the steps before
 * a project to the editor itself, and judges by what stands on the page. The tests share one app,
 * and the short helpers ask it for its page at the moment of use. A touch acts once, while looking
 * is done by waiting or polling, so a touch is usually followed by a look at its effect before the
 * next one. Sample photos are loaded first, because the projects are made from them. Tests that
 * cut the network or narrow the window put that right themselves before they end.
 */
import type { Locator } from 'playwright-core';
import { beforeAll, expect, test } from 'vitest';
import { areDrawn } from './support/areDrawn';
import { choosePhotos, openProject } from './support/openProject';
import { startApp } from './support/startApp';
import { swipe } from './support/touch';

const app = startApp();

/**
 * Playwright refuses to act on a locator that matches two elements, so the last match in document
 * order is taken. A new locator is made at each call, which is why `close` or `Delete` can be
 * asked for again after a sheet has come and gone.
 */
const button = (name: string) => app().page.getByRole('button', { name, exact: true }).last();
const tap = (name: string) => button(name).tap();
const see = (text: string) => app().page.getByText(text, { exact: true }).last().waitFor();
const path = () => new URL(app().page.url()).pathname;
const arriveAt = (wanted: string) => expect.poll(path).toBe(wanted);
const radio = (name: string) => app().page.getByRole('radio', { name, exact: true });
/**
 * Compares the complete list of checked tiles in document order. `seeChosen('330 ml', 'Sahara')`
 * therefore fails when a third radio is checked, when one of the two is not, or when they stand
 * the other way round.
 */
const seeChosen = (...names: string[]) =>
  expect
    .poll(() =>
      app()
        .page.getByRole('radio', { checked: true })
        .evaluateAll((tiles) => tiles.map(({ ariaLabel }) => ariaLabel)),
    )
    .toEqual(names);
/**
 * The page gives text, so the number is turned into text as well: 20 is compared as "20".
 */
const seeCount = (count: number) =>
  expect.poll(() => app().page.getByTestId('editor-count').innerText()).toBe(String(count));

const cards = () => app().page.getByTestId('SlideCard');
const prints = () => app().page.getByTestId('PrintPresentationPage');
const openOptions = (card: Locator) => card.getByTestId('MoreButton').tap();
/**
 * The wait at the end keeps the next touch from meeting a sheet that is still on its way out.
 */
const closeSheet = async () => {
  await tap('close');
  await button('close').waitFor({ state: 'hidden' });
};

/** Of the sample shop. */
const product = { linenBook: 12, accordion: 31, wallCalendar: 41, planner: 43, retroPrints: 71, mug: 81 };

beforeAll(() => app().page.evaluate(() => window.device?.loadSamples(60)));

test('steps before a project keep what was chosen, offer what the product comes in, and survive a lost network', async () => {
  const { page, open, allowErrors } = app();
  allowErrors(/ERR_INTERNET_DISCONNECTED/);
  await open(`/product-card/${product.planner}`);
  await tap('Add to Cart');
  await tap('Next');
  await radio('Sahara').tap();
  await tap('Continue');
  await see('First month');
  await tap('Continue');
  await see('Choose the paper');
  // `count()` answers at once and does not wait. Only because the heading of this step was seen
  // just before does 0 mean that the paper is not offered, and not that the step is still to be
  // drawn.
  expect(await page.getByRole('radio', { name: 'Cotton' }).count(), 'paper that this size does not come in').toBe(0);
  await radio('Recycled').tap();
  // Two steps back lead from the paper past the month to the colour. Going forward again then
  // shows whether both choices, the colour and the paper, outlived the way back.
  await page.goBack();
  await page.goBack();
  await seeChosen('Sahara');
  await tap('Continue');
  await see('First month');
  await tap('Continue');
  await seeChosen('Recycled');

  await page.context().setOffline(true);
  await tap('Continue');
  await see('No Internet Connection');
  await page.context().setOffline(false);
  // This only takes the message away. The step itself is not repeated by it, so Continue has to be
  // tapped once more.
  await tap('Try Again');
  await tap('Continue');
  await arriveAt('/editor/photo-gallery');
});

test('a calendar begins with the chosen month, and its pages, grids and birthdays agree with it', async () => {
  const { page, open } = app();
  await open(`/product-card/${product.wallCalendar}`);
  await tap('Add to Cart');
  await tap('Next');
  await page.getByTestId('startingMonthSelector').tap();
  // March of next year lies ahead on whatever day the test runs.
  const year = new Date().getFullYear() + 1;
  await radio(`March ${year}`).tap();
  await expect.poll(() => page.getByLabel(`March ${year}`).last().inputValue()).toBe(`March ${year}`);
  await tap('Continue');
  await arriveAt('/editor/photo-gallery');
  await choosePhotos(page, 13);
  await tap('Next');
  await arriveAt('/editor/presentation');

  await tap('Events');
  await page.getByLabel('Event name').last().fill('Anna');
  await radio('Birthday').tap();
  await tap('Add');
  // Neither event is given a date here, so both fall on the same preset day and the second is
  // turned down. The marker is looked for on the 1st of March further down, so that is the day
  // meant.
  await tap('Add Event');
  await page.getByLabel('Event name').last().fill('Jan');
  await tap('Add');
  await see('Date already has an event');
  await closeSheet();
  await page.goBack();

  await see('Cover');
  // `Date` carries months beyond 11 into the next year: with the year 2031, index 0 is March 2031,
  // and index 10 asks for month 12, which is January 2032. The printed year is therefore taken
  // from each date and not from `year`.
  const months = Array.from({ length: 12 }, (_, index) => new Date(year, 2 + index));
  for (const month of months) {
    const [name, printedYear] = month.toLocaleString('en-GB', { month: 'long', year: 'numeric' }).split(' ');
    const card = cards().filter({ has: page.getByText(`${name} ${printedYear}`, { exact: true }) });
    await card.evaluate((element) => element.scrollIntoView());
    expect(await card.getAttribute('aria-label')).toBe(`${name} ${printedYear}`);
    // Every month has a 28th, so this shows that the grid is drawn before its text is read, once
    // and without polling.
    await card.getByText('28', { exact: true }).waitFor();
    const texts = (await card.innerText()).split('\n');
    expect(texts).toEqual(expect.arrayContaining([name, printedYear]));
    // The pattern lets through lines of one or two digits, which leaves out names and the
    // four-digit year. The largest that remains is the last day, so the check holds only as long
    // as a card prints no other such number above it.
    const lastDay = Math.max(...texts.filter((text) => /^\d{1,2}$/.test(text)).map(Number));
    // Day 0 of the following month is the last day of this one: for February 2032 that is `new
    // Date(2032, 2, 0)`, the 29th. December works too, since month 12 becomes January of the next
    // year.
    expect(lastDay, `days of ${name}`).toBe(new Date(month.getFullYear(), month.getMonth() + 1, 0).getDate());
  }
  const march = cards().filter({ has: page.getByText(`March ${year}`, { exact: true }) });
  // The loop ended at February of the next year, and `readTextOver` can only find what lies inside
  // the window, so March has to be brought back first.
  await march.evaluate((element) => element.scrollIntoView());
  const balloons = march.getByTestId('CalendarEventMarker');
  expect(await balloons.count(), 'balloons in March').toBe(1);
  // Playwright hands the function to the page as source text, so `readTextOver` may use its
  // argument and the browser's globals, but nothing else from this module.
  expect(await balloons.evaluate(readTextOver), 'in front of the balloons').toBe('1');
});

/** What is written over the middle of a picture. */
function readTextOver(picture: Element): string | null | undefined {
  const style = document.head.appendChild(document.createElement('style'));
  // The days of a calendar take no touches, and nobody tells otherwise what lies over what.
  style.textContent = '* { pointer-events: auto !important }';
  // These are window coordinates, the kind that `elementsFromPoint` expects. For a picture at 40,
  // 100 that is 20 wide and 30 high, the point asked for is 50, 115.
  const { x, y, width, height } = picture.getBoundingClientRect();
  const elements = document.elementsFromPoint(x + width / 2, y + height / 2);
  // The rule is needed only while the elements are looked up. Left in place, it would change what
  // later touches hit.
  style.remove();
  // `elementsFromPoint` lists the topmost element first, so what precedes the picture or a part of
  // it lies in front. This needs the picture itself to be under the point.
  const above = elements.slice(
    0,
    elements.findIndex((element) => picture.contains(element)),
  );
  // Containers repeat the text of their children, so only an element without children counts. The
  // first such element is the topmost; with none there, the result is undefined.
  return above.find(({ childElementCount, textContent }) => childElementCount === 0 && textContent)?.textContent;
}

test('pages keep apart and words their proportion when the window is narrowed and turned', async () => {
  const { page } = app();
  await openProject(page, { product: product.wallCalendar, photos: 2 });
  /** Between the cards that follow each other. */
  const readGaps = () =>
    cards().evaluateAll((found) => {
      // `slice(1)` moves the index by one, so `places[index]` is the card before the one in hand.
      // When one card ends at 500 and the next begins at 516, the gap is 16, and evenly spaced
      // cards give just `[16]`. An overlap would appear as a negative number.
      const places = found.map((card) => card.getBoundingClientRect());
      return [...new Set(places.slice(1).map(({ top }, index) => Math.round(top - places[index]!.bottom)))];
    });
  // Size of the letters divided by the width of the slide, read on the first card after the cover.
  // Letters of 12 pixels on a slide of 300 give 0.04, so on a slide of 600 they must have grown to
  // 24.
  const readProportion = () =>
    cards()
      .nth(1)
      .getByText('28', { exact: true })
      .evaluate((day) => {
        const slide = day.closest('[data-testid=SlideUI]')!;
        return Number.parseFloat(getComputedStyle(day).fontSize) / slide.getBoundingClientRect().width;
      });
  // Both are measured before the first change of size, as the standard for all that follow.
  const [gaps, proportion] = [await readGaps(), await readProportion()];
  for (const [width, height] of [
    [320, 700],
    [700, 320],
    [390, 844],
  ] as const) {
    await page.setViewportSize({ width, height });
    // The layout follows a new window size with some delay, hence the polling. Four digits allow a
    // difference of less than 0.00005.
    await expect.poll(readProportion).toBeCloseTo(proportion, 4);
    await expect.poll(readGaps).toEqual(gaps);
  }
});

test('a photobook shows every photo, grows and shrinks, and says so where it can’t', async () => {
  const { page } = app();
  await openProject(page, { product: product.linenBook, photos: 30 });
  await seeCount(20);
  const shown = new Set<string>();
  // Index 0 is the cover. For the rest, 2 * index - 2 gives the page in the caption, raised to 1
  // at the start: indices 1, 2, 3 and 10 become Page 1, Page 2, Page 4 and Page 18.
  for (let index = 0; index <= 10; index += 1) {
    const caption = index ? `Page ${Math.max(2 * index - 2, 1)}` : 'Cover';
    const card = cards().filter({ has: page.getByText(caption, { exact: true }) });
    await card.evaluate((element) => element.scrollIntoView());
    expect((await card.getAttribute('aria-label'))?.split(', ')[0]).toBe(caption);
    const pictures = card.getByTestId('ImageSlotUI').locator('img');
    // The pictures of a card may still be loading when it has just been scrolled to, so this is
    // asked until they are there.
    await expect.poll(() => areDrawn(pictures)).toBe(true);
    shown.add(await card.innerText());
  }
  // A set keeps equal texts once, so 11 means that the cover and the ten cards after it all read
  // differently.
  expect(shown.size, 'spreads').toBe(11);

  await tap('Add Page');
  await seeCount(22);
  // The locator looks for the caption anew at each use. After a page is added or deleted it stands
  // for whichever card is then called Page 2.
  const second = cards().filter({ has: page.getByText('Page 2', { exact: true }) });
  await second.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await openOptions(second);
  await tap('Duplicate');
  await seeCount(24);
  // Adding and duplicating each brought two pages, 20 to 22 to 24, and each deletion takes two
  // away. A deletion also closes the sheet, so it is opened again at the end of each round. The
  // last round leaves it open at 20 pages for the deletion that must be refused.
  for (const count of [22, 20]) {
    await tap('Delete');
    await seeCount(count);
    await button('Delete').waitFor({ state: 'hidden' });
    await openOptions(second);
  }
  await tap('Delete');
  await see('Minimum number of pages reached');
  await seeCount(20);
  await closeSheet();
  // There is nothing to do with the cover.
  const isSheetThere = () => document.querySelector('[aria-label=close]') !== null;
  // The watch begins together with the touch, because the sheet goes away without being closed. A
  // watch begun after the touch could miss it altogether.
  await Promise.all([page.waitForFunction(isSheetThere), openOptions(cards().first())]);
  await button('close').waitFor({ state: 'hidden' });

  await openProject(page, { product: product.accordion, photos: 2 });
  // `isVisible()` does not wait, so this is a plain look at the page once `openProject` is done.
  expect(await button('Add Page').isVisible()).toBe(false);
  await openOptions(cards().nth(2));
  await tap('Duplicate');
  await see('Maximum number of pages reached');
  // The refusal must leave the number of pages as it was.
  await seeCount(10);
});

test('keys choose single prints beside the open sheet', async () => {
  const { page } = app();
  await openProject(page, { product: product.retroPrints, photos: 10 });
  const [first, second] = [prints().first(), prints().nth(1)];
  // True also when the print itself has the focus, since an element contains itself.
  const isIn = (card: Locator) => card.evaluate((element) => element.contains(document.activeElement));
  // The sheet is known to have taken the focus when its close button holds it.
  const seeFocusInSheet = () =>
    page.waitForFunction(() => document.activeElement?.getAttribute('aria-label') === 'close');
  // A button that goes with the first selection, and still leads back to its print.
  await first.getByRole('button', { name: 'Activate selection mode' }).press('Enter');
  await seeFocusInSheet();
  await page.keyboard.press('Escape');
  await expect.poll(() => isIn(first)).toBe(true);
  await button('close').waitFor({ state: 'hidden' });

  await first.getByTestId('PrintSlideCounter').press('Enter');
  await see('1 Print Selected');
  await seeFocusInSheet();
  // How many stops lie between the sheet and the second print is not fixed here, so the focus is
  // looked up after each step backwards. Unless it gets there, the loop runs until the test times
  // out.
  while (!(await isIn(second))) await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Space');
  await page.getByRole('checkbox', { name: 'Print 2', checked: true }).waitFor();
  // To what stays when the selection ends.
  await page.keyboard.press('Shift+Tab');
  await page.keyboard.press('Escape');
  await see('Add to Cart');
  await button('close').waitFor({ state: 'hidden' });
  // The selection began at the first print, but the focus had been moved on by hand. Closing the
  // sheet must leave it where the user took it.
  expect(await isIn(second)).toBe(true);
});

test('many prints change together: copies up to the most, another size, gone', async () => {
  const { page } = app();
  await openProject(page, { product: product.retroPrints, photos: 20 });
  await seeCount(20);

  const photo = (await prints().first().boundingBox())!;
  // A point well inside the print, counted from its upper left corner.
  const finger = { x: photo.x + 100, y: photo.y + 150 };
  // Start and end are the same point, so the finger rests on the print and does not move.
  await swipe(page, finger, finger, () => see('1 Print Selected'));
  const plusForOne = (await button('Add copy').boundingBox())!;
  // As narrow for English words as common phones are for German ones.
  await page.setViewportSize({ width: 290, height: 844 });
  for (const name of ['Text', 'Style', 'Edit', 'Delete']) {
    // Words on one line stay below 24 pixels, and broken over two they would be taller. Without a
    // box the height is undefined, which fails the comparison and lets the poll go on.
    const readHeight = async () => (await button(name).getByText(name).boundingBox())?.height;
    await expect.poll(readHeight, { message: `"${name}" in one piece` }).toBeLessThan(24);
  }
  await page.setViewportSize({ width: 390, height: 844 });
  await page.getByRole('checkbox', { name: 'Select All' }).tap();
  await see('Deselect All');
  await page.getByTestId('touch-shield').waitFor({ state: 'detached' });
  const plus = (await button('Add copy').boundingBox())!;
  // `plusForOne` was measured at a width of 390, so the window had to be that wide again for the
  // two places to compare. The button may move by less than 12 pixels between one print chosen and
  // all of them.
  expect(Math.abs(plus.x - plusForOne.x), 'what a finger on "Add copy" finds there afterwards').toBeLessThan(12);
  const held = { x: plus.x + plus.width / 2, y: plus.y + plus.height / 2 };
  // A single touch that stays on the button has to carry the copies up to the limit, which is 10.
  await swipe(page, held, held, () => see('Maximum number of photos reached'));
  await see('10');

  await tap('Deselect All');
  await prints().first().getByTestId('ImageSlotUI').tap();
  await tap('Style');
  // Set before the size is touched, so that its answer is two seconds late and the copy is removed
  // while the change is still under way.
  await page.route('**/project-params/**', async (route) => {
    await page.waitForTimeout(2000);
    await route.continue();
  });
  await radio('8 × 10 cm').tap();
  await tap('close');
  await radio('8 × 10 cm').waitFor({ state: 'hidden' });
  // Taken now, the copy would come back with the new size.
  await tap('Remove copy');
  await tap('Style');
  await seeChosen('8 × 10 cm');
  // Ten copies less the one removed. A late answer that brought back the earlier state would show
  // 10 here, and a lost one would have left the old size chosen above.
  expect(await page.getByTestId('PrintSlideCounter').first().innerText()).toBe('9');
  await tap('close');
  await radio('8 × 10 cm').waitFor({ state: 'hidden' });
  await tap('Delete');
  // The print with 9 copies is gone, so the first counter now belongs to the next print, which
  // still has 10.
  await expect.poll(() => page.getByTestId('PrintSlideCounter').first().innerText()).toBe('10');
  await page.getByRole('checkbox', { name: 'Select All' }).tap();
  // Twenty prints less the deleted one.
  await see('19');
  await tap('Delete');
  await see('Minimum number of photos required');
  await see('1 Print Selected');
  await closeSheet();
  // All 19 were chosen, but the deletion stops at the minimum, and the count stays at 10.
  await seeCount(10);
});

/** The upper one of the mug, by its colour in what the list of saved projects shows. */
const readClipartOfThumbnail = () =>
  app().page.evaluate(async () => {
    const files = await caches.open('device-files');
    const file = (await files.keys()).find(({ url }) => url.endsWith('-thumbnail.jpg'));
    // There may be no picture yet. Undefined matches none of the expected words, so the poll
    // simply asks again.
    if (!file) return undefined;
    const picture = await createImageBitmap(await (await files.match(file))!.blob());
    const reach = 10;
    const canvas = new OffscreenCanvas(2 * reach, 2 * reach).getContext('2d')!;
    // Shifts the picture so that the point at half its width and 39 % of its height lands in the
    // middle of the small canvas. For 400 by 300 the offsets are -190 and -107, which puts the
    // point 200, 117 at 10, 10.
    canvas.drawImage(picture, reach - picture.width / 2, reach - 0.39 * picture.height);
    // Looks at the whole square of 20 by 20 pixels, so a single darker value is enough to rule out
    // an empty place.
    if (canvas.getImageData(0, 0, 2 * reach, 2 * reach).data.every((value) => value > 220)) return 'nothing';
    const [red = 0, green = 0] = canvas.getImageData(reach, reach, 1, 1).data;
    return green > red ? 'leaf' : 'sun';
  });

test('a mug takes another design at once, and keeps its size while the network is gone', async () => {
  const { page, allowErrors } = app();
  allowErrors(/ERR_INTERNET_DISCONNECTED/);
  // `readClipartOfThumbnail` takes the first thumbnail it finds, so those of earlier projects have
  // to go before this one is opened.
  await page.evaluate(() => caches.delete('device-files'));
  await openProject(page, { product: product.mug, photos: 2 });
  await expect.poll(readClipartOfThumbnail).toBe('sun');
  const photo = page.getByTestId('photo-grid').locator('[role=button], button').first();
  // Calling `focus()` has no effect on an element that is inert or hidden, so the active element
  // tells whether the gallery behind can still be reached.
  const takesFocus = (element: HTMLElement | SVGElement) => {
    element.focus();
    return element === document.activeElement;
  };
  expect(await photo.evaluate(takesFocus), 'a photo behind the project').toBe(false);
  const cliparts = () =>
    page
      .getByTestId('ClipartUI')
      .locator('img')
      .evaluateAll((images) => (images as HTMLImageElement[]).map(({ src }) => src));
  const before = await cliparts();
  await radio('Sahara').tap();
  await seeChosen('330 ml', 'Sahara');
  // None of the earlier addresses may be left. An empty list would pass as well, so the next line
  // makes sure that there are cliparts at all.
  await expect.poll(async () => (await cliparts()).filter((address) => before.includes(address))).toEqual([]);
  expect((await cliparts()).length).toBeGreaterThan(0);
  await expect.poll(readClipartOfThumbnail).toBe('leaf');

  /** Of a face that nothing on the page has used so far. */
  const countFonts = () =>
    page.evaluate(async () => (await document.fonts.load('16px "Ewert-Regular"').catch(() => [])).length);
  await page.context().setOffline(true);
  // Loading the font serves as a probe of the network: 0 shows that the page is really cut off,
  // and the later 1 that its requests get through again before the retry. A face loaded earlier
  // would give 1 even offline.
  expect(await countFonts()).toBe(0);
  await radio('450 ml').tap();
  await see('No Internet Connection');
  await page.context().setOffline(false);
  await expect.poll(countFonts).toBe(1);
  await tap('Try Again');
  // The change that failed must not leave the new size chosen. The retry does not make it either,
  // so the size is tapped again below.
  await seeChosen('330 ml', 'Sahara');
  await radio('450 ml').tap();
  await seeChosen('450 ml', 'Sahara');
});

test('a clipart that comes late is in the picture of a project, and one that is lost leaves no sign there', async () => {
  const { page, allowErrors } = app();
  // The error that Chromium reports when `route.abort()` is called without a reason.
  allowErrors(/ERR_FAILED/);
  await page.evaluate(() => caches.delete('device-files'));
  // The page itself has them by then: only what is read for the project's picture is in trouble.
  await page.route(/clipart\/clip-(sun|leaf)/, async (route) => {
    // An `img` element asks with the type `image`, and a script with `fetch`. Letting the former
    // through keeps the cliparts on the page intact.
    if (route.request().resourceType() !== 'fetch') return route.continue();
    if (route.request().url().includes('leaf')) return route.abort();
    // Long enough for the project's picture to be wanted before the sun is there. It must show the
    // sun all the same in the end.
    await page.waitForTimeout(7000);
    return route.continue();
  });
  await openProject(page, { product: product.mug, photos: 2 });
  await expect.poll(readClipartOfThumbnail).toBe('sun');
  await radio('Sahara').tap();
  // The place must be nearly white: neither the former sun nor a mark for a broken picture may
  // stand there.
  await expect.poll(readClipartOfThumbnail).toBe('nothing');
  await page.unrouteAll();
});
