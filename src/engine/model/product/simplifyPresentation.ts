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

/** Where documents below version 12 keep their backgrounds. The migration runs after the cut and needs them. */
const OLD_SLIDE_KEYS = ['backgroundAssetId', 'backgroundAssetId2'];
const OLD_BACKGROUND_IMAGE_KEYS = ['assetId', 'repositoryName'];

/** The presentation document; the assets it uses are fetched anew when it is opened, so their lists come out empty. */
export function simplifyPresentation(presentation: ReplyRecord): ReplyRecord {
  const version = Number(presentation.version ?? 0);
  const slides = requireList(presentation.slides, 'slides');
  const globalComponents = requireList(presentation.globalComponents, 'globalComponents');
  return {
    ...pickKeys(presentation, ['__type', 'id', 'version']),
    // Some books were stored with empty places among their slides.
    slides: slides
      .filter((slide) => slide !== null)
      .map((slide) => simplifySlide(requireRecord(slide, 'slide'), version)),
    globalComponents: [...globalComponents],
    // The oldest documents have no such record yet.
    ...((version >= 1 || isRecord(presentation.additionalFields)) && {
      additionalFields: simplifyAdditionalFields(requireRecord(presentation.additionalFields, 'additionalFields')),
    }),
    loadedSaveDebugData: reshapeOrNull(presentation.loadedSaveDebugData, (data) => pickKeys(data, SAVE_DEBUG_KEYS)),
  };
}

function simplifyAdditionalFields(additionalFields: ReplyRecord): ReplyRecord {
  return {
    ...pickKeys(additionalFields, ADDITIONAL_FIELD_KEYS),
    assetsBackgroundData: [],
    assetsClipartData: [],
    assetsFrameData: [],
    assetsMaskData: [],
    assetsThemePhotoData: [],
  };
}

function simplifySlide(slide: ReplyRecord, version: number): ReplyRecord {
  const components = requireList(slide.components, 'components');
  const extraData = isRecord(slide.extraData) ? slide.extraData : {};
  return {
    ...pickKeys(slide, ['__type', 'id']),
    components: [...components],
    ...pickKeys(slide, version < 4 ? [...SLIDE_KEYS, ...OLD_SLIDE_KEYS] : SLIDE_KEYS),
    ...((version >= 4 || isRecord(slide.background)) && { background: simplifyBackground(slide.background, version) }),
    ...pickKeys(slide, ['smartThemePageConfig']),
    groups: [],
    extraData: {
      wasConfigScriptImageSizeReadyHandlerCalled: extraData.wasConfigScriptImageSizeReadyHandlerCalled === true,
    },
  };
}

function simplifyBackground(value: unknown, version: number): ReplyRecord {
  const background = requireRecord(value, 'background');
  const imageKeys = version < 12 ? [...BACKGROUND_IMAGE_KEYS, ...OLD_BACKGROUND_IMAGE_KEYS] : BACKGROUND_IMAGE_KEYS;
  return {
    ...pickKeys(background, ['__type', 'applyPrimaryBackgroundToFullPage']),
    primary: pickKeys(requireRecord(background.primary, 'background.primary'), imageKeys),
    secondary: pickKeys(requireRecord(background.secondary, 'background.secondary'), imageKeys),
  };
}
