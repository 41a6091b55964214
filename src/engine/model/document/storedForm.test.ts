import { expect, test } from 'vitest';
import type { AFDataObject } from '@/engine/base/AFDataObject';
import { BindUtil } from '@/engine/base/BindUtil';
import { MigrationManagerVersion } from '@/engine/constants/MigrationManagerVersion';
import { AnimationData } from './AnimationData';
import { BarcodeData } from './BarcodeData';
import { BaseCalendarCompData } from './BaseCalendarCompData';
import { CalendarCompData } from './CalendarCompData';
import { CalendarCompWeekData } from './CalendarCompWeekData';
import { CalendarLabelData } from './CalendarLabelData';
import { CalendarLayoutData } from './CalendarLayoutData';
import { CalendarMonthLabelData } from './CalendarMonthLabelData';
import { CalendarYearLabelData } from './CalendarYearLabelData';
import { ClipartData } from './ClipartData';
import { ColoredRectData } from './ColoredRectData';
import { CompData } from './CompData';
import { ContentImageData } from './ContentImageData';
import { EdgeMetricDimensions } from './EdgeMetricDimensions';
import { EllipseData } from './EllipseData';
import { GridCalendarLayoutData } from './GridCalendarLayoutData';
import { GroupCompData } from './GroupCompData';
import { HolidayData } from './HolidayData';
import { HorizontalLineLayoutData } from './HorizontalLineLayoutData';
import { HorizontalPosition } from './HorizontalPosition';
import { LayoutAssetData } from './LayoutAssetData';
import { LogoData } from './LogoData';
import { MetricDimensions } from './MetricDimensions';
import { MetricEdge } from './MetricEdge';
import { MonthVerticalLineLayoutData } from './MonthVerticalLineLayoutData';
import { PresentationModel } from './PresentationModel';
import { RoundedRectangleData } from './RoundedRectangleData';
import { ShapeData } from './ShapeData';
import { SizeWithUnits } from './SizeWithUnits';
import { SlideData } from './SlideData';
import { SVGCompData } from './SVGCompData';
import { UsedPhoto } from './UsedPhoto';
import { UserCelebrationData } from './UserCelebrationData';
import { VarnelLabelData } from './VarnelLabelData';
import { VerticalPosition } from './VerticalPosition';
import { WeekGridCalendarLayoutData } from './WeekGridCalendarLayoutData';

// Stored documents hold exactly these texts: a change here is a change of the file format. Ids are written as "*".

const comp = (type: string, { width = 0, coordinateType = 'contentBox' } = {}) =>
  `"id":"*","type":"${type}","state":"normal","x":0,"y":0,"width":${width},"height":0,"rotation":0,"opacity":1,` +
  `"edgeDimensions":null,"coordinateType":"${coordinateType}","scaleToOldRatio":false`;

const image = (positioningData: string) =>
  '"imageRotated":0,"imageFlippedHorizontally":false,"imageRect":{"__type":"Rect","x":0,"y":0,"width":1,"height":1},' +
  `"fileData":null,"positioningData":${positioningData},"backgroundColor":null,"renderBackgroundColor":false,` +
  '"isCalledResetImageRectToFill":true';

const label = (type: string) =>
  `${comp(type, { width: 0.4 })},"writeMode":"fixedWidth","color":0,"bold":false,"italic":false,"underline":false,` +
  '"text":"","font":"Open Sans","textAlign":"left","verticalAlign":"top","letterSpacing":0,"lineHeight":0,"fontSize":12,' +
  '"editorRenderDpi":-1,"promptText":"","aiGeneratedText":"","availableFontSizesFromCT":null,"trimOverflowedText":false,' +
  '"reachedMaximumTextSizeLocally":false,"reachedMaximumTextSize":false,"userHasSeenRenderedText":false,' +
  '"renderFontFamily":null,"renderWeight":null,"renderSlant":null,"renderStretch":null,"renderFontSizePx":null,' +
  '"renderWidthPx":null,"renderHeightPx":null,"renderUseAutoHeight":null,"renderLetterSpacingPx":null,' +
  '"renderLineHeightPx":null,"decorationId":"NO_DECORATION"';

const shape = (type: string, fillColor: number) =>
  `${comp(type)},"fillColor":${fillColor},"roundness":0,"borderColor":0,"borderWidth":0,"borderOpacity":1`;

const TEXT_FORMAT =
  '{"__type":"CalendarTextFormat","fontFace":"Open Sans","size":3,"bold":false,"italic":false,"color":0,"textAlign":"center"}';

const grid = (type: string) =>
  `${comp(type)},"nameDaysFormat":${TEXT_FORMAT},"daysNumbersFormat":${TEXT_FORMAT},"namesOfDaysFormat":${TEXT_FORMAT},` +
  '"celebrationColor":16711680,"holidayColor":16711680,"showNameDays":true,"layout":null,"hideOnFirstPage":true,' +
  '"hideOnLastPage":false';

const layout = (align: string, type: string) =>
  `"weekDayNamesVerticalAlign":"${align}","numbersVerticalAlign":"${align}","nameDaysVerticalAlign":"${align}","type":"${type}"`;

const BACKGROUND_IMAGE =
  `{"__type":"EditableImageData",${comp('EditableImageData', { coordinateType: 'bleedBox' })},` +
  `${image('{"__type":"BackgroundPositioningData","horizontalAlign":"center","verticalAlign":"middle","keepImageFilled":true}')}}`;

const cases: [AFDataObject, string][] = [
  [new CompData(), comp('CompData')],
  [new GroupCompData(), comp('CompData')],
  [
    new ContentImageData(),
    `${comp('contentImage')},${image('null')},"bitmapFrameId":"","frameAssetX":null,"frameAssetY":null,` +
      '"frameAssetWidth":null,"frameAssetHeight":null,"frameAssetDiagonalRatio":null,"frameOpacity":1,' +
      '"simpleFrame":{"__type":"SimpleFrameData","color":16777215,"sizeInMM":0},"maskId":"","brightness":0,"contrast":0,' +
      '"saturation":0,"filterName":"","shouldSmartCrop":false,"orientation":0',
  ],
  [new ColoredRectData(), `${comp('coloredRect')},"color":0`],
  [new LogoData(), `${comp('logo')},"mode":"normalMode","logoUrl":""`],
  [
    new BarcodeData(),
    `${comp('barcode')},"text":"1234567890123","textAlign":"left","mode":"normalMode","color":"#414141"`,
  ],
  [new ClipartData(), `${comp('clipart')},"assetId":"","imageFlippedHorizontally":false`],
  [new ShapeData(), shape('shape', 16777215)],
  [new EllipseData(), shape('ellipse', 8177020)],
  [new RoundedRectangleData(), shape('roundedRectangle', 1883060)],
  [new SVGCompData(), `${comp('svgComp')},"svg":null`],
  [new VarnelLabelData(), label('varnelLabel')],
  [new CalendarLabelData(), `${label('varnelLabel')},"offset":0,"hideOnFirstPage":true,"hideOnLastPage":false`],
  [
    new CalendarMonthLabelData(),
    `${label('calendarMonthLabel')},"offset":0,"hideOnFirstPage":true,"hideOnLastPage":false`,
  ],
  [
    new CalendarYearLabelData(),
    `${label('calendarYearLabelData')},"offset":0,"hideOnFirstPage":true,"hideOnLastPage":false`,
  ],
  [new BaseCalendarCompData(), grid('CompData')],
  [new CalendarCompData(), `${grid('CalendarCompData')},"monthOffset":0`],
  [new CalendarCompWeekData(), `${grid('calendarWeekData')},"weekOffset":0`],
  [
    new CalendarLayoutData(),
    '"weekDayNamesVerticalAlign":"top","numbersVerticalAlign":"top","nameDaysVerticalAlign":"top"',
  ],
  [
    new GridCalendarLayoutData(),
    `${layout('top', 'gridLayout')},"showGridLine":false,"gridLineThickness":2,"gridLineColor":0,"cellTopPadding":0,` +
      '"nameDaysHeight":0.6,"cellTextWidth":1,"daysNamesHeight":0.1,"showOutsideDays":false,"outsideDaysColor":0,' +
      '"daysNamesTopPadding":0,"daysNamesTextWidth":1',
  ],
  [
    new WeekGridCalendarLayoutData(),
    `${layout('top', 'weekGridLayout')},"showGridLine":true,"gridLineThickness":1,"gridLineColor":0,"cellTopPadding":0,` +
      '"nameDaysHeight":0.6,"cellTextWidth":1,"daysNamesHeight":0.1,"showOutsideDays":false,"outsideDaysColor":0,' +
      '"daysNamesTopPadding":0.07,"daysNamesTextWidth":1,"datesRowHeight":0.2,"nameDaysTopPadding":0.12,' +
      '"dayNumbersTopPadding":0.02,"cellPadding":0.1,"showExtraColumn":false,"extraColumnWidth":0.2,' +
      '"rows":["","","","","","","",""]',
  ],
  [
    new HorizontalLineLayoutData(),
    `${layout('middle', 'horizontalLine')},"showGridLine":false,"gridLineThickness":0.4,"gridLineColor":0,` +
      '"dayNumbersHeight":0.2,"spaceBetweenWeekDayNamesAndNumbers":0,"weekDayNamesOverNumbers":false,"dayNamesHeight":0.2',
  ],
  [
    new MonthVerticalLineLayoutData(),
    `${layout('middle', 'verticalLine')},"showGridLine":false,"gridLineThickness":0.4,"gridLineColor":0,` +
      '"dayNumbersWidth":0.2,"dayNamesWidth":0.2',
  ],
  [new EdgeMetricDimensions(), '"workspacePart":"both","horizontalEdges":[],"verticalEdges":[]'],
  [new MetricEdge(), '"name":"left","value":0,"unit":"%","box":"trimBox"'],
  [
    new AnimationData(),
    '"actualProps":{"__type":"CompPositionData","x":0,"y":0,"width":0,"height":0,"rotation":0,"opacity":1,"scale":1,' +
      '"imageRect":null}',
  ],
  [
    new MetricDimensions(),
    '"positioningSource":null,"horizontalPosition":null,"verticalPosition":null,"size":null,' +
      '"snap":{"__type":"MetricSnap","left":false,"right":false,"top":false,"bottom":false}',
  ],
  [new HorizontalPosition('right', Number.NaN), '"value":0,"unit":"%","align":"right"'],
  [new VerticalPosition(undefined, 12.5), '"value":12.5,"unit":"%","align":"top"'],
  [new SizeWithUnits(), '"width":0,"height":0,"widthUnit":"%","heightUnit":"%"'],
  [
    new LayoutAssetData(),
    '"id":"","tags":[],"url":"","imageCount":0,"textCount":0,"layoutType":0,"downloadStatus":"downloadNotTriggered"',
  ],
  [new UsedPhoto('p', 'a.jpg'), '"id":"p","name":"a.jpg"'],
  [
    new HolidayData('Easter', 2026, 4, 5, undefined, true),
    '"displayName":"Easter","year":2026,"month":4,"day":5,"hideNameDays":false,"marked":true,"appendAsNewLine":false',
  ],
  [
    new UserCelebrationData(),
    '"id":"*","month":0,"day":0,"year":0,"text":"","decoratorColor":"","textColor":"","type":"none","repeat":true',
  ],
  [
    new SlideData(),
    '"id":"*","components":[],"creationTime":0,"layoutMode":"singlePage","slideLayoutExtraData":' +
      '{"__type":"SlideLayoutExtraData","primaryLayoutAssetId":"","primaryLayoutTagId":"","secondaryLayoutAssetId":"",' +
      '"secondaryLayoutTagId":"","dynamicLayoutMargin":null,"dynamicLayoutPhotosGap":null},"workspaceTrimBoxMM":null,' +
      '"workspaceBleedBoxMM":null,"workspaceSpineWidthMM":null,"background":{"__type":"BackgroundData",' +
      `"applyPrimaryBackgroundToFullPage":true,"primary":${BACKGROUND_IMAGE},"secondary":${BACKGROUND_IMAGE}},` +
      '"smartThemePageConfig":{"__type":"SmartThemePageConfig","slideExcludedFromSmart":false},"groups":[],' +
      '"extraData":{"__type":"SlideExtraData","wasConfigScriptImageSizeReadyHandlerCalled":false}',
  ],
  [
    new PresentationModel(),
    '"id":"*","slides":[],"globalComponents":[],"additionalFields":{"__type":"PresentationAdditionalFields",' +
      '"borderColor":"","userCelebrations":[],"calendarStartingDate":null,"fontAssetData":[],"assetsBackgroundData":[],' +
      '"assetsClipartData":[],"assetsFrameData":[],"assetsMaskData":[],"assetsThemePhotoData":[],"themeId":null,' +
      `"themeCoverId":null,"themeBlockId":null,"projectParams":[],"usedPhotos":[]},"version":${MigrationManagerVersion.currentVersion},` +
      '"loadedSaveDebugData":null',
  ],
];

test.each(cases.map(([object, fields]) => [object.constructor.name, object, fields] as const))(
  'a new %s is written, and read back, in its stored form',
  (typeName, object, fields) => {
    const text = JSON.stringify(object);
    expect(text.replace(/"id":"i[a-z0-9]+"/g, '"id":"*"')).toBe(`{"__type":"${typeName}",${fields}}`);

    const readBack = BindUtil.deserialize<AFDataObject>(text);
    expect(readBack.constructor).toBe(object.constructor);
    expect(JSON.stringify(readBack)).toBe(text);
    expect(JSON.stringify(BindUtil.cloneAFDataObject(object))).toBe(text);
  },
);
