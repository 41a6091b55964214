import { isRecord, pickKeys, requireList, requireRecord, reshapeOrNull, type ReplyRecord } from './replyRecords';

const ADDITIONAL_FIELD_KEYS = [
  '__type',
  'borderColor',
  'userCelebrations',
  'calendarStartingDate',
  'fontAssetData',
  'themeId',
  'themeCoverId',
  'themeBlockId',
  'projectParams',
  'usedPhotos',
];

const SAVE_DEBUG_KEYS = [
  '__type',
  'saveSource',
  'mobileDebugData',
  'userAgent',
  'internalSessionId',
  'appBuildInfo',
  'badlyDecodedOrIncorrectSizePhotos',
  'unprocessedAttributes',
  'savedAttributes',
  'projectValidationStatus',
];

const SLIDE_KEYS = [
  'creationTime',
  'layoutMode',
  'slideLayoutExtraData',
  'workspaceTrimBoxMM',
  'workspaceBleedBoxMM',
  'workspaceSpineWidthMM',
];

const BACKGROUND_IMAGE_KEYS = [
  '__type',
  'id',
  'type',
  'state',
  'x',
  'y',
  'width',
  'height',
  'rotation',
  'opacity',
  'edgeDimensions',
  'coordinateType',
  'scaleToOldRatio',
  'imageRotated',
  'imageFlippedHorizontally',
  'imageRect',
  'fileData',
  'positioningData',
  'backgroundColor',
  'renderBackgroundColor',
  'isCalledResetImageRectToFill',
];

/** The presentation document; the assets it uses are fetched anew when it is opened, so their lists come out empty. */
export function simplifyPresentation(presentation: ReplyRecord): ReplyRecord {
  const slides = requireList(presentation.slides, 'slides');
  const globalComponents = requireList(presentation.globalComponents, 'globalComponents');
  const additionalFields = requireRecord(presentation.additionalFields, 'additionalFields');
  return {
    ...pickKeys(presentation, ['__type', 'id', 'version']),
    slides: slides.map((slide) => simplifySlide(requireRecord(slide, 'slide'))),
    globalComponents: [...globalComponents],
    additionalFields: {
      ...pickKeys(additionalFields, ADDITIONAL_FIELD_KEYS),
      assetsBackgroundData: [],
      assetsClipartData: [],
      assetsFrameData: [],
      assetsMaskData: [],
      assetsThemePhotoData: [],
    },
    loadedSaveDebugData: reshapeOrNull(presentation.loadedSaveDebugData, (data) => pickKeys(data, SAVE_DEBUG_KEYS)),
  };
}

function simplifySlide(slide: ReplyRecord): ReplyRecord {
  const components = requireList(slide.components, 'components');
  const background = requireRecord(slide.background, 'background');
  const extraData = isRecord(slide.extraData) ? slide.extraData : {};
  return {
    ...pickKeys(slide, ['__type', 'id']),
    components: [...components],
    ...pickKeys(slide, SLIDE_KEYS),
    background: {
      ...pickKeys(background, ['__type', 'applyPrimaryBackgroundToFullPage']),
      primary: pickKeys(requireRecord(background.primary, 'background.primary'), BACKGROUND_IMAGE_KEYS),
      secondary: pickKeys(requireRecord(background.secondary, 'background.secondary'), BACKGROUND_IMAGE_KEYS),
    },
    ...pickKeys(slide, ['smartThemePageConfig']),
    groups: [],
    extraData: {
      wasConfigScriptImageSizeReadyHandlerCalled: extraData.wasConfigScriptImageSizeReadyHandlerCalled === true,
    },
  };
}
