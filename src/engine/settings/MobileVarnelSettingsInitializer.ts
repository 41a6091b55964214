import { BindUtil } from '@/engine/base/BindUtil';
import { ClassRegistry } from '@/engine/base/ClassRegistry';
import { TransformData } from '@/engine/base/TransformData';
import { CalendarCelebrationType } from '@/engine/constants/CalendarCelebrationType';
import { CalendarLayoutType } from '@/engine/constants/CalendarLayoutType';
import { SlideCompType } from '@/engine/constants/SlideCompType';
import { BarcodeData } from '@/engine/model/document/BarcodeData';
import { CalendarCompData } from '@/engine/model/document/CalendarCompData';
import { CalendarMonthLabelData } from '@/engine/model/document/CalendarMonthLabelData';
import { CalendarYearLabelData } from '@/engine/model/document/CalendarYearLabelData';
import { ClipartData } from '@/engine/model/document/ClipartData';
import { ColoredRectData } from '@/engine/model/document/ColoredRectData';
import { ContentImageData } from '@/engine/model/document/ContentImageData';
import { EllipseData } from '@/engine/model/document/EllipseData';
import { GridCalendarLayoutData } from '@/engine/model/document/GridCalendarLayoutData';
import { HorizontalLineLayoutData } from '@/engine/model/document/HorizontalLineLayoutData';
import { LogoData } from '@/engine/model/document/LogoData';
import { MonthVerticalLineLayoutData } from '@/engine/model/document/MonthVerticalLineLayoutData';
import { RoundedRectangleData } from '@/engine/model/document/RoundedRectangleData';
import { SVGCompData } from '@/engine/model/document/SVGCompData';
import { VarnelLabelData } from '@/engine/model/document/VarnelLabelData';
import { WeekGridCalendarLayoutData } from '@/engine/model/document/WeekGridCalendarLayoutData';
import { GridCalendarLayout } from './calendar/GridCalendarLayout';
import { HorizontalLineLayout } from './calendar/HorizontalLineLayout';
import { MonthVerticalLineLayout } from './calendar/MonthVerticalLineLayout';
import { WeekGridCalendarLayout } from './calendar/WeekGridCalendarLayout';
import { SM } from './SM';

/** Fills the tables of fresh settings: what components are built from, what may be done with them, how calendars look. */
export class MobileVarnelSettingsInitializer {
  static init(): void {
    if (!SM.settings) throw new Error('MobileVarnelSettingsInitializer must be called after set VarnelSettings');
    MobileVarnelSettingsInitializer.registerCompData();
    MobileVarnelSettingsInitializer.initDefaultTransformData();
    MobileVarnelSettingsInitializer.initCalendarLayouts();
    // Of the classes in these tables, the start-up list leaves these two out. Documents hold them all the same.
    ClassRegistry.initClass(SVGCompData);
    ClassRegistry.initClass(WeekGridCalendarLayoutData);
  }

  static registerCompData(): void {
    SM.settings.compDataTypeClassMap
      .set(SlideCompType.COLORED_RECT, ColoredRectData)
      .set(SlideCompType.CONTENT_IMAGE, ContentImageData)
      .set(SlideCompType.VARNEL_LABEL, VarnelLabelData)
      .set(SlideCompType.CLIPART, ClipartData)
      .set(SlideCompType.BARCODE, BarcodeData)
      .set(SlideCompType.ELLIPSE, EllipseData)
      .set(SlideCompType.ROUNDED_RECT, RoundedRectangleData)
      .set(SlideCompType.CALENDAR, CalendarCompData)
      .set(SlideCompType.CALENDAR_MONTH_LABEL, CalendarMonthLabelData)
      .set(SlideCompType.CALENDAR_YEAR_LABEL, CalendarYearLabelData)
      .set(SlideCompType.LOGO, LogoData)
      .set(SlideCompType.SVG, SVGCompData);
  }

  static initDefaultTransformData(): void {
    const barcode = transformOf({ canHaveDepthChanged: false, isAlwaysOnTop: true, canBeSelected: false });
    barcode.disableTransform();
    Object.assign(barcode, { disablePointerEvents: true, canBeAlignedTo: false, canBeAligned: false });

    const fixed = {
      canMoveX: false,
      canMoveY: false,
      canBeSelected: false,
      canRotate: false,
      disablePointerEvents: true,
    };
    const calendar = transformOf(fixed);

    SM.settings.defaultComponentsTransformData
      .set(SlideCompType.COLORED_RECT, new TransformData())
      .set(SlideCompType.BARCODE, barcode)
      .set(SlideCompType.LOGO, BindUtil.cloneAFDataObject(barcode))
      .set(SlideCompType.CLIPART, new TransformData())
      .set(SlideCompType.ROUNDED_RECT, new TransformData())
      .set(SlideCompType.ELLIPSE, new TransformData())
      .set(SlideCompType.CONTENT_IMAGE, new TransformData())
      .set(SlideCompType.VARNEL_LABEL, transformOf({ canResizeY: false }))
      .set(SlideCompType.CALENDAR, calendar)
      .set(SlideCompType.CALENDAR_WEEK, calendar)
      .set(SlideCompType.CALENDAR_MONTH_LABEL, transformOf({ ...fixed, canResizeY: false }))
      .set(SlideCompType.CALENDAR_YEAR_LABEL, transformOf({ ...fixed, canResizeY: false }));
  }

  static initCalendarLayouts(): void {
    SM.settings.calendarLayoutsMap
      .set(CalendarLayoutType.GRID, new GridCalendarLayout())
      .set(CalendarLayoutType.WEEK_GRID, new WeekGridCalendarLayout())
      .set(CalendarLayoutType.HORIZONTAL_LINE, new HorizontalLineLayout())
      .set(CalendarLayoutType.MONTH_VERTICAL_LINE, new MonthVerticalLineLayout())
      .set(CalendarLayoutType.WEEK_VERTICAL_LINE, new MonthVerticalLineLayout());
    SM.settings.calendarLayoutsDataMap
      .set(CalendarLayoutType.GRID, GridCalendarLayoutData)
      .set(CalendarLayoutType.WEEK_GRID, WeekGridCalendarLayoutData)
      .set(CalendarLayoutType.HORIZONTAL_LINE, HorizontalLineLayoutData)
      .set(CalendarLayoutType.MONTH_VERTICAL_LINE, MonthVerticalLineLayoutData)
      .set(CalendarLayoutType.WEEK_VERTICAL_LINE, MonthVerticalLineLayoutData);
    SM.settings.calendarCelebrationTypes = Object.values(CalendarCelebrationType);
  }
}

function transformOf(fields: Partial<TransformData>): TransformData {
  return Object.assign(new TransformData(), fields);
}
