import { SlideCompType } from './SlideCompType';

/** The kinds of components that count as text labels. */
export const VarnelLabelTypes: readonly SlideCompType[] = [
  SlideCompType.VARNEL_LABEL,
  SlideCompType.CALENDAR_YEAR_LABEL,
  SlideCompType.CALENDAR_MONTH_LABEL,
];
