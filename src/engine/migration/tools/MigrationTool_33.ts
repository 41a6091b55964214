import { clientThemeOf, isPageWide, type ClientThemeId } from './clientThemes';
import { MigrationToolBase } from './MigrationToolBase';
import { globalCalendars } from './walk';

type Before = { globalComponents: { layout?: { type: string } | null }[] };

type Correction = {
  layout: {
    weekDayNamesOverNumbers?: true;
    dayNamesHeight: number;
    dayNumbersHeight: number;
    spaceBetweenWeekDayNamesAndNumbers: number;
  };
  place: { x: number; y: number; width: number; height: number };
};

// Exact values, not to be rounded: calendars must come out the same whenever they are opened.
const stackedNames: Correction = {
  layout: {
    weekDayNamesOverNumbers: true,
    dayNamesHeight: 0.05,
    dayNumbersHeight: 0.17,
    spaceBetweenWeekDayNamesAndNumbers: 0.042,
  },
  place: { x: 0.15117254733218594, y: 0.6785815190474759, width: 0.825, height: 0.307 },
};
const footerOnWidePage: Correction = {
  layout: { dayNamesHeight: 0.35, dayNumbersHeight: 0.3, spaceBetweenWeekDayNamesAndNumbers: 0.05 },
  place: { x: 0.050000000000000044, y: 0.9190132752124189, width: 0.8999999999999999, height: 0.06839999999999999 },
};
const footer: Correction = {
  layout: { dayNamesHeight: 0.35, dayNumbersHeight: 0.3, spaceBetweenWeekDayNamesAndNumbers: 0.07 },
  place: { x: 0.050000000000000044, y: 0.9188733925764048, width: 0.8999999999999999, height: 0.056999999999999995 },
};
const theme384: Correction = {
  layout: {
    weekDayNamesOverNumbers: true,
    dayNamesHeight: 0.05,
    dayNumbersHeight: 0.1,
    spaceBetweenWeekDayNamesAndNumbers: 0,
  },
  place: { x: 0.2583396531338743, y: 0.20549870903186734, width: 0.6846091134304217, height: 0.7465447873996283 },
};
const theme387: Correction = {
  layout: {
    weekDayNamesOverNumbers: true,
    dayNamesHeight: 0.1,
    dayNumbersHeight: 0.09999999999999999,
    spaceBetweenWeekDayNamesAndNumbers: 0,
  },
  place: { x: 0.027552036135207215, y: 0.630617349607418, width: 0.949269420524954, height: 0.3590946623215241 },
};
const theme392: Correction = {
  layout: {
    weekDayNamesOverNumbers: true,
    dayNamesHeight: 0.05,
    dayNumbersHeight: 0.1,
    spaceBetweenWeekDayNamesAndNumbers: 0,
  },
  place: { x: 0.06901815844448018, y: 0.5616007976905922, width: 0.8589161176281535, height: 0.35492848966341545 },
};

export class MigrationTool_33_FixHorizontalCalendars extends MigrationToolBase {
  override migrateRawPresentation(presentation: Before): Before {
    const correction = correctionFor(clientThemeOf(this.projectData), isPageWide(this.projectData));
    if (!correction) return presentation;
    for (const calendar of globalCalendars(presentation, 'horizontalLine')) {
      Object.assign(calendar.layout, correction.layout);
      Object.assign(calendar, correction.place);
    }
    return presentation;
  }
}

function correctionFor(theme: ClientThemeId | undefined, wide: boolean | undefined): Correction | undefined {
  switch (theme) {
    case '266':
    case '267':
      return stackedNames;
    case '274':
    case '275':
      if (wide === undefined) return undefined;
      return wide ? footerOnWidePage : footer;
    case '384':
      return theme384;
    case '387':
      return theme387;
    case '392':
      return theme392;
    default:
      return undefined;
  }
}
