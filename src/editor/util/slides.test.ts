import { expect, test } from 'vitest';
import { ProductType } from '@/engine/constants/ProductType';
import { WorkspaceSplit } from '@/engine/constants/WorkspaceSplit';
import { ColorUtil } from './ColorUtil';
import { LayoutTagUtil } from './LayoutTagUtil';
import { PresentationUtil } from './PresentationUtil';
import { SlideComponentUtil } from './SlideComponentUtil';
import { TextUtil } from './TextUtil';

const { HORIZONTAL, VERTICAL, JOINED } = WorkspaceSplit;

test.each([
  ['left of the middle', HORIZONTAL, [0.1, 0.2, 0.39, 0.9, 0], 'left'],
  ['up to the middle', HORIZONTAL, [0.4, 0, 0.1, 1, 0], 'both'],
  ['from the middle on', HORIZONTAL, [0.5, 0, 0.5, 1, 0], 'right'],
  ['turned over the middle', HORIZONTAL, [0.6, 0.2, 0.2, 0.2, 90], 'both'],
  ['turned and short', HORIZONTAL, [0.6, 0.2, 0.2, 0.05, 90], 'right'],
  ['on the lower page', VERTICAL, [0, 0.5, 1, 0.2, 0], 'bottom'],
  ['on the upper page', VERTICAL, [0, 0.1, 1, 0.2, 0], 'top'],
  ['on a single page', JOINED, [0.6, 0, 0.1, 0.1, 0], 'full'],
] as const)('a component %s', (_case, split, [x, y, width, height, rotation], page) => {
  expect(SlideComponentUtil.getPagePosition(split, { x, y, width, height, rotation })).toBe(page);
});

test('colours keep to the range that documents can hold', () => {
  expect([255, 0, -1, 0x1000000].map(ColorUtil.decimalToHex)).toEqual(['#0000FF', '#000000', '#000000', '#FFFFFF']);
  expect(['#ffffff', '7CC57C'].map(ColorUtil.hexToDecimal)).toEqual([0xffffff, 0x7cc57c]);
});

test('texts lose what the lab cannot print', () => {
  expect(TextUtil.customRemoveEmoji('Sun \u2600 25 łóżko 😀𠀀!')).toEqual({
    textWithoutEmoji: 'Sun  25 łóżko !',
    emoji: '\u2600😀𠀀',
  });
});

test.each([
  ['14', [0, 1, 2, 9, 12], ['694', '694', '695', '702', '704']],
  ['78', [1, 9, 10], ['2267', '2275', '2276']],
  ['79', [2, 11], ['2280', '2288']],
  ['75', [0, 12], ['2091', '2091']],
  ['15', [1], []],
] as const)('the layouts that family %s offers first', (familyId, counts, expected) => {
  const tagIds: string[] = [];
  const slide = { setSelectedLayoutTagId: (tagId: string) => void tagIds.push(tagId) };
  for (const count of counts) LayoutTagUtil.getLayoutTagIdForPage(familyId, count, slide, 'left');
  expect(tagIds).toEqual(expected);
});

const { CALENDAR, PHOTOBOOK } = ProductType;
const endPapers = { areFirstAndLastPageNotEditable: true };
const noEndPapers = { areFirstAndLastPageNotEditable: false };
test.each([
  ['a calendar', CALENDAR, 1, null, null, [[13, 13]]],
  [
    'a book with end papers',
    PHOTOBOOK,
    2,
    {},
    endPapers,
    [
      [12, 20],
      [2, 1],
      [1, 0],
    ],
  ],
  [
    'a book without them',
    PHOTOBOOK,
    2,
    {},
    noEndPapers,
    [
      [12, 22],
      [2, 2],
    ],
  ],
  ['a book without a cover', PHOTOBOOK, 2, null, endPapers, [[10, 18]]],
  ['a cover alone', PHOTOBOOK, 2, {}, null, [[5, 0]]],
] as const)('the pages of %s', (_case, productType, pagesPerSlide, coverWorkspace, blockWorkspace, counts) => {
  for (const [slides, pages] of counts) {
    const workspaces = { coverWorkspace, blockWorkspace };
    const family = { productType, pagesPerSlide };
    expect(PresentationUtil.getNumberOfPagesFromSlidesNumber(slides, family, workspaces)).toBe(pages);
  }
});
