const utc = (year: number, month: number, day: number) => new Date(Date.UTC(year, month - 1, day));

/** The first such day of the week from a date on; 0 is Sunday. */
const nextWeekday = (weekday: number, from: Date) => addDays(from, (weekday - from.getUTCDay() + 7) % 7);

function addDays(date: Date, days: number): Date {
  return new Date(date.getTime() + days * 86_400_000);
}

/** The Sunday after the first full moon of spring, as the church reckons it; holds from 1900 to 2099. */
function easterSunday(year: number): Date {
  const cycle = year % 19;
  const moon = (19 * cycle + 24) % 30;
  const isLate = moon === 29 || (moon === 28 && cycle > 10);
  return nextWeekday(0, utc(year, 3, 22 + moon - (isLate ? 1 : 0)));
}

/** Days after Easter Sunday. */
const byEaster: Record<string, [name: string, days: number][]> = {
  pl: [
    ['Wielkanoc', 0],
    ['Poniedziałek Wielkanocny', 1],
    ['Zielone Świątki', 49],
    ['Boże Ciało', 60],
  ],
  de: [
    ['Karfreitag', -2],
    ['Ostermontag', 1],
    ['Christi Himmelfahrt', 39],
    ['Pfingstmontag', 50],
  ],
  it: [
    ['Pasqua', 0],
    ['Lunedì dell’Angelo', 1],
  ],
  fr: [
    ['Lundi de Pâques', 1],
    ['Ascension', 39],
    ['Lundi de Pentecôte', 50],
  ],
  en: [
    ['Good Friday', -2],
    ['Easter Monday', 1],
  ],
  es: [['Viernes Santo', -2]],
  cs: [
    ['Velký pátek', -2],
    ['Velikonoční pondělí', 1],
  ],
};

/** The first Monday from a date on. */
const mondays: Record<string, [name: string, month: number, day: number][]> = {
  en: [
    ['Early May bank holiday', 5, 1],
    ['Spring bank holiday', 5, 25],
    ['Summer bank holiday', 8, 25],
  ],
};

/** Those of the years that calendars made about `thisYear` may show. */
export function movableHolidays(language: string, thisYear: number): [name: string, date: Date][] {
  return [-1, 0, 1, 2, 3].flatMap((offset) => {
    const year = thisYear + offset;
    return [
      ...(byEaster[language] ?? []).map(([name, days]): [string, Date] => [name, addDays(easterSunday(year), days)]),
      ...(mondays[language] ?? []).map(([name, month, day]): [string, Date] => [
        name,
        nextWeekday(1, utc(year, month, day)),
      ]),
    ];
  });
}
