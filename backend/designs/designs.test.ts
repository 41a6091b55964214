/*
 * Builds the documents of families, sample projects and layouts in memory and checks that they
 * agree with each other and with what the editor's `ApiUtil` can read. Several tests search the
 * serialised JSON instead of walking the objects, which finds addresses and ids at any depth. The
 * picture test also looks at the disk, so a new family, theme or language may need new picture
 * files.
 */
import { existsSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { ApiUtil } from '@/engine/model/product/ApiUtil';
import { families } from './families';
import { familyDocument } from './familyDocuments';
import { layoutAssets, layoutDocument } from './layouts';
import { movableHolidays } from './movableHolidays';
import { projectParams } from './projectDocuments';
import { sampleGroups, sampleProject } from './sampleProject';
import type { Tagged } from './tagged';
import { themeDesign, themes } from './themes';

/**
 * Resolved from the folder of this test, so the working directory does not matter.
 */
const pictures = join(__dirname, '..', 'pictures');

test.each(families)('family $id names no picture that is missing, in any language', (family) => {
  const format = Object.keys(family.formats)[0]!;
  // The same seven languages that have fixed holidays in `calendarContent`.
  for (const language of ['en', 'de', 'fr', 'it', 'es', 'pl', 'cs']) {
    const context = { origin: 'http://shop', language, today: new Date() };
    const text = JSON.stringify([familyDocument(family, context), projectParams(family, { format }, context)]);
    // The made-up origin marks the pictures in the text; the file name is all that follows up to
    // the closing quote.
    const named = [...text.matchAll(/http:\/\/shop\/pictures\/([^"]+)/g)].map(([, file]) => file!);
    expect(named.filter((file) => !existsSync(join(pictures, file)))).toEqual([]);
    // `JSON.stringify` leaves out undefined fields, so the word can only come from a missing value
    // put into a string, such as a picture's name.
    expect(text).not.toContain('undefined');
  }
});

// One day late in the year, when the next January is meant, and one within January, when the
// current month counts.
test.each([
  ['2026-12-24', '2027-01'],
  ['2027-01-31', '2027-01'],
])('on %s all calendars begin with %s', (today, january) => {
  // A date without a time is read as midnight in UTC, so the result is the same on every machine.
  const context = { origin: '', language: 'en', today: new Date(today) };
  const calendars = families.filter(({ productType }) => productType === 'calendar');
  const months = calendars.map((family) => {
    const { attributes } = familyDocument(family, context);
    const month = (attributes as Tagged[]).find((attribute) => attribute.id === 'starting_month')!;
    // The first seven characters of the ISO time are the year and month.
    return (month.defaultValueId as string).slice(0, 7);
  });
  expect(months).toEqual(calendars.map(() => january));
});

test.each([
  ['pl', 2027, 'Boże Ciało', '2027-05-27'],
  ['de', 2030, 'Karfreitag', '2030-04-19'],
  // The full moon of these years is reckoned a day earlier.
  ['it', 2049, 'Pasqua', '2049-04-18'],
  ['it', 2076, 'Pasqua', '2076-04-19'],
  ['en', 2027, 'Spring bank holiday', '2027-05-31'],
])('in %s of %i, %s is on %s', (language, year, name, date) => {
  // Several entries of one name are accepted as long as the date is among them; a name that is
  // missing leaves an empty list and fails.
  const days = movableHolidays(language, year).filter(([holiday]) => holiday === name);
  expect(days.map(([, day]) => day.toISOString().slice(0, 10))).toContain(date);
});

/** Every "id" of slides and components, however deep. */
const idsOf = (design: object) => [...JSON.stringify(design).matchAll(/"id":"([^"]+)"/g)].map(([, id]) => id);

test.each(sampleGroups)('the documents of a new %s have all that the editor reads', (group) => {
  const { product, productFamily, project, designs } = sampleProject(group);
  expect(ApiUtil.simplifyProductDataResponse(product)).toMatchObject({ productFamilyId: productFamily.id });
  expect(ApiUtil.simplifyProductFamilyResponse(productFamily)).toHaveProperty('module.steps');
  const { params } = ApiUtil.simplifyProjectDataResponse(project) as unknown as { params: object[] };

  // Each theme's address leads to the design that stands beside it.
  const addresses = [...JSON.stringify(params).matchAll(/"jsonUrl":"[^"]+\/documents\/([^/]+)\/([^"]+)\.json"/g)];
  // The order counts too: the first address must lead to the first design, and neither list may be
  // longer.
  expect(addresses.map(([, kind, theme]) => themeDesign(kind!, theme!))).toEqual(designs);
  for (const design of designs) expect(ApiUtil.simplifyPresentationModelResponse(design)).toHaveProperty('slides');
});

test.each(themes)('cover and block of $name share no id, since the editor drops duplicates', ({ id }) => {
  for (const group of sampleGroups) {
    const { designs } = sampleProject(group, id);
    // Ids with these four prefixes are left out of the comparison; all others must be unique
    // across the designs of a project.
    const ids = designs.flatMap(idsOf).filter((name) => !/^(bg|clip|frame|photo)-/.test(name!));
    expect(ids).toHaveLength(new Set(ids).size);
  }
});

test('a layout has as many photos as its catalogue says, all on the page', () => {
  const assets = layoutAssets([], 'http://shop');
  // Tag 694 stands for the book layouts with one photo, so asking for it must leave only some of
  // them.
  expect(layoutAssets(['694'], 'http://shop').length).toBeLessThan(assets.length);
  for (const { id, imageCount, textCount } of assets) {
    const { components } = layoutDocument(id as string) as unknown as {
      components: { type: string; x: number; y: number; width: number; height: number }[];
    };
    // The document is built apart from the catalogue entry, so the counts could drift; a text is
    // one more component.
    expect(components).toHaveLength(Number(imageCount) + Number(textCount));
    // Photos that run over the edge say so by a little more than the page.
    const isInside = components.every(
      ({ x, y, width, height }) => x >= -0.005 && y >= -0.005 && x + width < 1.0051 && y + height < 1.0051,
    );
    // Canvas layouts reach from -0.005 to 1.005. The upper limit of 1.0051 leaves room for
    // rounding when position and size are added.
    expect(isInside).toBe(true);
  }
});
