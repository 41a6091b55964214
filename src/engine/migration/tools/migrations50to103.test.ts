import { describe, expect, test } from 'vitest';
import { componentCases, documentCases, migrate, type Case } from './cases';
import { MigrationTool_100_AddDecorationIdToVarnelLabel } from './MigrationTool_100';
import { MigrationTool_101_RenameShowStandardNameDaysPropertyInCalendar } from './MigrationTool_101';
import { MigrationTool_102_AddOutsideDaysPropertyInCalendar } from './MigrationTool_102';
import { MigrationTool_103_AddPutAsidePhotosStoreInAdditionalFields } from './MigrationTool_103';
import { MigrationTool_50_FixBadASCIIChars } from './MigrationTool_50';
import { MigrationTool_97_AddScaleToOldRatioToLayoutComponents } from './MigrationTool_97';
import { MigrationTool_98_AddClientsCustomisationsStoreInAdditionalFields } from './MigrationTool_98';
import { MigrationTool_99_AddIdFromDesignAndTreatAsUniqueToSlide } from './MigrationTool_99';

type Visits = Parameters<typeof componentCases>[1];

/** One key of the given components: its values before and after the step. */
const keyCases = (version: number, visits: Visits, component: object, key: string, values: [unknown, unknown][]) =>
  componentCases(
    version,
    visits,
    values.map(([before, after]): Case => [
      `${key} ${JSON.stringify(before)} becomes ${JSON.stringify(after)}`,
      { ...component, [key]: before },
      { ...component, [key]: after },
    ]),
  );
const fieldCases = (version: number, place: string, key: string, values: [unknown, unknown][]) =>
  documentCases(
    version,
    place,
    values.map(([before, after]): Case => [
      `${key} ${JSON.stringify(before)} becomes ${JSON.stringify(after)}`,
      place === 'every slide' ? { slides: [{ [key]: before }] } : { [place]: { [key]: before } },
      place === 'every slide' ? { slides: [{ [key]: after }] } : { [place]: { [key]: after } },
    ]),
  );

const label = { type: 'varnelLabel' };
const monthLabel = { type: 'calendarMonthLabel' };
const photo = { type: 'contentImage' };

describe('step to 50, repaired texts', () => {
  const tool = new MigrationTool_50_FixBadASCIIChars();
  const broken = (text: string) => String.fromCharCode(...new TextEncoder().encode(text));

  test('every covered character comes back from its bytes, no other does', () => {
    expect(tool.signMap.size).toBe(2080);
    for (const character of ['\u0080', 'é', 'Ł', 'Ж', '\u06ff', 'ἀ', '—', '’', '€', '\u20cf']) {
      expect(tool.fixText(`a${broken(character)}b${broken(character)}`)).toBe(`a${character}b${character}`);
    }
    for (const character of ['\u0700', '\u1eff', '\u2070', '\u20d0', '™', '😀']) {
      expect(tool.fixText(broken(character))).toBe(broken(character));
    }
  });

  test.each([
    ['sound text stays', 'Życzenia — 50 €, à côté', 'Życzenia — 50 €, à côté'],
    ['broken twice, "é" comes back whole', broken(broken('é')), 'é'],
    ['the lowest codes lose one layer only', broken(broken('©')), broken('©')],
    ['bytes read by another table stay', '\u00e2\u20ac\u2122', '\u00e2\u20ac\u2122'],
  ])('%s', (_rule, text, fixed) => {
    expect(tool.fixText(text)).toBe(fixed);
  });
});
test('the step to 50 repairs as if each entry of its table went through the text in turn', () => {
  const tool = new MigrationTool_50_FixBadASCIIChars();
  // Leads and followers of broken sequences in every mixture, from a fixed row of chance.
  const characters = 'a\u00c2\u00c3\u00c4\u00db\u00e1\u00e2\u0080\u0082\u0083\u0084\u0099\u00a0\u00a9\u00bc\u00bf';
  let seed = 1;
  const next = () => (seed = (seed * 48271) % 0x7fffffff);
  for (let run = 0; run < 300; run += 1) {
    const text = Array.from({ length: 40 }, () => characters[next() % characters.length]).join('');
    let expected = text;
    for (const [broken, code] of tool.signMap) expected = expected.replaceAll(broken, String.fromCharCode(code));
    expect(tool.fixText(text)).toBe(expected);
  }
});
componentCases(50, 'slides', [
  ['repairs the text only', { ...label, text: 'Ã©', promptText: 'Ã©' }, { ...label, text: 'é', promptText: 'Ã©' }],
  ['leaves labels without text', { ...label, text: null }, { ...label, text: null }],
  ['leaves labels of calendars', { ...monthLabel, text: 'Ã©' }, { ...monthLabel, text: 'Ã©' }],
]);

describe('step to 52, barcodes', () => {
  test('belong to their slide, global ones to the last page', () => {
    const barcodes = [{ type: 'barcode' }, { type: 'barcode', mode: 'lastPageMode' }, { type: 'logo' }];
    expect(migrate(52, { slides: [{ components: barcodes }], globalComponents: barcodes })).toEqual({
      slides: [{ components: [{ type: 'barcode', mode: 'normalMode' }, barcodes[1], barcodes[2]] }],
      globalComponents: [{ type: 'barcode', mode: 'lastPageMode' }, barcodes[1], barcodes[2]],
    });
  });
});
keyCases(53, 'slides, globals', { type: 'barcode' }, 'color', [
  [undefined, '#414141'],
  [0, '#414141'],
  ['#ffffff', '#ffffff'],
]);
keyCases(54, 'slides', photo, 'isCalledResetImageRectToFill', [
  [undefined, true],
  [null, null],
  [false, false],
]);
fieldCases(55, 'every slide', 'layoutMode', [['oneArea', 'twoAreas']]);
keyCases(56, 'slides, globals', { ...label, promptText: 'Your text' }, 'state', [
  ['', 'prompt'],
  ['locked', 'locked'],
]);
componentCases(56, 'slides, globals', [
  ['an empty prompt is none', { ...label, promptText: '' }, { ...label, promptText: '', state: 'normal' }],
  ['only for texts', { ...monthLabel, promptText: 'a' }, { ...monthLabel, promptText: 'a', state: 'normal' }],
]);
fieldCases(57, 'every slide', 'layoutMode', [
  ['twoAreas', 'singlePage'],
  ['oneArea', 'fullSpread'],
  ['other', 'other'],
]);
keyCases(59, 'slides, layout', photo, 'state', [
  ['locked', 'normal'],
  ['prompt', 'prompt'],
]);
keyCases(59, 'slides, layout', label, 'state', [['locked', 'locked']]);
keyCases(60, 'slides', { type: 'clipart' }, 'tags', [
  [undefined, []],
  [null, null],
]);
documentCases(60, 'both backgrounds of every slide', [
  [
    'adds the list where a background is',
    {
      slides: [
        { components: [], background: { primary: {}, secondary: { tags: null } } },
        { components: [], background: { primary: null } },
        { components: [] },
      ],
    },
    {
      slides: [
        { components: [], background: { primary: { tags: [] }, secondary: { tags: null } } },
        { components: [], background: { primary: null } },
        { components: [] },
      ],
    },
  ],
]);
documentCases(61, 'the presentation', [
  ['adds the flag', {}, { useShortSlideIds: false }],
  ['keeps null', { useShortSlideIds: null }, { useShortSlideIds: null }],
]);
componentCases(62, 'slides, globals', [
  ['moves the offset', { ...monthLabel, monthOffset: 3, offset: 7 }, { ...monthLabel, offset: 3 }],
  ['leaves a 0 beside it', { ...monthLabel, monthOffset: 0, offset: 7 }, { ...monthLabel, monthOffset: 0, offset: 0 }],
  ['adds a missing one', { type: 'calendarYearLabelData' }, { type: 'calendarYearLabelData', offset: 0 }],
  ['leaves texts', { ...label, monthOffset: 3 }, { ...label, monthOffset: 3 }],
]);
keyCases(64, 'slides, globals', monthLabel, 'offset', [
  [null, 0],
  ['', 0],
  [5, 5],
]);
keyCases(65, 'globals', label, 'tags', [
  [undefined, []],
  [null, null],
]);

fieldCases(66, 'loadedSaveDebugData', 'badlyDecodedOrIncorrectSizePhotos', [
  [null, []],
  [[1], [1]],
]);
fieldCases(67, 'loadedSaveDebugData', 'photosUploadedFromCorruptedBrowser', [[undefined, []]]);
fieldCases(69, 'loadedSaveDebugData', 'projectValidationStatus', [
  [null, ''],
  ['ok', 'ok'],
]);
for (const version of [66, 67, 69]) {
  documentCases(version, 'loadedSaveDebugData', [['passes over a missing record', { a: 1 }, { a: 1 }]]);
}

test('step to 68 adds the project settings, keys in the order of a new record', () => {
  const off = '{"value":null,"isEnabled":false}';
  const migrated = migrate(68, { additionalFields: {} });
  expect(JSON.stringify(migrated)).toBe(
    `{"additionalFields":{"projectSettings":{"__type":"ProjectSettingsData","dynamicLayoutPhotosGap":${off},` +
      `"dynamicLayoutMargin":${off},"desiredPagesCount":${off},"slidesBackgroundColor":${off},"photosFrame":${off},` +
      `"fonts":${off},"photosDensity":${off},"photoSelectionMode":${off},"defaultFontPreset":null,` +
      `"savedFontsPresets":[],"recentlyUsedColors":[],"recentlyUsedFontsFamily":[]}}}`,
  );
});
fieldCases(68, 'additionalFields', 'projectSettings', [[null, null]]);

componentCases(70, 'slides', [
  ['photo frames', { ...photo, opacity: 0.5, frameOpacity: 1 }, { ...photo, opacity: 0.5, frameOpacity: 0.5 }],
  ['borders of shapes', { type: 'ellipse', opacity: 0 }, { type: 'ellipse', opacity: 0, borderOpacity: 0 }],
  ['no others', { ...label, opacity: 0.5 }, { ...label, opacity: 0.5 }],
]);
keyCases(71, 'slides', monthLabel, 'fontSizesLimitedFromCT', [[true, false]]);

for (const [version, key, value] of [
  [72, 'usedPhotos', []],
  [73, 'badlyUploadedPhotos', []],
  [75, 'smartAnalyticsGroupId', ''],
] as const) {
  fieldCases(version, 'additionalFields', key, [
    [undefined, value],
    [null, null],
  ]);
}
keyCases(74, 'slides, globals', monthLabel, 'verticalAlign', [
  [null, 'top'],
  ['', ''],
]);
componentCases(74, 'slides, globals', [['leaves barcodes', { type: 'barcode' }, { type: 'barcode' }]]);
keyCases(76, 'slides, globals', { type: 'barcode' }, 'blendMode', [
  ['', 'normal'],
  ['multiply', 'multiply'],
]);

const layoutIds = {
  __type: 'SlideLayoutExtraData',
  primaryLayoutAssetId: '',
  primaryLayoutTagId: '',
  secondaryLayoutAssetId: '',
  secondaryLayoutTagId: '',
};
fieldCases(77, 'every slide', 'slideLayoutExtraData', [
  [null, layoutIds],
  [{ a: 1 }, { a: 1 }],
]);
const calendarFamily = { productFamily: { productType: 'calendar' } };
const celebrations = (repeat: boolean) => ({ additionalFields: { userCelebrations: [null, { repeat }] } });
documentCases(78, 'additionalFields', [
  ['repeats the events of calendars', celebrations(false), celebrations(true), calendarFamily],
  ['not of other products', celebrations(false), celebrations(false), { productFamily: { productType: 'photobook' } }],
  ['nor without a product family', celebrations(false), celebrations(false)],
  ['passes over missing fields', { a: 1 }, { a: 1 }, calendarFamily],
]);
fieldCases(79, 'every slide', 'slideLayoutExtraData', [
  [null, { ...layoutIds, dynamicLayoutMargin: null, dynamicLayoutPhotosGap: null }],
  [
    { dynamicLayoutMargin: 0, dynamicLayoutPhotosGap: 5 },
    { dynamicLayoutMargin: null, dynamicLayoutPhotosGap: 5 },
  ],
]);

const sizes = (availableFontSizesFromCT: unknown, fontSizesLimitedFromCT?: boolean) => ({
  ...monthLabel,
  availableFontSizesFromCT,
  fontSizesLimitedFromCT,
});
componentCases(80, 'slides, globals', [
  ['a limited label keeps no choice', sizes([10, 12], true), sizes([])],
  ['a free one keeps its sizes', sizes([10, 12], false), sizes([10, 12])],
  ['or has them all', sizes(undefined, false), sizes(null)],
  ['leaves photos', photo, photo],
]);

const monthGrid = (layout: object) => ({ __type: 'CalendarCompData', layout: { type: 'gridLayout', ...layout } });
componentCases(81, 'slides, globals', [
  [
    'limits both widths to 1',
    monthGrid({ cellTextWidth: 1.15, daysNamesTextWidth: 1.2 }),
    monthGrid({ cellTextWidth: 1, daysNamesTextWidth: 1 }),
  ],
  ['keeps smaller ones', monthGrid({ daysNamesTextWidth: 0.8 }), monthGrid({ daysNamesTextWidth: 0.8 })],
  [
    'leaves week calendars',
    monthGrid({ type: 'weekGridLayout', cellTextWidth: 1.5 }),
    monthGrid({ type: 'weekGridLayout', cellTextWidth: 1.5 }),
  ],
]);
fieldCases(82, 'every slide', 'extraData', [
  ['', { wasConfigScriptImageSizeReadyHandlerCalled: false }],
  [{}, {}],
]);
fieldCases(83, 'every slide', 'smartThemePageConfig', [
  [null, { __type: 'SmartThemePageConfig', slideExcludedFromSmart: false }],
  [{}, {}],
]);

for (const [version, visits] of [
  [84, 'slides'],
  [85, 'globals'],
] as const) {
  componentCases(version, visits, [
    ['adds the spacing', { ...monthLabel, letterSpacing: null }, { ...monthLabel, letterSpacing: null, lineHeight: 0 }],
    ['each by itself', { ...label, lineHeight: null }, { ...label, letterSpacing: 0, lineHeight: null }],
    ['to texts only', photo, photo],
  ]);
}

const calendar = (layout: object | null, type = 'CalendarCompData') => ({ type, layout });
const aligned = (align: string) => ({
  weekDayNamesVerticalAlign: align,
  numbersVerticalAlign: align,
  nameDaysVerticalAlign: align,
});
componentCases(86, 'slides, globals', [
  [
    'rows centre their texts',
    calendar({ type: 'horizontalLine', numbersVerticalAlign: 'bottom', nameDaysVerticalAlign: null }),
    calendar({ type: 'horizontalLine', ...aligned('middle'), numbersVerticalAlign: 'bottom' }),
  ],
  [
    'an old name is unknown yet',
    calendar({ type: 'monthVerticalLine' }),
    calendar({ type: 'monthVerticalLine', ...aligned('top') }),
  ],
  ['needs a layout', calendar(null), calendar(null)],
]);
componentCases(87, 'slides, globals', [
  [
    'renames vertical lines and centres them',
    calendar({ type: 'monthVerticalLine' }),
    calendar({ type: 'verticalLine', ...aligned('middle') }),
  ],
  [
    'keeps aligns that are set',
    calendar({ type: 'verticalLine', ...aligned('top') }),
    calendar({ type: 'verticalLine', ...aligned('top') }),
  ],
  [
    'renames week grids',
    calendar({ type: 'weekGrid' }, 'calendarWeekData'),
    calendar({ type: 'weekGridLayout' }, 'calendarWeekData'),
  ],
  ['needs a layout', calendar(null), calendar(null)],
]);
keyCases(88, 'slides', monthLabel, 'aiGeneratedText', [
  [undefined, ''],
  [null, null],
]);
keyCases(89, 'globals', { type: 'calendarYearLabelData' }, 'aiGeneratedText', [[undefined, '']]);
keyCases(90, 'slides, globals', { type: 'calendarWeekData', celebrationColor: 255 }, 'holidayColor', [
  [undefined, 255],
  [null, null],
]);
fieldCases(91, 'additionalFields', 'slideIdsAffectedByLayoutRecomposition', [[['a'], []]]);
keyCases(92, 'globals', label, 'tags', [
  [null, []],
  [[1], [1]],
]);
keyCases(93, 'slides, globals', photo, 'scaleToOldRatio', [
  [null, false],
  [true, true],
]);
const design = { designId: 'a', designCoverId: 'b', designBlockId: 'c' };
documentCases(94, 'additionalFields', [
  [
    'empties the design ids',
    { additionalFields: design },
    { additionalFields: { designId: null, designCoverId: null, designBlockId: null } },
  ],
]);
documentCases(95, 'additionalFields', [
  ['removes them', { additionalFields: { ...design, a: 1 } }, { additionalFields: { a: 1 } }],
]);
fieldCases(96, 'additionalFields', 'projectParams', [
  [null, []],
  [[1], [1]],
]);
fieldCases(98, 'additionalFields', 'clientsCustomizationData', [
  ['', null],
  [{}, {}],
]);
documentCases(99, 'every slide', [
  [
    'replaces both keys',
    { slides: [{ idFromDesign: 'a', treatAsUnique: true }] },
    { slides: [{ idFromDesign: '', treatAsUnique: false }] },
  ],
]);
keyCases(100, 'slides, globals', label, 'decorationId', [
  [null, 'NO_DECORATION'],
  ['', ''],
]);
keyCases(100, 'slides, globals', monthLabel, 'decorationId', [[null, null]]);

const nameDays = (more: object) => ({ type: 'calendarWeekData', ...more });
componentCases(101, 'slides, globals', [
  ['renames the flag', nameDays({ showStandardNameDays: true }), nameDays({ showNameDays: true })],
  [
    'a calendar with a value under the new name keeps both',
    nameDays({ showStandardNameDays: true, showNameDays: false }),
    nameDays({ showStandardNameDays: true, showNameDays: false }),
  ],
]);
componentCases(102, 'slides, globals', [
  [
    'adds the days of other months to month grids',
    calendar({ type: 'gridLayout', showOutsideDays: true, outsideDaysColor: null }),
    calendar({ type: 'gridLayout', showOutsideDays: true, outsideDaysColor: 0 }),
  ],
  ['not to lines', calendar({ type: 'verticalLine' }), calendar({ type: 'verticalLine' })],
  [
    'nor to weeks',
    calendar({ type: 'gridLayout' }, 'calendarWeekData'),
    calendar({ type: 'gridLayout' }, 'calendarWeekData'),
  ],
  ['nor without a layout', calendar(null), calendar(null)],
]);
fieldCases(103, 'additionalFields', 'putAsidePhotos', [
  ['', []],
  [[1], [1]],
]);

test('step to 97 changes layouts only', () => {
  const components = [{ scaleToOldRatio: true }, { scaleToOldRatio: null }, {}];
  const scaled = [true, false, false].map((scaleToOldRatio) => ({ scaleToOldRatio }));
  expect(migrate(97, { components }, {}, 'layout')).toEqual({ components: scaled });
  expect(migrate(97, { slides: [{ components }] })).toEqual({ slides: [{ components }] });
});

describe('the last steps can be taken back', () => {
  const document = () => ({
    slides: [
      { components: [{ ...label }, calendar({ type: 'gridLayout' }), nameDays({ showStandardNameDays: true })] },
    ],
    globalComponents: [{ ...label }],
    additionalFields: { usedPhotos: [] },
  });
  test.each([
    new MigrationTool_98_AddClientsCustomisationsStoreInAdditionalFields(),
    new MigrationTool_99_AddIdFromDesignAndTreatAsUniqueToSlide(),
    new MigrationTool_100_AddDecorationIdToVarnelLabel(),
    new MigrationTool_101_RenameShowStandardNameDaysPropertyInCalendar(),
    new MigrationTool_102_AddOutsideDaysPropertyInCalendar(),
    new MigrationTool_103_AddPutAsidePhotosStoreInAdditionalFields(),
  ])('$constructor.name', (tool) => {
    const migrated = tool.migrateRawPresentation(document() as never);
    expect(migrated).not.toEqual(document());
    expect(tool.reversePresentation(migrated as never)).toEqual(document());
  });

  test('also on layouts', () => {
    const tool = new MigrationTool_97_AddScaleToOldRatioToLayoutComponents();
    expect(tool.reverseLayout(tool.migrateLayout({ components: [{}] }))).toEqual({ components: [{}] });
  });
});
