import { calendarLabel, monthColumn, monthGrid, monthRow, weekGrid } from './calendars';
import {
  barcode,
  clipart,
  coloredRect,
  drawing,
  group,
  logo,
  photoSlot,
  pinnedPhotoSlot,
  placed,
  shape,
  textLabel,
} from './components';
import { Era } from './Era';

/**
 * A calendar as it was stored at a version of the format, with every kind of component that documents held then. The
 * customer's photos, crops, texts and events are the same in all of them.
 */
export function createStoredPresentation(version: number) {
  const era = new Era(version);
  return {
    __type: 'PresentationModel',
    id: 'presentation',
    slides: [
      slide(era, 'first', [photoSlot(era), textLabel(era, 'title', 'Lato nad morzem — 2019')]),
      slide(era, 'second', [
        pinnedPhotoSlot(era),
        clipart(era),
        shape(era, 'EllipseData', 'ellipse'),
        shape(era, 'RoundedRectangleData', 'roundedRectangle'),
        coloredRect(era),
        // Some texts were saved with each byte of their UTF-8 form as a character.
        textLabel(era, 'caption', version < 50 ? asBytes('Zażółć gęślą jaźń') : 'Zażółć gęślą jaźń'),
        drawing(era),
        ...(version < 42 ? [calendarLabel(era, 'CalendarMonthLabelData', 'calendarMonthLabel')] : []),
      ]),
    ],
    globalComponents: [
      monthGrid(era),
      monthColumn(era),
      // Older ones need the project's page, which a stored project can't give.
      ...(version >= 39 ? [monthRow(era)] : []),
      ...(version >= 83 ? [weekGrid(era)] : []),
      ...(version >= 42 ? [calendarLabel(era, 'CalendarMonthLabelData', 'calendarMonthLabel')] : []),
      calendarLabel(era, 'CalendarYearLabelData', version < 7 ? 'caledarYearLabelData' : 'calendarYearLabelData'),
      logo(era),
      barcode(era),
    ],
    ...era.since(1, { additionalFields: additionalFields(era) }),
    ...era.since(1, { version }),
    ...era.until(45, { themeDesignId: '17' }),
    ...era.since(59, { loadedSaveDebugData: null }),
    ...era.since(61, { useShortSlideIds: false }),
  };
}

function slide(era: Era, id: string, components: object[]) {
  return {
    __type: 'SlideData',
    id,
    components,
    creationTime: 1560000000000,
    ...era.since(57, { layoutMode: 'singlePage' }),
    ...era.since(77, { slideLayoutExtraData: slideLayoutExtraData(era) }),
    ...era.until(4, { backgroundAssetId: 'sand', backgroundAssetId2: 'sea' }),
    ...era.since(4, {
      background: {
        __type: 'BackgroundData',
        applyPrimaryBackgroundToFullPage: false,
        primary: background(era, `${id}-primary`, 'sand', 0),
        secondary: background(era, `${id}-secondary`, 'sea', 0.5),
      },
    }),
    ...era.since(83, { smartThemePageConfig: { __type: 'SmartThemePageConfig', slideExcludedFromSmart: false } }),
    ...era.since(49, { groups: [group(era)] }),
    ...era.since(82, { extraData: { wasConfigScriptImageSizeReadyHandlerCalled: false } }),
    ...era.until(28, { wasVisisted: true }),
    ...era.since(28, { wasVisited: true }),
    ...era.since(99, { idFromDesign: '', treatAsUnique: false }),
  };
}

function slideLayoutExtraData(era: Era) {
  return {
    __type: 'SlideLayoutExtraData',
    primaryLayoutAssetId: 'two-photos',
    primaryLayoutTagId: '',
    secondaryLayoutAssetId: '',
    secondaryLayoutTagId: '',
    ...era.since(79, { dynamicLayoutMargin: null, dynamicLayoutPhotosGap: null }),
  };
}

/** One half of a slide's background: first only a picture's id, later an image of its own. */
function background(era: Era, id: string, assetId: string, x: number) {
  if (era.version < 12) return { __type: 'PartialBackgroundData', assetId, repositoryName: 'background' };
  return {
    ...placed(era, 'EditableImageData', 'EditableImageData', id, [x, 0, 0.5, 1]),
    imageRotated: 0,
    imageFlippedHorizontally: false,
    imageRect: { __type: 'Rect', x: 0, y: 0.125, width: 1, height: 0.75 },
    fileData: { __type: 'FileData', id: assetId, repository: 'background' },
    ...era.between(13, 23, {
      metricDimensions: {
        __type: 'MetricDimensions',
        positioningSource: null,
        verticalPosition: { __type: 'VerticalPosition', value: 0, unit: '%', align: null },
        horizontalPosition: { __type: 'HorizontalPosition', value: 0, unit: '%', align: null },
        size: null,
        snap: null,
      },
    }),
    ...era.since(23, {
      positioningData: {
        __type: 'BackgroundPositioningData',
        horizontalAlign: 'center',
        verticalAlign: 'middle',
        keepImageFilled: true,
      },
    }),
    ...era.since(24, { coordinateType: 'bleedBox' }),
    backgroundColor: null,
    renderBackgroundColor: false,
    ...era.since(54, { isCalledResetImageRectToFill: true }),
    ...era.since(60, { tags: [] }),
  };
}

function additionalFields(era: Era) {
  const text = '40. urodziny taty';
  return {
    __type: 'PresentationAdditionalFields',
    borderColor: '#000000',
    ...era.since(8, {
      userCelebrations: [
        {
          __type: 'UserCelebrationData',
          id: 'birthday',
          month: 6,
          day: 12,
          year: 2019,
          text,
          ...era.until(37, { color: '#ff0000' }),
          ...era.since(37, { decoratorColor: '#ff0000', textColor: '#ff0000' }),
          type: 'birthday',
          ...era.since(78, { repeat: true }),
        },
      ],
    }),
    calendarStartingDate: null,
    ...era.since(9, { fontAssetData: [] }),
    ...era.since(19, {
      assetsBackgroundData: [],
      assetsClipartData: [],
      assetsFrameData: [],
      assetsMaskData: [],
      assetsThemePhotoData: [],
    }),
    themeId: '17',
    ...era.since(68, { projectSettings: { ...emptyProjectSettings, recentlyUsedColors: [0x7cc57c] } }),
    ...era.since(72, { usedPhotos: [{ __type: 'UsedPhoto', id: 'beach.jpg', name: 'beach.jpg' }] }),
    ...era.since(73, { badlyUploadedPhotos: [] }),
    ...era.since(75, { smartAnalyticsGroupId: '' }),
    ...era.since(91, { slideIdsAffectedByLayoutRecomposition: [] }),
    ...era.since(96, { projectParams: [] }),
    ...era.since(98, { clientsCustomizationData: null }),
    ...era.since(103, { putAsidePhotos: [] }),
  };
}

const off = { value: null, isEnabled: false };
export const emptyProjectSettings = {
  __type: 'ProjectSettingsData',
  dynamicLayoutPhotosGap: off,
  dynamicLayoutMargin: off,
  desiredPagesCount: off,
  slidesBackgroundColor: off,
  photosFrame: off,
  fonts: off,
  photosDensity: off,
  photoSelectionMode: off,
  defaultFontPreset: null,
  savedFontsPresets: [],
  recentlyUsedColors: [],
  recentlyUsedFontsFamily: [],
};

function asBytes(text: string): string {
  return String.fromCharCode(...new TextEncoder().encode(text));
}
