import { isValid } from 'date-fns/isValid';
import { readMoment } from '@/common/readMoment';
import type { Region } from '@/common/Region';
import { RegionUtil } from './RegionUtil';

export const DeliveryProviderUtil = {
  /**
   * The day that is written is meant where the parcel arrives, whatever time and zone follow it. Only a text in UTC tells
   * a moment. Null for no text and for one that is no date.
   */
  readDate(text: string | null | undefined): Date | null {
    if (!text) return null;
    const isMoment = /(Z|\+00:00)$/.test(text);
    const date = isMoment ? readMoment(text) : new Date(text.replace(/^(\d{4}-\d\d-\d\d)([T ].*)?$/, '$1T00:00'));
    return isValid(date) ? date : null;
  },

  /** "Wed 15 Jan." in the language of the active region, whose code is given. Null for none and for no date. */
  formatDeliveryDate(date: string | null | undefined, region: Region): string | null {
    const day = DeliveryProviderUtil.readDate(date);
    if (!day) return null;
    const locale = RegionUtil.getDateLocale(region);
    // Beside a number some languages shorten the weekday in another way than alone. As a part of its own, iPhones would
    // give it without its full stop.
    const weekday = new Intl.DateTimeFormat(locale, { weekday: 'short', day: 'numeric' })
      .format(day)
      .replace(/[\s,]*\d+\.?\s*/, '');
    const month = new Intl.DateTimeFormat(locale, { month: 'short' }).format(day);
    // Some languages end the short month with a full stop of its own.
    return `${weekday} ${day.getDate()} ${month.replace(/\.$/, '')}.`;
  },
};
