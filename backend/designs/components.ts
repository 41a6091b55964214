import { type Json, type Tagged, tagged } from './tagged';

/** Left, top, width and height as fractions of the slide. */
export type Box = [x: number, y: number, width: number, height: number];
type Fields = { [key: string]: Json };

const place = ([x, y, width, height]: Box) => ({ x, y, width, height, rotation: 0 });

/** `more` are further fields of the component, such as `rotation` in degrees about the upper left corner. */
export const photoSlot = (id: string, box: Box, more: Fields = {}): Tagged =>
  tagged('ContentImageData', { id, type: 'contentImage', ...place(box), coordinateType: 'contentBox', ...more });

interface LabelStyle {
  font?: string;
  fontSize?: number;
  color?: number;
  bold?: boolean;
  italic?: boolean;
  letterSpacing?: number;
  textAlign?: 'left' | 'center' | 'right' | 'justify';
}

/**
 * An empty label asks for a text in the language of the app, unless it has a prompt of its own. Those of layouts have no
 * colour: they take one that the page's other texts have.
 */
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
    textAlign: 'center',
    verticalAlign: 'top',
    ...style,
  });

export const clipart = (id: string, box: Box, assetId: string): Tagged =>
  tagged('ClipartData', { id, type: 'clipart', ...place(box), coordinateType: 'contentBox', assetId });

/** `roundness` 1 makes the shorter sides half circles. */
export const shape = (id: string, box: Box, kind: 'roundedRectangle' | 'ellipse', fillColor: number, roundness = 0) =>
  tagged(kind === 'ellipse' ? 'EllipseData' : 'RoundedRectangleData', {
    id,
    type: kind,
    ...place(box),
    coordinateType: 'contentBox',
    fillColor,
    roundness,
    borderColor: fillColor,
    borderWidth: 0,
    borderOpacity: 1,
  });

type Mode = 'normalMode' | 'lastPageMode';

export const barcode = (id: string, box: Box, mode: Mode): Tagged =>
  tagged('BarcodeData', {
    id,
    type: 'barcode',
    ...place(box),
    coordinateType: 'contentBox',
    text: '5901234123457',
    textAlign: 'center',
    mode,
    color: '#414141',
  });

/** Shows the logo that the project names. */
export const logo = (id: string, box: Box, mode: Mode): Tagged =>
  tagged('LogoData', { id, type: 'logo', ...place(box), coordinateType: 'contentBox', mode, logoUrl: '' });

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
