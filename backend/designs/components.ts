import { type Json, type Tagged, tagged } from './tagged';

/** Left, top, width and height as fractions of the slide. */
export type Box = [x: number, y: number, width: number, height: number];

const place = ([x, y, width, height]: Box) => ({ x, y, width, height, rotation: 0 });

export const photoSlot = (id: string, box: Box): Tagged =>
  tagged('ContentImageData', { id, type: 'contentImage', ...place(box), coordinateType: 'contentBox' });

/** A photo that runs over the trimmed edge. */
export const bleedingPhotoSlot = (id: string, box: Box): Tagged => ({
  ...photoSlot(id, box),
  coordinateType: 'bleedBox',
});

interface LabelStyle {
  font?: string;
  fontSize?: number;
  color?: number;
  textAlign?: 'left' | 'center' | 'right';
}

export const label = (id: string, box: Box, promptText: string, style: LabelStyle = {}): Tagged =>
  tagged('VarnelLabelData', {
    id,
    type: 'varnelLabel',
    ...place(box),
    coordinateType: 'contentBox',
    text: '',
    promptText,
    font: 'Open Sans',
    fontSize: 18,
    color: 0,
    textAlign: 'center',
    verticalAlign: 'top',
    ...style,
  });

export const clipart = (id: string, box: Box, assetId: string): Tagged =>
  tagged('ClipartData', { id, type: 'clipart', ...place(box), coordinateType: 'contentBox', assetId });

/** Half of a slide's background: a picture of the catalogue, or a colour (0xRRGGBB). */
function backgroundPart(id: string, fill: string | number): Tagged {
  const isColor = typeof fill === 'number';
  return tagged('EditableImageData', {
    id,
    type: 'EditableImageData',
    state: 'normal',
    ...place([0, 0, 1, 1]),
    opacity: 1,
    edgeDimensions: null,
    coordinateType: 'bleedBox',
    scaleToOldRatio: false,
    imageRotated: 0,
    imageFlippedHorizontally: false,
    imageRect: tagged('Rect', { x: 0, y: 0, width: 1, height: 1 }),
    fileData: isColor ? null : tagged('FileData', { id: fill, repository: 'background' }),
    positioningData: tagged('BackgroundPositioningData'),
    backgroundColor: isColor ? fill : null,
    renderBackgroundColor: isColor,
    isCalledResetImageRectToFill: true,
  });
}

interface Slide {
  id: string;
  components: Tagged[];
  background: string | number;
  layoutMode: 'singlePage' | 'fullSpread';
}

export const slide = ({ id, components, background, layoutMode }: Slide): Tagged =>
  tagged('SlideData', {
    id,
    creationTime: 0,
    layoutMode,
    slideLayoutExtraData: tagged('SlideLayoutExtraData'),
    smartThemePageConfig: tagged('SmartThemePageConfig', { slideExcludedFromSmart: false }),
    workspaceTrimBoxMM: null,
    workspaceBleedBoxMM: null,
    workspaceSpineWidthMM: null,
    extraData: { wasConfigScriptImageSizeReadyHandlerCalled: false },
    components,
    background: tagged('BackgroundData', {
      applyPrimaryBackgroundToFullPage: true,
      primary: backgroundPart(`${id}-primary`, background),
      secondary: backgroundPart(`${id}-secondary`, 0xffffff),
    }),
  });

export const presentation = (id: string, version: number, slides: Tagged[], globalComponents: Json[] = []): Tagged =>
  tagged('PresentationModel', {
    id,
    version,
    globalComponents,
    loadedSaveDebugData: null,
    additionalFields: tagged('PresentationAdditionalFields', {
      borderColor: '',
      userCelebrations: [],
      calendarStartingDate: null,
      fontAssetData: [],
      themeId: null,
      themeCoverId: null,
      themeBlockId: null,
      projectParams: [],
      usedPhotos: [],
    }),
    slides,
  });
