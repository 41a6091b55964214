import type { Region } from '@/common/Region';
import { RegionUtil } from './RegionUtil';

export const DeliveryProviderUtil = {
  /** "Wed 15 Jan." in the language of the active region, whose code is given. Throws for a text that is no date. */
  formatDeliveryDate(date: string, region: Region): string {
    const locale = RegionUtil.getDateLocale(region);
    const day = new Date(date);
    // Beside a number some languages shorten the weekday in another way than alone.
    const weekday = new Intl.DateTimeFormat(locale, { weekday: 'short', day: 'numeric' })
      .formatToParts(day)
      .find(({ type }) => type === 'weekday')?.value;
    const month = new Intl.DateTimeFormat(locale, { month: 'short' }).format(day);
    // Some languages end the short month with a full stop of its own.
    return `${weekday} ${day.getDate()} ${month.replace(/\.$/, '')}.`;
  },
};
