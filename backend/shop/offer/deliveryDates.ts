import type { DeliveryDates } from './types';

/** Noon, so that the day is the same in every time zone that the shop sells to. */
const dateText = (date: Date) => `${date.toISOString().slice(0, 10)}T12:00:00`;

function addWorkingDays(from: Date, days: number): Date {
  const date = new Date(from);
  for (let left = days; left > 0;) {
    date.setUTCDate(date.getUTCDate() + 1);
    if (date.getUTCDay() % 6 !== 0) left -= 1;
  }
  return date;
}

export function deliveryDates(today: Date, hasExpress: boolean): DeliveryDates {
  return {
    isExpressAvailable: hasExpress,
    expressDeliveryDate: hasExpress ? dateText(addWorkingDays(today, 2)) : null,
    standardDeliveryDateFrom: dateText(addWorkingDays(today, 5)),
    standardDeliveryDateTo: dateText(addWorkingDays(today, 7)),
  };
}
