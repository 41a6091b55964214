import { describe, expect, test } from 'vitest';
import { componentCases, documentCases, migrate, type Case } from './cases';
import { migrationTools } from './table';

const background = (primary: object, secondary: object = {}, more: object = {}) => ({
  slides: [{ background: { ...more, primary, secondary } }],
});
const calendar = (layout: object | null, more: object = {}) => ({ __type: 'CalendarCompData', ...more, layout });
const globals = (...globalComponents: object[]) => ({ globalComponents });

/** Rows for the layout of global calendars: a calendar of the same shape on a slide must stay as it is. */
const calendarCases = (version: number, cases: Case[]) =>
  componentCases(
    version,
    'globals',
    cases.map(([rule, before, after, context]) => [rule, calendar(before), calendar(after), context]),
  );

const newFields = { __type: 'PresentationAdditionalFields', borderColor: '#000000' };
documentCases(1, 'additionalFields', [
  ['adds the record', {}, { additionalFields: newFields }],
  ['replaces a list by the record', { additionalFields: [1] }, { additionalFields: newFields }],
  [
    'keeps what a record holds and fills an empty colour',
    { additionalFields: { a: 1, borderColor: '' } },
    { additionalFields: { a: 1, borderColor: '#000000' } },
  ],
  ['keeps a colour', { additionalFields: { borderColor: '#fff' } }, { additionalFields: { borderColor: '#fff' } }],
]);

componentCases(3, 'slides, layout', [
  ['renames the oldest text labels', { type: 'varnelLabelSimple' }, { type: 'varnelLabel' }],
  ['leaves other components alone', { type: 'clipart' }, { type: 'clipart' }],
]);

const oldBackground = (primary: string, secondary: string, applyPrimaryBackgroundToFullPage: boolean) => ({
  __type: 'BackgroundData',
  primary: { __type: 'PartialBackgroundData', assetId: primary },
  secondary: { __type: 'PartialBackgroundData', assetId: secondary },
  applyPrimaryBackgroundToFullPage,
});
documentCases(4, 'every slide', [
  [
    'gathers the background ids and keeps the old keys',
    { slides: [{ backgroundAssetId: 'a' }, { backgroundAssetId: 'a', backgroundAssetId2: 'b' }, { background: null }] },
    {
      slides: [
        { backgroundAssetId: 'a', background: oldBackground('a', '', true) },
        { backgroundAssetId: 'a', backgroundAssetId2: 'b', background: oldBackground('a', 'b', false) },
        { background: oldBackground('', '', true) },
      ],
    },
  ],
  [
    'keeps a background that is there',
    { slides: [{ backgroundAssetId: 'a', background: { primary: 1 } }] },
    { slides: [{ backgroundAssetId: 'a', background: { primary: 1 } }] },
  ],
]);

const font = (type: string, name: string) => ({ type, font: name });
componentCases(5, 'slides', [
  ['renames Gotham', font('varnelLabel', 'Gotham Rounded Book'), font('varnelLabel', 'Gotham Rounded')],
  ['renames Old Standard', font('varnelLabel', 'Old Standard'), font('varnelLabel', 'Old Standard TT')],
  ['needs the exact name', font('varnelLabel', 'old standard'), font('varnelLabel', 'old standard')],
  ['leaves calendar labels', font('calendarMonthLabel', 'Old Standard'), font('calendarMonthLabel', 'Old Standard')],
]);

componentCases(6, 'slides, globals', [
  [
    'moves the render keys and removes a new key without an old one',
    { type: 'varnelLabel', font: 'Trebuchet', weight: 'Bold', renderSlant: 'Italic' },
    { type: 'varnelLabel', font: 'Trebuchet', renderWeight: 'Bold', renderFontFamily: 'Trebuchet MS' },
  ],
  [
    'takes the family of other fonts as it is',
    { type: 'caledarYearLabelData', font: 'constructor', stretch: null },
    { type: 'caledarYearLabelData', font: 'constructor', renderStretch: null, renderFontFamily: 'constructor' },
  ],
  [
    'drops the family without a font',
    { type: 'calendarMonthLabel', renderFontFamily: 'A' },
    { type: 'calendarMonthLabel' },
  ],
  ['leaves photo slots', { type: 'contentImage', weight: 1 }, { type: 'contentImage', weight: 1 }],
]);

componentCases(7, 'globals', [
  ['mends the type of year labels', { type: 'caledarYearLabelData' }, { type: 'calendarYearLabelData' }],
]);

for (const version of [8, 11]) {
  documentCases(version, 'additionalFields', [
    [
      'adds the celebrations',
      { additionalFields: { userCelebrations: null } },
      { additionalFields: { userCelebrations: [] } },
    ],
    ['keeps a list', { additionalFields: { userCelebrations: [1] } }, { additionalFields: { userCelebrations: [1] } }],
  ]);
}

documentCases(9, 'additionalFields', [
  ['adds the fonts', { additionalFields: {} }, { additionalFields: { fontAssetData: [] } }],
  ['keeps a list', { additionalFields: { fontAssetData: [1] } }, { additionalFields: { fontAssetData: [1] } }],
]);

const noSnap = { __type: 'MetricSnap', left: false, right: false, top: false, bottom: false };
componentCases(10, 'slides, layout', [
  [
    'renames "joined" and adds a snap that is off',
    { metricDimensions: { positioningSource: 'joined', snap: null } },
    { metricDimensions: { positioningSource: 'both', snap: noSnap } },
  ],
  [
    'keeps other sources and a snap',
    { metricDimensions: { positioningSource: 'primary', snap: { left: true } } },
    { metricDimensions: { positioningSource: 'primary', snap: { left: true } } },
  ],
  ['leaves components without the record', { metricDimensions: null }, { metricDimensions: null }],
]);

const emptyPlace = { x: null, y: null, width: null, height: null };
const editableImage = {
  type: 'EditableImageData',
  __type: 'EditableImageData',
  imageRotated: 0,
  imageFlippedHorizontally: false,
  imageFlippedVertically: false,
  imageRect: { __type: 'Rect', ...emptyPlace },
  rotation: 0,
  opacity: 1,
  ...emptyPlace,
};
const legacy = { backgroundLegacyRendering: true };
documentCases(12, 'both backgrounds of every slide', [
  [
    'rebuilds each whatever it held, keeping unknown keys',
    background({ assetId: 'a', repositoryName: 'r', x: 0.5, opacity: 0.5, other: 1 }, { assetId: '' }),
    background(
      { ...editableImage, fileData: { __type: 'FileData', id: 'a', repository: 'background' }, other: 1 },
      { ...editableImage, fileData: null },
    ),
  ],
  [
    'marks them when rendering',
    background({}),
    background({ ...editableImage, ...legacy, fileData: null }, { ...editableImage, ...legacy, fileData: null }),
    { forRendering: true },
  ],
]);

const noPosition = { value: 0, unit: '%', align: null };
const metricDimensions = {
  __type: 'MetricDimensions',
  positioningSource: null,
  verticalPosition: { __type: 'VerticalPosition', ...noPosition },
  horizontalPosition: { __type: 'HorizontalPosition', ...noPosition },
  size: null,
  snap: null,
};
documentCases(13, 'both backgrounds of every slide', [
  [
    'replaces the positioning',
    background({ metricDimensions: 1 }),
    background({ metricDimensions }, { metricDimensions }),
  ],
]);

documentCases(15, 'both backgrounds of every slide', [
  [
    'fills the crop window of plain colours only',
    background({ renderBackgroundColor: true, imageRect: { x: null, y: 0.25, height: 1 } }, { imageRect: { x: null } }),
    background(
      { renderBackgroundColor: true, imageRect: { x: 0, y: 0.25, width: 0, height: 1 } },
      { imageRect: { x: null } },
    ),
  ],
  ['passes over a missing background', { slides: [{ background: {} }] }, { slides: [{ background: {} }] }],
]);

const zeroPlace = { x: 0, y: 0, width: 0, height: 0 };
documentCases(16, 'both backgrounds of every slide', [
  [
    'empties every crop window',
    background({ imageRect: { a: 1, x: 0.5 } }, { imageRect: {} }),
    background({ imageRect: { a: 1, ...emptyPlace } }, { imageRect: emptyPlace }),
  ],
  [
    'sets them to 0 when rendering',
    background({ imageRect: { x: 0.5 } }, { imageRect: {} }),
    background({ imageRect: zeroPlace, ...legacy }, { imageRect: zeroPlace, ...legacy }),
    { forRendering: true },
  ],
]);

documentCases(18, 'both backgrounds of every slide', [
  [
    'drops a picture without id',
    background({ fileData: { id: '' } }, { fileData: { repository: 'background' } }),
    background({ fileData: null }, { fileData: null }),
  ],
  ['keeps others', background({ fileData: { id: 'a' } }), background({ fileData: { id: 'a' } })],
]);

documentCases(19, 'additionalFields', [
  [
    'empties the five lists',
    { additionalFields: { assetsClipartData: [1], other: [1] } },
    {
      additionalFields: {
        assetsBackgroundData: [],
        assetsClipartData: [],
        assetsFrameData: [],
        assetsMaskData: [],
        assetsThemePhotoData: [],
        other: [1],
      },
    },
  ],
]);

describe('step to 23, visits both backgrounds of every slide', () => {
  const window = (x: number | null, y: number, width: number, height: number) => ({
    imageRect: { x, y, width, height },
  });
  const whole = window(0, 0, 1, 1);
  const old = (horizontal: string | null, vertical: string | null) => ({
    metricDimensions: { horizontalPosition: { align: horizontal }, verticalPosition: { align: vertical } },
  });
  const positions = (document: object, context?: object) =>
    (migrate(23, document, context) as ReturnType<typeof background>).slides.map((slide) =>
      Object.values(slide.background).flatMap((part) => {
        const data = (part as { positioningData?: Record<string, string> }).positioningData;
        return data ? [`${data.horizontalAlign} ${data.verticalAlign} ${data.keepImageFilled}`] : [];
      }),
    );
  const split = (splitType: string) => ({ project: { workspace: { splitType } } });

  test.each([
    ['whole images keep to the fold', whole, whole, split('split_h'), ['right middle true', 'left middle true']],
    ['also when it lies across', whole, whole, split('split_v'), ['center bottom true', 'center top true']],
    ['joined pages centre', whole, whole, split('joined'), ['center middle true', 'center middle true']],
    ['without project the first fit counts', whole, whole, {}, ['left top true', 'left top true']],
    [
      'a window that touches one side tells the align',
      window(0.2, 0.3, 0.5, 0.5),
      window(0.25, 0, 0.5, 1),
      split('split_h'),
      ['none none false', 'center middle true'],
    ],
    [
      'an empty value fills by default',
      window(null, 0, 0.5, 0.5),
      window(null, 0, 0.5, 0.5),
      split('split_h'),
      ['right middle true', 'left middle true'],
    ],
    [
      'a window as wide as the image fills',
      window(0, 0.3, 1, 0.5),
      {},
      split('joined'),
      ['center none true', 'none none false'],
    ],
    [
      'without window the old record counts',
      old('left', 'top'),
      old(null, ''),
      split('joined'),
      ['left top false', 'none none false'],
    ],
    [
      'a missing value fits nowhere',
      { imageRect: { height: 0.5 } },
      {},
      split('joined'),
      ['none none false', 'none none false'],
    ],
  ])('%s', (_rule, primary, secondary, context, expected) => {
    expect(positions(background(primary, secondary), context)).toEqual([expected]);
  });

  test('a primary background across the spread centres, also without project', () => {
    const gap = window(null, 0, 1, 1);
    const document = background(gap, gap, { applyPrimaryBackgroundToFullPage: true });
    expect(positions(document)).toEqual([['center middle true', 'none none true']]);
  });

  test('photobooks look at the cover for the first slide only, other products for all', () => {
    const slide = background(window(null, 0, 1, 1), {}).slides[0]!;
    const project = {
      coverWorkspace: { splitType: 'split_h' },
      blockWorkspace: { splitType: 'split_v' },
      workspace: null,
    };
    const aligns = (productType: string) =>
      positions({ slides: [slide, slide] }, { project, productFamily: { productType } }).map(([primary]) => primary);
    expect(aligns('photobook')).toEqual(['right middle true', 'center bottom true']);
    expect(aligns('calendar')).toEqual(['right middle true', 'right middle true']);
  });

  test('the old record goes', () => {
    const positioningData = {
      __type: 'BackgroundPositioningData',
      horizontalAlign: 'right',
      verticalAlign: 'none',
      keepImageFilled: false,
    };
    expect(migrate(23, background({ ...old('right', null), positioningData: { a: 1 } }, old('right', null)))).toEqual(
      background({ positioningData }, { positioningData }),
    );
  });
});

const bleed = (x: number, y: number, width: number, height: number) => ({
  coordinateType: 'bleedBox',
  x,
  y,
  width,
  height,
});
const coordinates = (primary: object, secondary: object, full: boolean) => ({
  slides: [
    {
      components: [{ coordinateType: 'bleedBox' }],
      background: { applyPrimaryBackgroundToFullPage: full, primary, secondary },
    },
  ],
  globalComponents: [{}],
});
const withBoxes = (primary: object, secondary: object, full: boolean) => {
  const contentBox = { coordinateType: 'contentBox' };
  const document = coordinates(primary, secondary, full);
  return { slides: [{ ...document.slides[0], components: [contentBox] }], globalComponents: [contentBox] };
};
documentCases(24, 'both backgrounds and components of every slide, global components', [
  [
    'snaps stored places to whole or half pages',
    coordinates({ x: 0.01, y: 0, width: 0.7, height: 1 }, { x: 0, y: -0.1, width: 1, height: 1.2 }, true),
    withBoxes(bleed(0.5, 0, 0.5, 1), bleed(0, 0, 1, 1), true),
  ],
  [
    'gives incomplete ones their half',
    coordinates({ x: 0, y: 0, width: null, height: 1 }, {}, false),
    withBoxes(bleed(0, 0, 0.5, 1), bleed(0.5, 0, 0.5, 1), false),
  ],
  ['or the whole spread', coordinates({}, {}, true), withBoxes(bleed(0, 0, 1, 1), bleed(0.5, 0, 0.5, 1), true)],
]);

const unaligned = { __type: 'BackgroundPositioningData', horizontalAlign: 'none', verticalAlign: 'none' };
documentCases(25, 'both backgrounds of every slide', [
  [
    'adds a missing record',
    background({ positioningData: null }, { positioningData: { a: 1 } }),
    background({ positioningData: unaligned }, { positioningData: { a: 1 } }),
  ],
]);

componentCases(26, 'slides', [
  ['keeps the edges of straight components', { rotation: 0, edgeDimensions: {} }, { rotation: 0, edgeDimensions: {} }],
  ['removes them from turned ones', { rotation: 90, edgeDimensions: {} }, { rotation: 90, edgeDimensions: null }],
  ['and without a rotation', { edgeDimensions: {} }, { edgeDimensions: null }],
]);

const gridWidths = { cellTextWidth: 1, daysNamesTopPadding: 0, cellTopPadding: 0 };
calendarCases(27, [
  [
    'keeps the width of names only',
    { type: 'gridLayout', daysNamesTextWidth: 0.8, cellTextWidth: 0.5, cellTopPadding: 0.2 },
    { type: 'gridLayout', daysNamesTextWidth: 0.8, ...gridWidths },
  ],
  [
    'replaces a width of 0',
    { type: 'gridLayout', daysNamesTextWidth: 0 },
    { type: 'gridLayout', daysNamesTextWidth: 1, ...gridWidths },
  ],
  ['leaves other calendars', { type: 'horizontalLine' }, { type: 'horizontalLine' }],
]);

documentCases(28, 'every slide', [
  [
    'moves the misspelt flag whatever it holds',
    { slides: [{ wasVisisted: false, wasVisited: true }, { wasVisisted: null }, { wasVisited: true }] },
    { slides: [{ wasVisited: false }, { wasVisited: null }, { wasVisited: true }] },
  ],
  [
    'an undefined one counts as absent',
    { slides: [{ wasVisisted: undefined, wasVisited: true }] },
    { slides: [{ wasVisited: true }] },
  ],
]);

const slot = (orientation: number, x: number, y: number) => ({
  type: 'contentImage',
  orientation,
  imageRect: { x, y, width: 0.5, height: 0.75 },
});
const prints = { productFamily: { productType: 'prints' } };
componentCases(29, 'slides', [
  ['mirrors the crop of prints', slot(1, 0.125, 0), slot(1, 0.375, 0.25), prints],
  ['not of other orientations', slot(2, 0.125, 0), slot(2, 0.125, 0), prints],
  ['not of other products', slot(1, 0.125, 0), slot(1, 0.125, 0), { productFamily: { productType: 'photobook' } }],
  ['not without a family', slot(1, 0.125, 0), slot(1, 0.125, 0)],
  [
    'an incomplete crop stays as it is',
    { type: 'contentImage', orientation: 1, imageRect: { x: null, y: 0.25, width: 1, height: null } },
    { type: 'contentImage', orientation: 1, imageRect: { x: null, y: 0.25, width: 1, height: null } },
    prints,
  ],
]);

const line = { type: 'horizontalLine' };
calendarCases(30, [
  ['puts the names below', { ...line, weekDayNamesOverNumbers: true }, { ...line, weekDayNamesOverNumbers: false }],
  ['leaves grids', { type: 'gridLayout' }, { type: 'gridLayout' }],
]);

const themed = (id: string | number, width?: number, name = `Brackenfell ${id}`) => ({
  project: { theme: { id, name }, workspace: width === undefined ? undefined : { pages: [{ width, height: 200 }] } },
});
const place = { x: 0.5, y: 0.5, width: 0.5, height: 0.5 };
const overNumbers = { ...line, weekDayNamesOverNumbers: true, dayNamesHeight: 0.05, dayNumbersHeight: 0.17 };
componentCases(31, 'globals', [
  ['theme 266 gets new rows', calendar(line, place), calendar(overNumbers, place), themed(266)],
  [
    'theme 267 moves as well',
    calendar(line, place),
    calendar(overNumbers, { ...place, x: 0.15117254733218594, y: 0.6656626506024097 }),
    themed('267'),
  ],
  ['theme 274 grows on wide pages', calendar(line, place), calendar(line, { ...place, height: 0.6 }), themed(274, 300)],
  ['not on square ones', calendar(line, place), calendar(line, place), themed(274, 200)],
  [
    'nor without a page',
    calendar(line, place),
    calendar(line, place),
    { project: { theme: { id: 274, name: 'Brackenfell 274' }, workspace: { pages: [] } } },
  ],
  ['another name is another theme', calendar(line, place), calendar(line, place), themed(266, 300, 'Summer')],
  ['without project nothing changes', calendar(line, place), calendar(line, place)],
]);

calendarCases(32, [
  [
    'closes the gap',
    { ...line, spaceBetweenWeekDayNamesAndNumbers: 0.5 },
    { ...line, spaceBetweenWeekDayNamesAndNumbers: 0 },
  ],
]);

describe('step to 33, visits global calendars in a horizontal line', () => {
  test.each([
    ['266', undefined, true, 0.05, 0.17, 0.042, 0.15117254733218594, 0.6785815190474759, 0.825, 0.307],
    ['267', 300, true, 0.05, 0.17, 0.042, 0.15117254733218594, 0.6785815190474759, 0.825, 0.307],
    [
      274,
      300,
      false,
      0.35,
      0.3,
      0.05,
      0.050000000000000044,
      0.9190132752124189,
      0.8999999999999999,
      0.06839999999999999,
    ],
    [
      275,
      100,
      false,
      0.35,
      0.3,
      0.07,
      0.050000000000000044,
      0.9188733925764048,
      0.8999999999999999,
      0.056999999999999995,
    ],
    [
      384,
      undefined,
      true,
      0.05,
      0.1,
      0,
      0.2583396531338743,
      0.20549870903186734,
      0.6846091134304217,
      0.7465447873996283,
    ],
    [
      387,
      100,
      true,
      0.1,
      0.09999999999999999,
      0,
      0.027552036135207215,
      0.630617349607418,
      0.949269420524954,
      0.3590946623215241,
    ],
    [392, 100, true, 0.05, 0.1, 0, 0.06901815844448018, 0.5616007976905922, 0.8589161176281535, 0.35492848966341545],
  ])('theme %s on a page %s mm wide', (id, pageWidth, over, names, numbers, space, x, y, width, height) => {
    const before = globals(calendar({ ...line, weekDayNamesOverNumbers: false }, place));
    const layout = {
      ...line,
      weekDayNamesOverNumbers: over,
      dayNamesHeight: names,
      dayNumbersHeight: numbers,
      spaceBetweenWeekDayNamesAndNumbers: space,
    };
    expect(migrate(33, before, themed(id, pageWidth))).toEqual(globals(calendar(layout, { x, y, width, height })));
  });

  test('a page theme without a page, and other themes, change nothing', () => {
    const document = globals(calendar(line, place));
    for (const context of [themed(274), themed(300, 300), {}]) expect(migrate(33, document, context)).toEqual(document);
  });
});

const namesGrid = (daysNamesTextWidth: number, textAlign: string, more: object = {}) =>
  calendar({ type: 'gridLayout', daysNamesTextWidth, ...more }, { namesOfDaysFormat: { textAlign } });
componentCases(34, 'globals', [
  ['widens centred names without grid', namesGrid(1, 'center'), namesGrid(1.15, 'center')],
  ['not with a grid', namesGrid(1, 'center', { showGridLine: true }), namesGrid(1, 'center', { showGridLine: true })],
  ['not names of another width', namesGrid(1.1, 'center'), namesGrid(1.1, 'center')],
  ['not names to the left', namesGrid(1, 'left'), namesGrid(1, 'left')],
]);

const older = [
  calendar(null, { namesOfDaysFormat: { size: 1 }, daysNumbersFormat: { size: 2 } }),
  calendar({ type: 'gridLayout', daysNamesHeight: 0.1, daysNamesTopPadding: 0, daysNamesTextWidth: null }),
  calendar({ type: 'horizontalLine', dayNamesHeight: 0.1 }),
  calendar({ type: 'verticalLine', dayNamesWidth: 0.1 }),
] as const;
const newer = [
  calendar(null, { weekDayNamesFormat: { size: 1 }, dayNumbersFormat: { size: 2 } }),
  calendar({ type: 'gridLayout', weekDayNamesHeight: 0.1, weekDayNamesTopPadding: 0, weekDayNamesTextWidth: null }),
  calendar({ type: 'horizontalLine', weekDayNamesHeight: 0.1 }),
  calendar({ type: 'verticalLine', weekDayNamesWidth: 0.1 }),
] as const;
const bothFormats = calendar(null, { namesOfDaysFormat: {}, weekDayNamesFormat: {} });
componentCases(35, 'globals', [
  ['renames the formats', older[0], newer[0]],
  ['renames the keys of grids', older[1], newer[1]],
  ['of horizontal lines', older[2], newer[2]],
  ['of vertical lines', older[3], newer[3]],
  ['keeps both where both are set', bothFormats, bothFormats],
  [
    'also in layouts',
    calendar({ type: 'gridLayout', daysNamesHeight: 0.1, weekDayNamesHeight: 0.2 }),
    calendar({ type: 'gridLayout', daysNamesHeight: 0.1, weekDayNamesHeight: 0.2 }),
  ],
  ['leaves other components', { namesOfDaysFormat: {} }, { namesOfDaysFormat: {} }],
  [
    'takes the place of a 0',
    calendar({ type: 'gridLayout', daysNamesHeight: 0.1, weekDayNamesHeight: 0 }),
    calendar({ type: 'gridLayout', weekDayNamesHeight: 0.1 }),
  ],
]);
componentCases(44, 'globals', [
  ['renames the formats back', newer[0], older[0]],
  ['renames the keys of grids', newer[1], older[1]],
  ['of horizontal lines', newer[2], older[2]],
  ['of vertical lines', newer[3], older[3]],
  ['keeps both where both are set', bothFormats, bothFormats],
]);

const thickness = (gridLineThickness?: number, type = 'gridLayout') => ({ type, gridLineThickness });
calendarCases(36, [
  ['2 pixels are 0.2 mm', thickness(2), thickness(0.2)],
  ['10 pixels are 0.8 mm', thickness(10), thickness(0.8)],
  ['half a pixel is nothing', thickness(0.5), thickness(0)],
  ['a missing one stays so', thickness(), thickness()],
  ['other calendars keep theirs', thickness(2, 'horizontalLine'), thickness(2, 'horizontalLine')],
]);

const celebrations = (userCelebrations: unknown, ...globalComponents: object[]) => ({
  additionalFields: { userCelebrations },
  globalComponents,
});
documentCases(37, 'the first global calendar, then the celebrations', [
  [
    'colours the texts as the calendar does',
    celebrations([{ color: 5, textColor: 'x' }, null], { type: 'CalendarCompData', celebrationColor: 0xff0000 }),
    celebrations([{ decoratorColor: 5, textColor: '#ff0000' }, null], {
      type: 'CalendarCompData',
      celebrationColor: 0xff0000,
    }),
  ],
  [
    'also where the calendar holds its colour as a text',
    celebrations([{ color: 5 }], { type: 'CalendarCompData', celebrationColor: '#00ff00' }),
    celebrations([{ decoratorColor: 5, textColor: '#00ff00' }], {
      type: 'CalendarCompData',
      celebrationColor: '#00ff00',
    }),
  ],
  ['or black without one', celebrations([{ decoratorColor: 1 }]), celebrations([{ textColor: '#000000' }])],
]);

calendarCases(38, [
  [
    'gives lines a hidden grid whatever they held',
    { ...line, gridLineThickness: 0.4 },
    { ...line, showGridLine: false, gridLineThickness: 0.3, gridLineColor: 0 },
  ],
  ['leaves vertical ones', { type: 'verticalLine' }, { type: 'verticalLine' }],
]);

describe('step to 39, visits global calendars in a horizontal line', () => {
  // At this dpi a point is a pixel to within rounding, and the calendar is 100 pixels high.
  const dpi = 1 / (0.35278 * 0.0393700787);
  const page = { contentRectPX: { height: 200 } };
  const project = { theme: {}, workspace: { id: 'w', pages: [page] } };
  const productFamily = { dpi };
  const rows = (over: boolean, numbersText: number, namesText: number, numbers: number, names: number) =>
    globals(
      calendar(
        {
          ...line,
          weekDayNamesOverNumbers: over,
          dayNumbersHeight: numbers,
          weekDayNamesHeight: names,
          spaceBetweenWeekDayNamesAndNumbers: 0.5,
        },
        { height: 0.5, dayNumbersFormat: { size: numbersText }, weekDayNamesFormat: { size: namesText } },
      ),
    );
  const heights = (document: object, context: object = { project, productFamily }) => {
    const { layout } = (migrate(39, document, context) as { globalComponents: { layout: Record<string, number> }[] })
      .globalComponents[0]!;
    return [layout.dayNumbersHeight, layout.weekDayNamesHeight, layout.spaceBetweenWeekDayNamesAndNumbers];
  };

  test.each([
    ['names over numbers', rows(true, 25, 25, 0.5, 0.5), [0.75, 0.25, 0.5]],
    ['names over numbers, too little room', rows(true, 12, 25, 0.375, 0.25), [0.63, 0.25, 0.245]],
    ['names under numbers', rows(false, 25, 12, 0.25, 0.375), [0.25, 0.63, 0.245]],
    ['only the numbers are rounded to pixels', rows(false, 25.4, 25.4, 0.5, 0.5), [0.258, 0.746, 0.5]],
  ])('%s', (_rule, document, expected) => {
    heights(document).forEach((height, index) => expect(height).toBeCloseTo(expected[index]!, 10));
  });

  test('the page that the theme was designed for counts, when it is another', () => {
    const other = { id: 'd', pages: [{ contentRectPX: { height: 400 } }] };
    const document = rows(true, 50, 50, 0.5, 0.5);
    const designed = { theme: { designWorkspace: other }, workspace: project.workspace };
    expect(heights(document, { project: designed, productFamily })[0]).toBeCloseTo(0.75, 10);
    const same = { theme: { designWorkspace: { ...other, id: 'w' } }, workspace: project.workspace };
    expect(heights(document, { project: same, productFamily })[0]).toBeCloseTo(0.5, 10);
  });

  const failed = 'Failed to migrate vertical and horizontal calendars: ';
  const pages = (...list: object[]) => ({ project: { theme: {}, workspace: { pages: list } }, productFamily });
  test.each([
    [{}, `${failed}Error: ${failed}project data is missing`],
    [pages(page, page), `${failed}Error: We didn't expect calendar with more workspace pages in calendar migration`],
    [pages({}), `${failed}Error: ${failed}contentRect is missing`],
    [{ project }, `${failed}product family is missing`],
  ])('refuses what it cannot measure: %#', (context, message) => {
    expect(() => migrate(39, rows(true, 25, 25, 0.5, 0.5), context)).toThrow(new Error(message));
    expect(migrate(39, globals(calendar({ type: 'gridLayout' })), context)).toBeTruthy();
  });
});

documentCases(40, 'the celebrations', [
  [
    'turns colour numbers into texts',
    celebrations([{ textColor: 255 }, { textColor: '#00ff00' }, null, {}]),
    celebrations([{ textColor: '#0000ff' }, { textColor: '#00ff00' }, null, {}]),
  ],
]);

const coloured = { renderBackgroundColor: true, backgroundColor: 5 };
documentCases(41, 'both backgrounds of every slide', [
  [
    'takes the colour from those without a size',
    background({ ...coloured, width: 0.5, height: 0 }, { ...coloured, width: 0, height: 1 }),
    background({ width: 0.5, height: 0 }, { width: 0, height: 1 }),
  ],
  ['keeps others', background({ ...coloured, width: 0.5 }), background({ ...coloured, width: 0.5 })],
]);

const types = (...list: string[]) => list.map((type) => ({ type }));
documentCases(42, 'components of every slide', [
  [
    'moves calendar labels to the end of the global components',
    {
      slides: [
        { components: types('contentImage', 'calendarMonthLabel', 'varnelLabel', 'calendarYearLabelData') },
        { components: types('calendarMonthLabel') },
      ],
      globalComponents: types('barcode'),
    },
    {
      slides: [{ components: types('contentImage', 'varnelLabel') }, { components: [] }],
      globalComponents: types('barcode', 'calendarMonthLabel', 'calendarYearLabelData', 'calendarMonthLabel'),
    },
  ],
]);

const poster = (slideCount: number, assetId = 'c3e6458c-b2c7-4790-93d7-297621499273') => ({
  slides: Array.from({ length: slideCount }, () => ({ components: [{ type: 'clipart', assetId }] })),
  globalComponents: types('barcode', 'CalendarCompData', 'calendarYearLabelData', 'calendarMonthLabel', 'logo'),
});
const calendarFamily = { productFamily: { productType: 'calendar' } };
documentCases(43, 'the only slide, then the global components', [
  [
    'removes the calendar below a poster clipart',
    poster(1),
    { ...poster(1), globalComponents: types('barcode', 'logo') },
    calendarFamily,
  ],
  ['not with two slides', poster(2), poster(2), calendarFamily],
  ['not with another clipart', poster(1, 'x'), poster(1, 'x'), calendarFamily],
  ['not in other products', poster(1), poster(1), { productFamily: { productType: 'photobook' } }],
]);

documentCases(45, 'the top level', [
  ['drops the design ids', { themeDesignId: 1, themeCoverDesignId: 2, themeBlockDesignId: 3, id: 'a' }, { id: 'a' }],
]);

describe('step to 46, visits layouts', () => {
  const page = { contentRectMM: { width: 200, height: 300 }, bleedBoxPX: { width: 3000, height: 4000 } };
  const project = { workspace: { pages: [page] } };
  const label = (fontSize: number | string) => ({ type: 'varnelLabel', fontSize });
  const layout = (components: object[], originalDiagonalLength: number | null, version = 0) => ({
    __type: 'LayoutData',
    id: 'new1',
    components,
    originalDiagonalLength,
    version,
  });

  test.each([
    ['keeps a stored diagonal', { id: 'a', slideKey: 1, components: [label(10)], originalDiagonalLength: 1500 }, 1500],
    ['guesses it from the texts', { components: [label(10), label('20'), { type: 'clipart' }] }, 2250],
    ['has none without texts', { components: [{ type: 'clipart' }], originalDiagonalLength: 0 }, null],
  ])('%s', (_rule, before, diagonal) => {
    expect(migrate(46, before, { project }, 'layout')).toEqual(layout(before.components, diagonal));
  });

  test('the cover is measured before the block', () => {
    const half = { ...page, bleedBoxPX: { width: 1500, height: 2000 } };
    const covered = { coverWorkspace: { pages: [half] }, blockWorkspace: { pages: [page] }, workspace: null };
    const components = [label(15)];
    expect(migrate(46, { components }, { project: covered }, 'layout')).toEqual(layout(components, 1125));
  });

  test('refuses to guess without a measured page', () => {
    const guess = (context: object) => () => migrate(46, { components: [label(10)] }, context, 'layout');
    expect(guess({})).toThrow('ContentRect or BleedBox is not defined');
    expect(guess({ project: { workspace: { pages: [{ contentRectMM: page.contentRectMM }] } } })).toThrow(
      'ContentRect or BleedBox is not defined',
    );
  });
});

const hidden = { hideOnFirstPage: true, hideOnLastPage: false };
componentCases(47, 'globals', [
  ['hides month labels on the first page', { type: 'calendarMonthLabel' }, { type: 'calendarMonthLabel', ...hidden }],
  [
    'an undefined value counts as absent',
    { type: 'calendarMonthLabel', hideOnFirstPage: undefined },
    { type: 'calendarMonthLabel', ...hidden },
  ],
  ['year labels too', { type: 'calendarYearLabelData' }, { type: 'calendarYearLabelData', ...hidden }],
  ['and calendars', { type: 'CalendarCompData' }, { type: 'CalendarCompData', ...hidden }],
  [
    'keeps set values, null included',
    { type: 'CalendarCompData', hideOnFirstPage: null, hideOnLastPage: true },
    { type: 'CalendarCompData', hideOnFirstPage: null, hideOnLastPage: true },
  ],
  ['leaves others', { type: 'barcode' }, { type: 'barcode' }],
]);

documentCases(48, 'both backgrounds of every slide', [
  [
    'gives each a new id',
    {
      slides: [{ background: { primary: { id: 'a' }, secondary: { id: 'a' } } }, {}, { background: { primary: null } }],
    },
    {
      slides: [
        {
          background: {
            primary: { id: 'new1', type: 'EditableImageData' },
            secondary: { id: 'new2', type: 'EditableImageData' },
          },
        },
        {},
        { background: { primary: null } },
      ],
    },
  ],
]);

for (const version of [49, 51]) {
  documentCases(version, 'every slide', [
    ['empties the groups', { slides: [{ groups: [1] }, {}] }, { slides: [{ groups: [] }, { groups: [] }] }],
  ]);
}

// Old saves lost them here and there, and one such slide must not keep the whole book closed.
test.each([12, 13, 15, 16, 18, 23, 24, 25, 41, 48, 60])(
  'the step to %i passes over missing slides and backgrounds',
  (version) => {
    const slide = (stored: object) => ({ components: [], ...stored });
    const document = {
      slides: [null, slide({}), slide({ background: null }), slide({ background: { primary: null } })],
      globalComponents: [],
    };
    expect(migrate(version, document)).toEqual(document);
  },
);

test.each([
  [8, 'record "additionalFields"', { additionalFields: null }],
  [42, 'list "globalComponents"', { slides: [{ components: [] }] }],
  [43, 'list "slides"', { globalComponents: [] }],
])('the step to %i says what it misses: the %s', (version, missing, document) => {
  expect(() => migrate(version, document, calendarFamily)).toThrow(`The stored document has no ${missing}`);
});

const changeLayouts = [3, 10, 14, 46];
const others = migrationTools.flatMap(([version]) =>
  version <= 49 && !changeLayouts.includes(version) ? [version] : [],
);
test.each(others)('the step to %i leaves layouts alone', (version) => {
  const layout = { components: [calendar({ type: 'gridLayout' }, { type: 'calendarMonthLabel', rotation: 90 })] };
  expect(migrate(version, layout, calendarFamily, 'layout')).toEqual(layout);
});

test.each([17, 46])('the step to %i leaves presentations alone', (version) => {
  const presentation = { slides: [{ components: types('varnelLabel') }], themeDesignId: 1 };
  expect(migrate(version, presentation)).toEqual(presentation);
});
