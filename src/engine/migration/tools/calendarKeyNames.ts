import { globalComponents } from './walk';

type Keyed = { [key: string]: unknown };
type CalendarComponent = { __type?: string; layout?: ({ type?: string } & Keyed) | null } & Keyed;
export type CalendarDocument = { globalComponents: CalendarComponent[] };

type Names = readonly [older: string, newer: string];

const formatNames: Names[] = [
  ['namesOfDaysFormat', 'weekDayNamesFormat'],
  ['daysNumbersFormat', 'dayNumbersFormat'],
];

const layoutNames = new Map<unknown, Names[]>([
  [
    'gridLayout',
    [
      ['daysNamesHeight', 'weekDayNamesHeight'],
      ['daysNamesTopPadding', 'weekDayNamesTopPadding'],
      ['daysNamesTextWidth', 'weekDayNamesTextWidth'],
    ],
  ],
  ['horizontalLine', [['dayNamesHeight', 'weekDayNamesHeight']]],
  ['verticalLine', [['dayNamesWidth', 'weekDayNamesWidth']]],
]);

/**
 * Calendars carry newer key names from version 35 to 43 and the older ones before and after: phones
 * with an older app could not read the newer ones. A key moves only where it overwrites no value.
 */
export function renameCalendarKeys(presentation: CalendarDocument, to: 'newer' | 'older'): void {
  const inOrder = ([older, newer]: Names) => (to === 'newer' ? ([older, newer] as const) : ([newer, older] as const));
  for (const calendar of globalComponents(presentation)) {
    if (calendar.__type !== 'CalendarCompData') continue;
    for (const names of formatNames) {
      const [from, target] = inOrder(names);
      const format = calendar[from];
      if (typeof format === 'object' && format !== null && isNullish(calendar[target])) move(calendar, from, target);
    }
    const { layout } = calendar;
    if (!layout) continue;
    for (const names of layoutNames.get(layout.type) ?? []) {
      const [from, target] = inOrder(names);
      const isFree = isNullish(layout[target]) || layout[target] === 0;
      if (layout[from] !== undefined && isFree) move(layout, from, target);
    }
  }
}

function isNullish(value: unknown): boolean {
  return value === null || value === undefined;
}

function move(record: Keyed, from: string, to: string): void {
  record[to] = record[from];
  delete record[from];
}
