/*
 * Lays out four calendars in millimetres: one for the wall, one for the desk, a planner and a year
 * on one sheet. Each function works out its measures from the sheet size, turns the boxes of the
 * calendar parts into fractions with its own `Sheet`, and hands both slides and parts to `draw`.
 * Photos and texts belong to single slides, while month, year and logo are passed as globals of
 * the whole presentation.
 */
import { logo, presentation } from '../components';
import type { Tagged } from '../tagged';
import type { Theme } from './styles';
import { monthDays, monthName, yearNumber } from './calendarParts';
import { fill, marginOf } from './halves';
import { type Item, type Rect, Sheet, type Size } from './Sheet';

/**
 * Items come in millimetres and are converted here, but `globals` must already hold fractions.
 * Callers therefore make a `Sheet` of the same size for them.
 */
function draw(id: string, theme: Theme, [width, height]: Size, slides: Item[][], globals: Tagged[]): Tagged {
  const sheet = new Sheet(width, height, 3);
  const pages = slides.map((items, index) => sheet.draw(`${id}-${index + 1}`, items, theme, 'fullSpread'));
  return presentation(id, theme.version, pages, globals);
}

/** To hang: a heading, a wide photo and the month below it. The year stands on the cover, too. */
export function wallCalendar(theme: Theme, size: Size): Tagged {
  const id = `wall-calendar-${theme.id}`;
  const sheet = new Sheet(...size, 3);
  const [width, height] = size;
  const margin = marginOf(size);
  const inner = width - 2 * margin;
  const top = margin + 19;
  const photo: Rect = [margin, top, inner, (inner * 2) / 3];
  // On a sheet of 300 by 450 the margin is 21 and the photo 258 by 172 from 40 down, so the days
  // start at 221 and have 208 left. The photo grows with the width alone, so the sheet must be
  // clearly taller than wide, or no height remains for the days.
  const days = top + photo[3] + 9;
  // Titles may take two lines.
  const coverTop = margin + 36;
  return draw(
    id,
    theme,
    size,
    [
      [
        { photo: [margin, coverTop, inner, height - coverTop - margin] },
        { text: [margin, margin, inner * 0.8, 33], as: 'title', align: 'left' },
      ],
      [{ photo }],
    ],
    [
      monthDays(`${id}-days`, theme, {
        box: sheet.at([margin, days, inner, height - days - margin]),
        layout: 'ruledGrid',
        numbers: 12,
        weekDays: 9,
        names: 6,
      }),
      monthName(`${id}-month`, theme, { box: sheet.at([margin, margin, inner * 0.7, 14]), fontSize: 30 }),
      yearNumber(`${id}-year`, theme, {
        box: sheet.at([margin + inner * 0.8, margin + 5, inner * 0.2, 9]),
        fontSize: 16,
        textAlign: 'right',
        isOnFirstPage: true,
      }),
    ],
  );
}

/** To stand on a desk: the photo takes the left side up to its edges. */
export function deskCalendar(theme: Theme, size: Size): Tagged {
  const id = `desk-calendar-${theme.id}`;
  const sheet = new Sheet(...size, 3);
  const [width, height] = size;
  const margin = marginOf(size) + 2;
  // The photo ends at 56 % of the width, and the text column keeps one margin from it and one from
  // the right edge. A sheet of 200 by 150 has a margin of 12.5, so the column starts at 124.5 and
  // is 63 wide.
  const left = width * 0.56 + margin;
  const column = width - left - margin;
  // At most 0.7 of the margin, so that the logo fits below the days: these end 2 mm above the
  // lower margin, and the logo begins only `marks` + 1 above the edge.
  const marks = Math.min(7, margin * 0.7);
  return draw(
    id,
    theme,
    size,
    [[{ bleeding: [0, 0, width, height] }], [{ bleeding: [0, 0, width * 0.56, height] }]],
    [
      monthDays(`${id}-days`, theme, {
        box: sheet.at([left, margin + 19, column, height - 2 * margin - 21]),
        layout: 'grid',
        numbers: 9.5,
        weekDays: 6,
      }),
      monthName(`${id}-month`, theme, { box: sheet.at([left, margin, column * 0.75, 10]), fontSize: 18 }),
      yearNumber(`${id}-year`, theme, {
        box: sheet.at([left + column * 0.75, margin + 2.5, column * 0.25, 6]),
        fontSize: 10,
        textAlign: 'right',
      }),
      logo(`${id}-logo`, sheet.at([width - margin - marks, height - marks - 1, marks, marks]), 'normalMode'),
    ],
  );
}

/** A line for each day, with room to write. It has no cover. */
export function planner(theme: Theme, size: Size): Tagged {
  const id = `planner-${theme.id}`;
  const sheet = new Sheet(...size, 3);
  const [width, height] = size;
  const margin = marginOf(size);
  // Below the photo, which is 3 : 2 over the full width, plus 9 mm of air. At a width of 210 that
  // is 149. The parts below must all be shown on the first page, since that slide already carries
  // a month.
  const top = (width * 2) / 3 + 9;
  const inner = width - 2 * margin;
  return draw(
    id,
    theme,
    size,
    [[{ bleeding: [0, 0, width, (width * 2) / 3] }]],
    [
      monthDays(`${id}-days`, theme, {
        box: sheet.at([margin, top + 17, inner, height - top - 17 - margin]),
        layout: 'list',
        numbers: 15,
        weekDays: 10,
        names: 9,
        isOnFirstPage: true,
      }),
      monthName(`${id}-month`, theme, {
        box: sheet.at([margin, top, inner * 0.7, 12]),
        fontSize: 26,
        isOnFirstPage: true,
      }),
      yearNumber(`${id}-year`, theme, {
        box: sheet.at([margin + inner * 0.7, top + 4, inner * 0.3, 8]),
        fontSize: 14,
        textAlign: 'right',
        isOnFirstPage: true,
      }),
    ],
  );
}

/** Twelve months on one sheet. */
export function yearSheet(theme: Theme, size: Size): Tagged {
  const id = `year-sheet-${theme.id}`;
  const sheet = new Sheet(...size, 3);
  const [width, height] = size;
  const margin = marginOf(size);
  const photo = width * 0.62;
  const top = photo + margin * 0.5;
  // Four columns of three months, filled row by row, below 30 mm kept for the year. A sheet of 500
  // by 700 gives cells of 97 by about 93, with 14 between them.
  const columns = fill([margin, top + 30, width - 2 * margin, height - top - 30 - margin], 4, 3, margin * 0.4);
  // The index of the cell is also the month offset, so the fifth cell, first in the second row,
  // shows the month four after the first. In each cell the name takes 11 mm, the days start at 13
  // and end 2 mm above the cell's lower edge. The offset in the ids keeps them distinct.
  const months = columns.flatMap(([x, y, column, row], offset) => [
    monthName(`${id}-month-${offset + 1}`, theme, { box: sheet.at([x, y, column, 11]), offset, fontSize: 22 }),
    monthDays(`${id}-days-${offset + 1}`, theme, {
      box: sheet.at([x, y + 13, column, row - 15]),
      offset,
      layout: 'grid',
      numbers: 14,
      weekDays: 9,
    }),
  ]);
  const year = yearNumber(`${id}-year`, theme, { box: sheet.at([margin, top, width - 2 * margin, 24]), fontSize: 52 });
  return draw(id, theme, size, [[{ bleeding: [0, 0, width, photo] }]], [year, ...months]);
}
