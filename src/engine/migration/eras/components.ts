import type { Era } from './Era';

type Place = [x: number, y: number, width: number, height: number];

/** What components and backgrounds hold: a class, a kind, and their place on the page in fractions. */
export function placed(era: Era, className: string, type: string, id: string, [x, y, width, height]: Place) {
  return {
    __type: className,
    id,
    type,
    ...era.since(56, { state: 'normal' }),
    x,
    y,
    width,
    height,
    rotation: 0,
    opacity: 1,
    ...era.since(14, { edgeDimensions: null }),
    ...era.since(24, { coordinateType: 'contentBox' }),
    ...era.since(93, { scaleToOldRatio: false }),
  };
}

export function component(era: Era, className: string, type: string, id: string, place: Place) {
  return {
    ...placed(era, className, type, id, place),
    ...era.since(60, { tags: [] }),
    ...era.since(76, { blendMode: 'normal' }),
  };
}

/** The customer's photo, cropped to its middle and turned. */
export function photoSlot(era: Era) {
  return {
    ...component(era, 'ContentImageData', 'contentImage', 'photo', [0.1, 0.1, 0.5, 0.4]),
    rotation: 15,
    imageRotated: 1,
    imageFlippedHorizontally: false,
    imageRect: { __type: 'Rect', x: 0.125, y: 0.25, width: 0.75, height: 0.5 },
    fileData: { __type: 'FileData', id: 'beach.jpg', repository: 'userMedia' },
    ...era.since(54, { isCalledResetImageRectToFill: false }),
    bitmapFrameId: '',
    ...era.since(70, { frameOpacity: 1 }),
    simpleFrame: { __type: 'SimpleFrameData', color: 0xffffff, sizeInMM: 2 },
    maskId: '',
    brightness: 0.1,
    contrast: 0,
    saturation: 0,
    filterName: '',
    shouldSmartCrop: false,
    orientation: 0,
  };
}

/** A second slot, still placed by alignment or, later, by metric edges. */
export function pinnedPhotoSlot(era: Era) {
  const edge = (name: string, value: number) => ({ __type: 'MetricEdge', name, value, unit: 'mm', box: 'trimBox' });
  return {
    ...photoSlot(era),
    id: 'pinned-photo',
    rotation: 0,
    imageRect: { __type: 'Rect', x: 0, y: 0.1, width: 1, height: 0.8 },
    fileData: { __type: 'FileData', id: 'boat.jpg', repository: 'userMedia' },
    ...era.until(14, {
      metricDimensions: {
        __type: 'MetricDimensions',
        positioningSource: era.version < 10 ? 'joined' : 'both',
        horizontalPosition: { __type: 'HorizontalPosition', value: 10, unit: 'mm', align: 'left' },
        verticalPosition: { __type: 'VerticalPosition', value: 0, unit: '%', align: 'middle' },
        size: null,
        ...era.since(10, {
          snap: { __type: 'MetricSnap', left: false, right: false, top: false, bottom: false },
        }),
      },
    }),
    ...era.since(14, {
      edgeDimensions: {
        __type: 'EdgeMetricDimensions',
        workspacePart: 'both',
        horizontalEdges: [edge('left', 10), edge('width', 80)],
        verticalEdges: [edge('vCenter', 0), edge('height', 60)],
      },
    }),
  };
}

/** What all labels hold, those of calendars too. */
export function textFields(era: Era, text: string) {
  return {
    color: 0x414141,
    bold: false,
    italic: true,
    underline: false,
    text,
    font: 'Open Sans',
    textAlign: 'left',
    fontSize: 12,
    promptText: '',
    ...era.since(74, { verticalAlign: 'top' }),
    ...era.until(6, { weight: 400, slant: 'italic', stretch: 'normal' }),
    ...era.since(6, {
      renderFontFamily: 'Open Sans',
      renderWeight: 400,
      renderSlant: 'italic',
      renderStretch: 'normal',
    }),
    ...era.between(71, 80, { fontSizesLimitedFromCT: false }),
    ...era.since(80, { availableFontSizesFromCT: null }),
    ...era.since(84, { letterSpacing: 0, lineHeight: 0 }),
    ...era.since(88, { aiGeneratedText: '' }),
  };
}

export function textLabel(era: Era, id: string, text: string) {
  const type = era.version < 3 ? 'varnelLabelSimple' : 'varnelLabel';
  return {
    ...component(era, 'VarnelLabelData', type, id, [0.1, 0.6, 0.4, 0.1]),
    ...textFields(era, text),
    ...era.since(100, { decorationId: 'NO_DECORATION' }),
  };
}

export function clipart(era: Era) {
  return {
    ...component(era, 'ClipartData', 'clipart', 'clipart', [0.7, 0.1, 0.1, 0.1]),
    assetId: 'seagull',
    imageFlippedHorizontally: false,
  };
}

export function shape(era: Era, className: string, type: string) {
  return {
    ...component(era, className, type, type, [0.7, 0.3, 0.2, 0.1]),
    fillColor: 0x7cc57c,
    roundness: 0.2,
    borderColor: 0,
    borderWidth: 1,
    ...era.since(70, { borderOpacity: 1 }),
  };
}

export function coloredRect(era: Era) {
  return { ...component(era, 'ColoredRectData', 'coloredRect', 'rect', [0, 0.9, 1, 0.1]), color: 0xff0000 };
}

export function drawing(era: Era) {
  return { ...component(era, 'SVGCompData', 'svgComp', 'drawing', [0.5, 0.7, 0.2, 0.2]), svg: '<svg/>' };
}

export function group(era: Era) {
  return placed(era, 'GroupCompData', 'CompData', 'group', [0.1, 0.1, 0.8, 0.6]);
}

export function logo(era: Era) {
  return {
    ...component(era, 'LogoData', 'logo', 'logo', [0.8, 0.9, 0.1, 0.05]),
    mode: 'lastPageMode',
    logoUrl: '',
  };
}

export function barcode(era: Era) {
  return {
    ...component(era, 'BarcodeData', 'barcode', 'barcode', [0.1, 0.9, 0.2, 0.05]),
    text: '5901234123457',
    textAlign: 'left',
    ...era.since(52, { mode: 'lastPageMode' }),
    ...era.since(53, { color: '#414141' }),
  };
}
