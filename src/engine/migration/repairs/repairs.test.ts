import { afterEach, describe, expect, test, vi } from 'vitest';
import { YolEditorEventLogger } from '@/engine/base/YolEditorEventLogger';
import { postMigrationRawFixers, preMigrationRawFixers } from './rawFixers';
import { YolMigrationRawFixer_CleanAllShouldSmartCropFlags } from './YolMigrationRawFixer_CleanAllShouldSmartCropFlags';
import { YolMigrationRawFixer_Const_FixPersonalizeId } from './YolMigrationRawFixer_Const_FixPersonalizeId';
import { YolMigrationRawFixer_FixDuplicatedBackgroundComps } from './YolMigrationRawFixer_FixDuplicatedBackgroundComps';
import { YolMigrationRawFixer_FixMobileMissingCoordinateTypes } from './YolMigrationRawFixer_FixMobileMissingCoordinateTypes';
import { YolMigrationRawFixer_OverrideVarnelLabelTextAlignJustify } from './YolMigrationRawFixer_OverrideVarnelLabelTextAlignJustify';
import { YolMigrationRawFixer_OverrideVarnelLabelTextVerticalAlign } from './YolMigrationRawFixer_OverrideVarnelLabelTextVerticalAlign';
import { YolMigrationRawFixer_RemoveDuplicatedComps } from './YolMigrationRawFixer_RemoveDuplicatedComps';
import { YolMigrationRawFixer_RemoveEmptyCliparts } from './YolMigrationRawFixer_RemoveEmptyCliparts';
import { YolMigrationRawFixer_RemoveNullComps } from './YolMigrationRawFixer_RemoveNullComps';
import { YolMigrationRawFixer_RemoveNullEditorDpi } from './YolMigrationRawFixer_RemoveNullEditorDpi';
import { YolMigrationRawFixer_RemoveNullsFromUserCelebrations } from './YolMigrationRawFixer_RemoveNullsFromUserCelebrations';
import { YolMigrationRawFixer_VarnelLabelColorHexToDecimal } from './YolMigrationRawFixer_VarnelLabelColorHexToDecimal';
import type { RawPresentation, YolMigrationRawFixerBase } from './YolMigrationRawFixerBase';

type Fixer = new () => YolMigrationRawFixerBase;

const handleEvent = vi.spyOn(YolEditorEventLogger, 'handleEvent');
afterEach(() => handleEvent.mockClear());
const reports = () => handleEvent.mock.calls.map(([{ event }]) => event);

/** The facade goes on with the document that it handed in, so only what changed in place counts. */
function repair(Pass: Fixer, document: object): unknown {
  const copy = JSON.parse(JSON.stringify(document)) as RawPresentation;
  const pass = new Pass();
  expect(pass.name).toBe(Pass.name);
  expect(pass.fixPresentation(copy)).toBe(copy);
  return copy;
}
const onSlides = (...slides: object[][]) => ({ slides: slides.map((components) => ({ components })) });

describe('components, mended on slides and among the global ones', () => {
  const shape = { type: 'ellipse', color: '#414141', textAlign: 'justify', verticalAlign: 'middle' };
  const cases: [Fixer, alsoGlobal: boolean, before: object, after: object][] = [
    [
      YolMigrationRawFixer_FixMobileMissingCoordinateTypes,
      true,
      { coordinateType: '' },
      { coordinateType: 'contentBox' },
    ],
    [YolMigrationRawFixer_FixMobileMissingCoordinateTypes, true, { coordinateType: 'a' }, { coordinateType: 'a' }],
    [
      YolMigrationRawFixer_CleanAllShouldSmartCropFlags,
      false,
      { type: 'contentImage', shouldSmartCrop: true },
      { type: 'contentImage', shouldSmartCrop: false },
    ],
    [
      YolMigrationRawFixer_CleanAllShouldSmartCropFlags,
      false,
      { type: 'contentImage' },
      { type: 'contentImage', shouldSmartCrop: false },
    ],
    [YolMigrationRawFixer_Const_FixPersonalizeId, false, { personalizeId: 5 }, { personalizeId: '' }],
    [YolMigrationRawFixer_Const_FixPersonalizeId, false, { personalizeId: 'a' }, { personalizeId: 'a' }],
    [
      YolMigrationRawFixer_VarnelLabelColorHexToDecimal,
      true,
      { type: 'varnelLabel', color: '#414141' },
      { type: 'varnelLabel', color: 4276545 },
    ],
    [
      YolMigrationRawFixer_VarnelLabelColorHexToDecimal,
      true,
      { type: 'calendarMonthLabel', color: '#fff' },
      { type: 'calendarMonthLabel', color: 0xffffff },
    ],
    [
      YolMigrationRawFixer_VarnelLabelColorHexToDecimal,
      true,
      { type: 'varnelLabel', color: 255 },
      { type: 'varnelLabel', color: 255 },
    ],
    [YolMigrationRawFixer_VarnelLabelColorHexToDecimal, true, shape, shape],
    [
      YolMigrationRawFixer_OverrideVarnelLabelTextAlignJustify,
      true,
      { type: 'varnelLabel', textAlign: 'justify' },
      { type: 'varnelLabel', textAlign: 'left' },
    ],
    [YolMigrationRawFixer_OverrideVarnelLabelTextAlignJustify, true, shape, shape],
    [
      YolMigrationRawFixer_OverrideVarnelLabelTextVerticalAlign,
      true,
      { type: 'varnelLabel' },
      { type: 'varnelLabel', verticalAlign: 'top' },
    ],
    [YolMigrationRawFixer_OverrideVarnelLabelTextVerticalAlign, true, shape, shape],
  ];
  for (const [Pass, alsoGlobal, before, after] of cases) {
    test(`${Pass.name.replace('YolMigrationRawFixer_', '')}: ${JSON.stringify(before)}`, () => {
      const document = { ...onSlides([before], [before]), globalComponents: [null, before] };
      expect(repair(Pass, document)).toEqual({
        ...onSlides([after], [after]),
        globalComponents: [null, alsoGlobal ? after : before],
      });
    });
  }
});

test('backgrounds refer to the bleed box unless they say otherwise', () => {
  const slide = (primary: object) => ({ components: [], background: { primary, secondary: null } });
  const document = { slides: [slide({}), { components: [] }, slide({ coordinateType: 'a' })], globalComponents: [] };
  expect(repair(YolMigrationRawFixer_FixMobileMissingCoordinateTypes, document)).toEqual({
    ...document,
    slides: [slide({ coordinateType: 'bleedBox' }), { components: [] }, slide({ coordinateType: 'a' })],
  });
});

test('all empty places of slides go, with one report', () => {
  const document = { ...onSlides([{ id: 'a' }, null!, null!, { id: 'b' }], [null!]), globalComponents: [null] };
  expect(repair(YolMigrationRawFixer_RemoveNullComps, document)).toEqual({
    ...onSlides([{ id: 'a' }, { id: 'b' }], []),
    globalComponents: [null],
  });
  expect(reports()).toEqual(['CompData is null before running the migration tool ']);
});

test.each([...preMigrationRawFixers, ...postMigrationRawFixers])(
  'an empty place among the slides keeps no pass from its work: $name',
  (Pass) => {
    const document = { slides: [null, { components: [] }], globalComponents: [] };
    expect(repair(Pass, document)).toEqual(document);
  },
);

test('an editor resolution of null goes, 0 stays', () => {
  expect(repair(YolMigrationRawFixer_RemoveNullEditorDpi, { editorDpi: null })).toEqual({});
  expect(repair(YolMigrationRawFixer_RemoveNullEditorDpi, { editorDpi: 0 })).toEqual({ editorDpi: 0 });
});

test('cliparts without a picture go, also side by side', () => {
  const empty = { type: 'clipart', assetId: '' };
  const kept = [{ type: 'clipart', assetId: 'a' }, { type: 'contentImage' }];
  expect(repair(YolMigrationRawFixer_RemoveEmptyCliparts, onSlides([empty, { type: 'clipart' }, ...kept]))).toEqual(
    onSlides(kept),
  );
});

test('of components with one id the first stays; those without an id all stay', () => {
  const a = { id: 'a', type: 'clipart' };
  const nameless = [{ id: '' }, { id: '' }, { id: null }, { id: null }, {}, {}];
  const document = { ...onSlides([a, a, ...nameless], [{ id: 'b' }], [a]), globalComponents: [a] };
  const repaired = { ...onSlides([a, ...nameless], [{ id: 'b' }], []), globalComponents: [a] };
  expect(repair(YolMigrationRawFixer_RemoveDuplicatedComps, document)).toEqual(repaired);
  expect(reports()).toEqual([
    'removed duplicated component, slideIdx: 0, type: clipart, id: a\n' +
      'removed duplicated component, slideIdx: 2, type: clipart, id: a',
  ]);
});

test('empty places among celebrations go, with a report only then', () => {
  const celebrations = (...userCelebrations: unknown[]) => ({ additionalFields: { userCelebrations } });
  const Pass = YolMigrationRawFixer_RemoveNullsFromUserCelebrations;
  expect(repair(Pass, celebrations(null, { id: 'a' }, null))).toEqual(celebrations({ id: 'a' }));
  expect(repair(Pass, celebrations({ id: 'a' }))).toEqual(celebrations({ id: 'a' }));
  expect(repair(Pass, {})).toEqual({});
  expect(reports()).toEqual(['Removed null userCelebrations.']);
});

test('the halves of a background get ids of their own', () => {
  const slide = (id: string, secondary: string) => ({
    id,
    background: { primary: { id: 'p' }, secondary: { id: secondary } },
  });
  const document = { slides: [slide('s0', 'p'), slide('s1', 'other'), { id: 's2' }, slide('s3', 'p')] };
  const repaired = repair(YolMigrationRawFixer_FixDuplicatedBackgroundComps, document) as typeof document;
  const ids = repaired.slides.map((repairedSlide) =>
    'background' in repairedSlide ? repairedSlide.background.secondary.id : null,
  );
  expect(new Set([...ids, 'p']).size).toBe(5);
  expect(ids[1]).toBe('other');
  expect(reports()).toEqual([
    [0, 3]
      .map(
        (index) =>
          `changed id of secondary slide background, slideId: s${index}, id (from -> to): \n\t\t\t\t\t\tp -> ${ids[index]}`,
      )
      .join('\n'),
  ]);
});
